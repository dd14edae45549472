/** A code with which the customer pays cash in at a shop. */
export interface SisalQrCode {
  qrCodeIdentifier?: string | null;
  /** Euros. */
  amount?: number | null;
  /** "31122026 23:59:59", as the network of shops writes it. */
  qrCodeGenerateDate?: string | null;
  qrCodeExpireDate?: string | null;
  accountNumber?: string | null;
}

/** The network's clock is an hour ahead of Greenwich, in summer as well. */
function createDate(text: string): number {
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

export const isExpired = (text: string): boolean => Date.now() > createDate(text);

/** The day as it is written there: worked out from the moment it would be the one before, just after midnight. */
export const printDay = (text: string): string => text.replace(/^(\d\d)(\d\d)(\d{4}).*$/, '$1/$2/$3');

/** What the shop reads. */
export const generateQRValue = ({ qrCodeIdentifier, amount, qrCodeExpireDate }: SisalQrCode): string =>
  ['NSB000421', qrCodeIdentifier, Math.round(Number(amount) * 100), qrCodeExpireDate].join('||');

/** The account's code that still counts; of several the last one. */
export const findActive = (codes: SisalQrCode[], accountNumber: string): SisalQrCode | undefined =>
  codes.findLast((code) => code.accountNumber === accountNumber && !isExpired(code.qrCodeExpireDate ?? ''));
