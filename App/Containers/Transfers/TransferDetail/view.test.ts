import type { TransferDetail } from '../../Payments/TransferRecords';
import { noteFor } from './view';

const at = (text: string) => new Date(text.replace(' ', 'T'));

test.each<[string, string, string, TransferDetail, string | undefined]>([
  ['ordered for today', '2026-03-12 10:00', '2026-03-12 10:00', {}, '18:50 del 12/03/2026'],
  ['ordered for today in the evening', '2026-03-12 19:00', '2026-03-12 19:00', {}, '23:20 del 12/03/2026'],
  ['that the bank dates to midnight', '2026-03-12 19:00', '2026-03-12 00:00', {}, '23:20 del 12/03/2026'],
  ['ordered for a later day', '2026-03-11 19:00', '2026-03-16 01:00', {}, '18:50 del 16/03/2026'],
  ['changed to today', '2026-03-09 10:00', '2026-03-12 19:00', {}, '23:20 del 12/03/2026'],
  ['urgent', '2026-03-12 10:00', '2026-03-12 10:00', { urgencyFlag: '1' }, '11:59 del 12/03/2026'],
  ['executed on an earlier day', '2026-03-10 10:00', '2026-03-10 10:00', {}, undefined],
  ['refused', '2026-03-12 10:00', '2026-03-12 10:00', { operationTransferStatus: 'REFUSED' }, undefined],
])('the last moment to revoke a transfer %s', (_, placed, day, detail, expected) => {
  const executionDate = at(day).getTime();
  const note = noteFor(
    at('2026-03-12 10:00'),
    { category: 'WIRE_TRANSFER', insertDate: at(placed).getTime() },
    { operationTransferStatus: 'EXECUTED', creditCurrencyDate: executionDate, executionDate, ...detail },
  );
  expect(note?.replace("Puoi revocare l'operazione entro le ", '')).toBe(expected);
});
