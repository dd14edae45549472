import type { StateVariant } from '../../../Components/ZynStateDot';
import { labelOf, Periodicity } from '../../../Models/payments';
import type { TransferStatus } from '../../../Models/payments';
import { centsOf, formatEuros } from '../../../Utils/amounts';
import { printDate, printDateWithoutDay, printTime } from '../../../Utils/dates';
import { revocationDeadline } from '../../../Utils/revocation';
import type { PaymentView } from '../../Payments/PaymentDetail';
import type { DetailRow, DetailSection } from '../../Payments/PaymentRecap';
import { lastMonthOf } from '../../Payments/RecurringPlan/plan';
import type { TransferDetail, TransferSummary } from '../../Payments/TransferRecords';
import type { ExtraSepaTransfer } from '../../Payments/TransferRecords/extraSepa';
import { texts } from './texts';

const { status, section1, section2, section3, section4 } = texts;

const states: Record<TransferStatus, [StateVariant, string]> = {
  EXECUTED: ['active', status.executed],
  RUNNING: ['temporary', status.running],
  FORWARDED: ['temporary', status.running],
  REFUSED: ['blocked', status.refused],
  BOOKED: ['temporary', status.booked],
  DELETED: ['blocked', status.deleted],
  REVERSAL: ['blocked', status.deleted],
};

/** The states that have another name for standing orders than for other transfers. */
const standingStates: Partial<typeof states> = {
  RUNNING: ['active', status.active],
  DELETED: ['blocked', status.refused],
};

const foreignStates: Record<string, StateVariant> = {
  Assegnato: 'paused',
  'In corso': 'temporary',
  Sospeso: 'blocked',
  Risolto: 'active',
  Chiuso: 'blocked',
  Annullato: 'blocked',
};

export function stateOf(
  { category }: TransferSummary,
  { operationTransferStatus: code }: TransferDetail,
): PaymentView['state'] {
  const standing = category === 'RECURRING_WIRE_TRANSFER' && code ? standingStates[code] : undefined;
  const [variant, text] = standing ?? (code ? states[code] : undefined) ?? [];
  return { variant, text };
}

const joined = (...names: (string | null | undefined)[]) => names.filter(Boolean).join(' ');

type People = Pick<TransferDetail, 'sender' | 'senderCurrentAccount' | 'recipient' | 'recipientCurrentAccount'>;

function peopleOf({ sender, senderCurrentAccount, recipient, recipientCurrentAccount }: People): DetailSection[] {
  return [
    {
      title: section1.title,
      rows: [
        [section1.contoCorrente, senderCurrentAccount?.accountNumber],
        [section1.intestato, joined(sender?.lastName, sender?.name)],
      ],
    },
    {
      title: section2.title,
      rows: [
        [section2.nome, joined(recipient?.name, recipient?.lastName)],
        [section2.iban, recipientCurrentAccount?.iban],
        [section2.email, recipient?.email],
        [section2.bank, recipientCurrentAccount?.bank],
        [section2.agency, recipientCurrentAccount?.agency],
      ],
    },
  ];
}

function methodOf({ instantPaymentFlag }: TransferSummary, { urgencyFlag }: TransferDetail): string {
  if (instantPaymentFlag) return 'Istantaneo';
  return Number(urgencyFlag ?? 0) === 0 ? 'Ordinario' : 'Urgente';
}

function onceRows(transfer: TransferSummary, detail: TransferDetail): DetailRow[] {
  const { executionDate, effectiveExecutionDate, creditCurrencyDate, reason, croCode, criCode } = detail;
  const codes: DetailRow[] = [
    [section3.cro, croCode],
    [section3.cri, criCode],
  ];
  return [
    [section3.executionDate, printDate(executionDate)],
    [section3.effectiveDate, printDate(effectiveExecutionDate)],
    [section3.fees, formatEuros(centsOf(detail.fees))],
    [section3.currencyDate, printDate(creditCurrencyDate ?? effectiveExecutionDate)],
    [section3.amount, formatEuros(centsOf(detail.amount))],
    [section3.causale, reason],
    ...(transfer.category === 'WIRE_TRANSFER' ? codes : []),
    [section3.urgency, methodOf(transfer, detail)],
  ];
}

