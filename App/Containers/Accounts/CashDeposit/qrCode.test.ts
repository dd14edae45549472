import { findActive, generateQRValue, isExpired, printDay } from './qrCode';

afterEach(() => jest.useRealTimers());

test('the QR code contains the amount in cents, and the expiry exactly as the bank sent it', () => {
  const code = { qrCodeIdentifier: 'A1B2C3', qrCodeExpireDate: '12032025 23:59:59' };
  expect(generateQRValue({ ...code, amount: 9.5 })).toBe('NSB000421||A1B2C3||950||12032025 23:59:59');
  expect(generateQRValue({ ...code, amount: 1.15 })).toContain('||115||');
});

test.each(['31122024', '31072024'])('a code expires at midnight in winter time, also in summer (%s)', (day) => {
  const end = Date.UTC(2024, Number(day.slice(2, 4)) - 1, 31, 22, 59, 59);
  jest.useFakeTimers({ now: end });
  expect(isExpired(`${day} 23:59:59`)).toBe(false);
  jest.setSystemTime(end + 1);
  expect(isExpired(`${day} 23:59:59`)).toBe(true);
});

test('a code created just after midnight shows the new day', () =>
  expect(printDay('01012025 00:30:00')).toBe('01/01/2025'));

test('the account’s latest valid code is the active one', () => {
  jest.useFakeTimers({ now: Date.UTC(2025, 2, 12) });
  const code = (qrCodeIdentifier: string, accountNumber: string, day: string) => ({
    qrCodeIdentifier,
    accountNumber,
    qrCodeExpireDate: `${day}032025 23:59:59`,
  });
  const codes = [code('a', '1', '12'), code('b', '1', '13'), code('c', '2', '13'), code('d', '1', '11')];
  expect(findActive(codes, '1')?.qrCodeIdentifier).toBe('b');
  expect(findActive(codes, '3')).toBeUndefined();
});
