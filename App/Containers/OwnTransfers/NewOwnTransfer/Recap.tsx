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

/** What is about to be confirmed. What shows here is what is sent. */
export function Recap({ from, to, person, cents, reason, day, plan }: RecapProps) {
  const { name, lastName } = person;
  const amount: DetailRow = [recap.importo, formatEuros(cents)];
  const why: DetailRow = [recap.causale, reason];
  const today: DetailRow = [recap.dataInserimento, printDate(getCurrentDate())];
  const rows: DetailRow[] = plan
    ? [
        amount,
        why,
        today,
        [recap.day, plan.day],
        [recap.periodicity, plan.periodicity && periodicities[plan.periodicity].label],
        [recap.primo, plan.first],
        [recap.ultimo, plan.last],
      ]
    : [today, [recap.dataEsecuzione, printDate(day)], amount, why];
  return (
    <PaymentRecap
      sections={[
        {
          title: recap.contoAddebito,
          rows: [
            [recap.contoCorrente, from && numberOf(from)],
            [recap.intestato, `${lastName} ${name}`],
          ],
        },
        {
          title: recap.beneficiario,
          rows: [
            [recap.nome, name],
            [recap.cognome, lastName],
            [recap.iban, to?.iban],
          ],
        },
        { title: recap.datiGiroconto, rows },
      ]}
    />
  );
}
