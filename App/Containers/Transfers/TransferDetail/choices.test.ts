import type { TransferDetail, TransferSummary } from '../../Payments/TransferRecords/records';
import { canChange, canRepeat, canRevoke } from './choices';

const monday = '2025-06-09T11:59';
const today = new Date(monday).getTime();

const open = { operationTransferStatus: 'RUNNING', reference: '1', executionDate: today } as const;
const urgent = { ...open, urgencyFlag: '1' };

test.each<[string, string, TransferSummary, TransferDetail, string]>([
  [
    'a booked one',
    monday,
    { category: 'WIRE_TRANSFER' },
    { operationTransferStatus: 'BOOKED' },
    'revoke repeat change',
  ],
  ['one of today', monday, { category: 'WIRE_TRANSFER' }, open, 'revoke repeat'],
  ['after its deadline', monday, { category: 'WIRE_TRANSFER' }, { ...open, reference: '' }, 'repeat'],
  ['a refused one', monday, { category: 'WIRE_TRANSFER' }, { ...open, operationTransferStatus: 'REFUSED' }, 'repeat'],
  ['an urgent one before noon', monday, { category: 'WIRE_TRANSFER' }, urgent, 'revoke repeat'],
  ['an urgent one after noon', '2025-06-09T12:01', { category: 'WIRE_TRANSFER' }, urgent, ''],
  ['an urgent one of yesterday', '2025-06-10T10:00', { category: 'WIRE_TRANSFER' }, urgent, 'repeat'],
  ['an instant one', monday, { category: 'WIRE_TRANSFER', instantPaymentFlag: true }, open, 'repeat'],
  ['an instant one by its kind', monday, { category: 'INSTANT_WIRE_TRANSFER' }, open, 'repeat'],
  ['tax relief of today', monday, { category: 'TAX_RELIEF_WIRE_TRANSFER' }, open, 'repeat'],
  [
    'a standing order that is gone',
    monday,
    { category: 'RECURRING_WIRE_TRANSFER' },
    { operationTransferStatus: 'DELETED' },
    'revoke repeat',
  ],
])('%s', (_, time, transfer, detail, choices) => {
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
