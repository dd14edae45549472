import { startBank } from '../../Tests/bank';
import { BankFailure } from '../Models/bank';
import { actions, store } from '../Store';
import { DEFAULT_MESSAGE, ErrorCMSType, getErrorMessageFromCMS } from './errorTexts';

startBank();

const text = (failure: unknown, area: ErrorCMSType = ErrorCMSType.TRANSFER_PAYMENT) =>
  getErrorMessageFromCMS(failure, area);

test('until the error texts have loaded, the default message is used', () => {
  expect(text('Z9')).toBe(DEFAULT_MESSAGE);
  expect(text(undefined)).toBe(DEFAULT_MESSAGE);
});

test('each area has its own error texts', () => {
  const customParameters = [
    { key: ' B12 ', value: 'Saldo insufficiente' },
    { key: 'default', value: 'Bonifico non eseguito' },
  ];
  const document = { areaZero: { components: [{}, {}, {}, { customParameters }] } };
  store.dispatch(actions.setDocument({ page: 'ErrorApi', document }));

  expect(text('B12')).toBe('Saldo insufficiente');
  expect(text(new BankFailure('refused', { errors: [{ errorCode: 'B12' }] }))).toBe('Saldo insufficiente');
  expect(text('Z9')).toBe('Bonifico non eseguito');
  expect(text('constructor')).toBe('Bonifico non eseguito');
  expect(text('')).toBe(DEFAULT_MESSAGE);
  expect(text(new BankFailure('noAnswer'))).toBe(DEFAULT_MESSAGE);
  expect(text('B12', ErrorCMSType.LOGIN)).toBe(DEFAULT_MESSAGE);

  const ofRevocation = (code: string) =>
    getErrorMessageFromCMS(code, ErrorCMSType.TRANSFER_PAYMENT, 'Bonifico non revocato');
  expect(['B12', 'Z9', ''].map(ofRevocation)).toEqual([
    'Saldo insufficiente',
    'Bonifico non revocato',
    'Bonifico non revocato',
  ]);
});