function taxReliefRows(detail: TransferDetail): DetailRow[] {
  const [cents, fees] = [centsOf(detail.amount), centsOf(detail.fees)];
  return [
    [section3.requiredExecutionDate, printDate(detail.executionDate)],
    [section3.effectiveDate, printDate(detail.effectiveExecutionDate)],
    [section3.currencyDate, printDate(detail.creditCurrencyDate)],
    [section3.amount, formatEuros(cents)],
    [section3.taxReliefFees, formatEuros(fees)],
    [section3.total, formatEuros(cents + fees)],
    [section3.causale, detail.reason],
    [section3.cro, detail.croCode],
    [section3.cri, detail.criCode],
  ];
}

function standingRows({ amount, reason, recurringPlan }: TransferDetail): DetailRow[] {
  const { fixedChargeCurrencyDate, periodicity, firstPaymentDate } = recurringPlan ?? {};
  return [
    [section3.total, formatEuros(centsOf(amount))],
    [section3.causale, reason],
    [section3.day, String(fixedChargeCurrencyDate ?? '')],
    [section3.periodicity, labelOf(Periodicity, periodicity)],
    [section3.firstMonthYear, printDateWithoutDay(firstPaymentDate)],
    [section3.lastMonthYear, printDateWithoutDay(lastMonthOf(recurringPlan))],
  ];
}

export function sectionsOf(transfer: TransferSummary, detail: TransferDetail): DetailSection[] {
  const people = peopleOf(detail);
  const { title } = section3;
  switch (transfer.category) {
    case 'RECURRING_WIRE_TRANSFER':
      return [...people, { title, rows: standingRows(detail) }];
    case 'TAX_RELIEF_WIRE_TRANSFER':
      return [
        ...people,
        {
          title: section4.title,
          rows: [
            [section4.type, detail.beneficiaryType === 'PF' ? section4.beneficiary2 : section4.beneficiary1],
            [section4.fiscalCode, detail.beneficiaryFiscalCode?.filter(Boolean).join(', ')],
          ],
        },
        { title, rows: taxReliefRows(detail) },
      ];
    default:
      return [...people, { title, rows: onceRows(transfer, detail) }];
  }
}

const withNote = ['RUNNING', 'EXECUTED', 'BOOKED'];

/**
 * The text that says until when a revocable transfer can be revoked. Only ordinary and urgent SEPA transfers have it.
 * Undefined if that time is over but the bank still accepts the revocation.
 */
export function noteFor(
  now: Date,
  { category, insertDate }: TransferSummary,
  { operationTransferStatus, creditCurrencyDate, executionDate, urgencyFlag }: TransferDetail,
): string | undefined {
  const hasNote =
    category === 'WIRE_TRANSFER' && withNote.includes(operationTransferStatus ?? '') && creditCurrencyDate;
  if (!hasNote || !executionDate) return undefined;
  const deadline = revocationDeadline(executionDate, {
    urgent: urgencyFlag === '1',
    // For a transfer that is executed at once, the deadline depends on the time of the order. A changed transfer keeps
    // its first `insertDate`.
    now: Math.max(executionDate, insertDate ?? 0),
  });
  return deadline < now ? undefined : texts.revocableUntil(printTime(deadline), printDate(deadline));
}

/** The detail page of a transfer outside the SEPA area. */
export const extraSepaView = (transfer: ExtraSepaTransfer): Omit<PaymentView, 'buttons'> => ({
  state: { variant: foreignStates[transfer.status ?? ''], text: transfer.status ?? undefined },
  sections: [
    ...peopleOf(transfer),
    {
      title: section3.title,
      rows: [
        [section3.insertDate, printDate(transfer.immissionDate)],
        [section3.amount, formatEuros(transfer.amount ?? 0)],
        [section3.fees, transfer.fees == null ? undefined : formatEuros(centsOf(transfer.fees))],
        [section3.causale, transfer.reason],
      ],
    },
  ],
});
