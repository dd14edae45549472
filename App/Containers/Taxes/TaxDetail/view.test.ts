import type { F2324Status, TaxPaymentType } from '../../../Models/payments';
import { isExciseTax } from '../records';
import { choicesFor } from './view';

afterEach(() => jest.useRealTimers());

test.each<[F2324Status, TaxPaymentType, string, string[]]>([
  ['RUNNING', 'F_23_TAX', '2025-04-18T19:59', ['canRevoke', 'canRepeat']],
  ['RUNNING', 'F_23_TAX', '2025-04-18T20:00', ['canRepeat']],
  ['RUNNING', 'F_24_SEMPLIFICATO_TAX', '2025-04-21T10:00', ['canRepeat']],
  ['RUNNING', 'F_24_TAX', '2025-04-18T10:00', []],
  ['EXECUTED', 'F_24_SEMPLIFICATO_TAX', '2025-04-18T10:00', ['canRepeat']],
  ['SUSPENDED', 'F_23_TAX', '2025-04-18T10:00', ['canChange', 'canDelete']],
  ['REVERSAL', 'F_23_TAX', '2025-04-18T10:00', []],
])(
  'offers the right actions for a payment in state %s, of type %s, at %s',
  (operationPaymentStatus, category, now, expected) => {
    jest.useFakeTimers({ now: new Date(now) });
    const choices = Object.entries(choicesFor({ operationPaymentStatus, category }));
    expect(choices.filter(([, can]) => can).map(([name]) => name)).toEqual(expected);
  },
);

test.each([
  [undefined, false],
  [{ actCode: '', exciseEntry: [{ debitAmount: 0, month: '' }] }, false],
  [{ exciseEntry: [{ month: '03' }] }, true],
  [{ office: 'A' }, true],
])('recognises an excise payment by the data %j', (excise, expected) => {
  expect(isExciseTax({ excise })).toBe(expected);
});
