import type { TransferDetail, TransferSummary } from '../../Payments/TransferRecords/records';
import { canChange, canRepeat, canRevoke } from './choices';

const monday = '2025-06-09T11:59';
const today = new Date(monday).getTime();

const open = { operationTransferStatus: 'RUNNING', reference: '1', executionDate: today } as const;
const urgent = { ...open, urgencyFlag: '1' };

test.each<[string, string, TransferSummary, TransferDetail, string]>([
  [
    'a booked transfer',
    monday,
    { category: 'WIRE_TRANSFER' },
    { operationTransferStatus: 'BOOKED' },
    'revoke repeat change',
  ],
  ['a transfer of today', monday, { category: 'WIRE_TRANSFER' }, open, 'revoke repeat'],
  [
    'a transfer that can’t be revoked any more',
    monday,
    { category: 'WIRE_TRANSFER' },
    { ...open, reference: '' },
    'repeat',
  ],
  [
    'a refused transfer',
    monday,
    { category: 'WIRE_TRANSFER' },
    { ...open, operationTransferStatus: 'REFUSED' },
    'repeat',
  ],
  ['an urgent transfer before noon', monday, { category: 'WIRE_TRANSFER' }, urgent, 'revoke repeat'],
  ['an urgent transfer after noon', '2025-06-09T12:01', { category: 'WIRE_TRANSFER' }, urgent, ''],
  ['an urgent transfer of yesterday', '2025-06-10T10:00', { category: 'WIRE_TRANSFER' }, urgent, 'repeat'],
  ['an instant transfer', monday, { category: 'WIRE_TRANSFER', instantPaymentFlag: true }, open, 'repeat'],
  ['an instant transfer by its category', monday, { category: 'INSTANT_WIRE_TRANSFER' }, open, 'repeat'],
  ['a transfer of today with tax relief', monday, { category: 'TAX_RELIEF_WIRE_TRANSFER' }, open, 'repeat'],
  [
    'a deleted standing order',
    monday,
    { category: 'RECURRING_WIRE_TRANSFER' },
    { operationTransferStatus: 'DELETED' },
    'revoke repeat',
  ],
])('the possible actions for %s', (_, time, transfer, detail, choices) => {
  const now = new Date(time);
  const found = {
    revoke: canRevoke(now, transfer, detail),
    repeat: canRepeat(now, transfer, detail),
    change: canChange(transfer, detail),
  };
  expect(
    Object.entries(found)
      .flatMap(([choice, can]) => (can ? [choice] : []))
      .join(' '),
  ).toBe(choices);
});
