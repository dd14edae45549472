import type { BankAccount } from '../../../Models/products';
import { formatEuros } from '../../../Utils/amounts';
import { getCurrentDate } from '../../../Utils/calendar';
import { printDate } from '../../../Utils/dates';
import { PaymentRecap } from '../../Payments/PaymentRecap';
import type { DetailRow } from '../../Payments/PaymentRecap';
import { periodicities } from '../../Payments/RecurringPlan/plan';
import type { PlanInput } from '../../Payments/RecurringPlan/plan';
import { numberOf } from '../../Payments/senderAccount';
import { texts } from './texts';

const { recap } = texts;

interface RecapProps {
  from?: BankAccount;
  to?: BankAccount;
  person: { name: string; lastName: string };
  cents: number | null;
  reason: string;
  day: number;
  plan?: PlanInput;
}

export function Recap({ from, to, person, cents, reason, day, plan }: RecapProps) {
  const { name, lastName } = person;
  const amount: DetailRow = [recap.amount, formatEuros(cents)];
  const why: DetailRow = [recap.reason, reason];
  const today: DetailRow = [recap.insertion, printDate(getCurrentDate())];
  const rows: DetailRow[] = plan
    ? [
        amount,
        why,
        today,
        [recap.day, plan.day],
        [recap.periodicity, plan.periodicity && periodicities[plan.periodicity].label],
        [recap.first, plan.first],
        [recap.last, plan.last],
      ]
    : [today, [recap.execution, printDate(day)], amount, why];
  return (
    <PaymentRecap
      sections={[
        {
          title: recap.payer,
          rows: [
            [recap.accountNumber, from && numberOf(from)],
            [recap.holder, `${lastName} ${name}`],
          ],
        },
        {
          title: recap.payee,
          rows: [
            [recap.firstName, name],
            [recap.lastName, lastName],
            [recap.iban, to?.iban],
          ],
        },
        { title: recap.transfer, rows },
      ]}
    />
  );
}
