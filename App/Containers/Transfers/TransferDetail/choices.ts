import { startOfDay } from '../../../Utils/dates';
import type { TransferDetail, TransferSummary } from '../../Payments/TransferRecords';
import { isUrgentPossible } from '../SepaTransfer/methodsAndFees';

type Records = [transfer: TransferSummary, detail: TransferDetail];

const isUrgent = ({ urgencyFlag }: TransferDetail) => urgencyFlag === '1';

/** Whether the customer can still revoke the transfer. Standing orders can always be ended. */
export function canRevoke(now: Date, ...[transfer, detail]: Records): boolean {
  const { category, instantPaymentFlag } = transfer;
  const { operationTransferStatus: state, reference, executionDate } = detail;
  if (instantPaymentFlag) return false;
  if (category === 'RECURRING_WIRE_TRANSFER') return true;
  if (category !== 'WIRE_TRANSFER' && category !== 'TAX_RELIEF_WIRE_TRANSFER') return false;
  if (state === 'REFUSED') return false;
  const isOpen = reference === '1' && category === 'WIRE_TRANSFER';
  if (isUrgent(detail)) {
    const isToday = startOfDay(executionDate ?? NaN).getTime() === startOfDay(now).getTime();
    return isOpen && isToday && isUrgentPossible(now);
  }
  return state === 'BOOKED' || isOpen;
}

/** Urgent transfers can only be repeated while the bank accepts urgent ones. */
export const canRepeat = (now: Date, ...[{ category }, detail]: Records): boolean =>
  category !== 'WIRE_TRANSFER' || !isUrgent(detail) || isUrgentPossible(now);

const changeable = ['WIRE_TRANSFER', 'INSTANT_WIRE_TRANSFER', 'TAX_RELIEF_WIRE_TRANSFER'];

export const canChange = (...[{ category }, { operationTransferStatus }]: Records): boolean =>
  operationTransferStatus === 'BOOKED' && changeable.includes(category ?? '');
