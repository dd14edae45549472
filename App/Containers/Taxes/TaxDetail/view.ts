import type { StateVariant } from '../../../Components/ZynStateDot';
import { F23F24StatusLabel, labelOf } from '../../../Models/payments';
import type { F2324Status } from '../../../Models/payments';
import { centsOf, formatEuros } from '../../../Utils/amounts';
import { printDate } from '../../../Utils/dates';
import { canRevokeTaxes } from '../../../Utils/revocation';
import type { DetailRow, DetailSection } from '../../Payments/PaymentRecap';
import { payersOf } from '../records';
import type { TaxPaymentDetail } from '../records';
import { texts } from './texts';

const { rows } = texts;

const variants: Record<F2324Status, StateVariant> = {
  EXECUTED: 'active',
  RUNNING: 'temporary',
  FORWARDED: 'temporary',
  SUSPENDED: 'paused',
  REFUSED: 'blocked',
  DELETED: 'blocked',
  REVERSAL: 'blocked',
};

export const stateOf = ({ operationPaymentStatus: state }: TaxPaymentDetail) => ({
  variant: state ? variants[state] : undefined,
  text: labelOf(F23F24StatusLabel, state),
});

const nothing = { canChange: false, canRevoke: false, canDelete: false, canRepeat: false };

/** What the customer can do with a payment. Ordinary F24s can't be made or changed in the app. */
export function choicesFor({ operationPaymentStatus: state, category }: TaxPaymentDetail) {
  if (category === 'F_24_TAX') return nothing;
  const isDraft = state === 'SUSPENDED';
  return {
    canChange: isDraft,
    canRevoke: state === 'RUNNING' && canRevokeTaxes(),
    canDelete: isDraft,
    canRepeat: !!state && ['EXECUTED', 'RUNNING', 'REFUSED', 'DELETED'].includes(state),
  };
}

/** Executed and running payments have a receipt, but only executed ones a certificate that the tax was paid. */
export const papersOf = ({ operationPaymentStatus: state }: TaxPaymentDetail) => ({
  hasReceipt: state === 'EXECUTED' || state === 'RUNNING',
  hasCertificate: state === 'EXECUTED',
});

export const fiscalCodeOf = (payment: TaxPaymentDetail): string => payersOf(payment)[0]?.fiscalCode ?? '';

export function sectionsOf(payment: TaxPaymentDetail, openReceipt: () => void): DetailSection[] {
  const fiscalCode = fiscalCodeOf(payment);
  const link = papersOf(payment).hasReceipt ? { text: rows.receipt, onPress: openReceipt } : undefined;
  const payer: DetailRow[] = fiscalCode ? [[rows.fiscalCode, fiscalCode]] : [];
  return [
    {
      rows: [
        [rows.number, payment.identificationKeyC, link],
        ...payer,
        [rows.amount, formatEuros(centsOf(payment.totalAmount))],
        [rows.inserted, printDate(payment.insertDate)],
        [rows.executed, printDate(payment.executionDate)],
      ],
    },
  ];
}
