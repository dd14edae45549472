import type { RecipientSenderCurrentAccount } from '../../Models/payments';
import type { BankAccount, ChosenAccount } from '../../Models/products';
import { getInfoIbanSepa } from '../../Utils/validation';

/** An account as the services of payments want it, with the parts that its plain IBAN is made of. */
export const accountParts = (iban: string | null | undefined, accountName: string): RecipientSenderCurrentAccount => {
  const parts = getInfoIbanSepa(iban);
  return { ...parts, countryCode: parts.iban.slice(0, 2), bic: '', accountName };
};

export const chosenAccount = (account: BankAccount): ChosenAccount => {
  const { dossierNumber, iban, ndg, iban_enc, dossierNumber_enc } = account;
  return { dossierNumber, iban, ndg, fromBank: { iban_enc, dossierNumber_enc } };
};

/** The bank enciphers the IBANs of its own accounts, and wants them back so. */
export function ibanToSend(account: BankAccount | ChosenAccount): string {
  const { iban_enc } = 'fromBank' in account ? account.fromBank : account;
  return iban_enc || (account.iban ?? '');
}

export const senderAccount = (
  account: BankAccount | ChosenAccount,
  accountName: string,
): RecipientSenderCurrentAccount => ({
  ...accountParts(account.iban, accountName),
  iban: ibanToSend(account),
});

/** The account's number among this bank's. */
export const numberOf = ({ iban }: Pick<BankAccount, 'iban'>): string => getInfoIbanSepa(iban).accountNumber;

/** Whose payment it is. Who has no number yet is sent as zeros. */
export const customerOf = (ndg: string | null | undefined) => ({ ndg: ndg || '00000000' });
