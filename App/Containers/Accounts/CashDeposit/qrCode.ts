/** A code with which the customer can pay in cash at a shop. */
export interface SisalQrCode {
  qrCodeIdentifier?: string | null;
  /** The amount to pay in, in euros. */
  amount?: number | null;
  /** Local time of the shops' network, such as "31122026 23:59:59". */
  qrCodeGenerateDate?: string | null;
  qrCodeExpireDate?: string | null;
  accountNumber?: string | null;
}

/** Converts a time of the shops' network to a timestamp. Its clock is always one hour ahead of UTC, even in summer. */
function toTimestamp(text: string): number {
  const [day = '', clock = ''] = text.split(' ');
  const [hours, minutes, seconds] = clock.split(':').map(Number);
  return Date.UTC(
    Number(day.slice(4)),
    Number(day.slice(2, 4)) - 1,
    Number(day.slice(0, 2)),
    Number(hours) - 1,
    minutes,
    seconds,
  );
}

export const isExpired = (text: string): boolean => Date.now() > toTimestamp(text);

/** Formats the date straight from the text, so that the phone's time zone can't change the day. */
export const printDay = (text: string): string => text.replace(/^(\d\d)(\d\d)(\d{4}).*$/, '$1/$2/$3');

export const generateQRValue = ({ qrCodeIdentifier, amount, qrCodeExpireDate }: SisalQrCode): string =>
  ['NSB000421', qrCodeIdentifier, Math.round(Number(amount) * 100), qrCodeExpireDate].join('||');

/** The account's valid code, or the last one if there are several. */
export const findActive = (codes: SisalQrCode[], accountNumber: string): SisalQrCode | undefined =>
  codes.findLast((code) => code.accountNumber === accountNumber && !isExpired(code.qrCodeExpireDate ?? ''));
