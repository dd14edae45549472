import type { StateVariant } from '../../../Components/ZynStateDot';
import { labelOf, Periodicity } from '../../../Models/payments';
import type { TransferStatus } from '../../../Models/payments';
import { centsOf, formatEuros } from '../../../Utils/amounts';
import { printDate, printDateWithoutDay } from '../../../Utils/dates';
import type { PaymentView } from '../../Payments/PaymentDetail';
import type { DetailRow } from '../../Payments/PaymentRecap';
import { lastMonthOf } from '../../Payments/RecurringPlan/plan';
import type { TransferDetail } from '../../Payments/TransferRecords';
import { texts } from './texts';

const { status, section1, section2, section3 } = texts;

const states: Partial<Record<TransferStatus, [StateVariant, string]>> = {
  EXECUTED: ['active', status.executed],
  RUNNING: ['temporary', status.running],
  FORWARDED: ['temporary', status.running],
  REFUSED: ['blocked', status.refused],
  DELETED: ['blocked', status.deleted],
  BOOKED: ['temporary', status.booked],
};

/** Returns neither variant nor text for unknown states. The page then shows "Non attivo". */
export function stateOf({ operationTransferStatus: code }: TransferDetail, isRecurring: boolean): PaymentView['state'] {
  const [variant, text] =
    isRecurring && code === 'RUNNING' ? (['active', status.active] as const) : ((code && states[code]) ?? []);
  return { variant, text };
}

interface Choices {
  canDelete: boolean;
  canRepeat: boolean;
  canChange: boolean;
}

/** The possible actions. Transfers from a deposit can't be repeated: the form only pays from current accounts. */
export function choicesFor({ operationTransferStatus: code }: TransferDetail, kind: 'recurring' | 'once' | 'deposit') {
  const isBooked = code === 'BOOKED';
  const isOwn = kind === 'once';
  return {
    canDelete: kind === 'recurring' || isBooked,
    canRepeat: isOwn && (isBooked || code === 'EXECUTED' || code === 'REFUSED'),
    canChange: isOwn && isBooked,
  } satisfies Choices;
}

const amountOf = ({ amount }: TransferDetail): DetailRow => [section3.amount, formatEuros(centsOf(amount))];

function onceRows(detail: TransferDetail): DetailRow[] {
  const { executionDate, effectiveExecutionDate, operationTransferStatus, reason } = detail;
  const executed: DetailRow[] =
    operationTransferStatus === 'EXECUTED' ? [[section3.executionDate, printDate(effectiveExecutionDate)]] : [];
  return [
    [section3.insertionDate, printDate(executionDate)],
    ...executed,
    amountOf(detail),
    [section3.causale, reason],
  ];
}

function recurringRows(detail: TransferDetail): DetailRow[] {
  const { fixedChargeCurrencyDate, periodicity, firstPaymentDate } = detail.recurringPlan ?? {};
  return [
    amountOf(detail),
    [section3.causale, detail.reason?.trim()],
    [section3.day, String(fixedChargeCurrencyDate ?? '')],
    [section3.periodicity, labelOf(Periodicity, periodicity)],
    [section3.firstMonthYear, printDateWithoutDay(firstPaymentDate)],
    [section3.lastMonthYear, printDateWithoutDay(lastMonthOf(detail.recurringPlan))],
  ];
}

export function sectionsOf(detail: TransferDetail, isRecurring: boolean): PaymentView['sections'] {
  const { sender, senderCurrentAccount, recipientCurrentAccount } = detail;
  const holder = `${sender?.lastName ?? ''} ${sender?.name ?? ''}`.trim() || recipientCurrentAccount?.accountName;
  return [
    {
      title: section1.title,
      rows: [
        [section1.contoCorrente, senderCurrentAccount?.accountNumber],
        [section1.intestato, holder],
      ],
    },
    {
      title: section2.title,
      rows: [
        [section2.nome, holder],
        [section2.contoCorrente, recipientCurrentAccount?.accountNumber],
        [section2.email, sender?.email],
      ],
    },
    { title: section3.title, rows: isRecurring ? recurringRows(detail) : onceRows(detail) },
  ];
}
