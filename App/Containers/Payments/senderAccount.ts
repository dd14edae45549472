import type { RecipientSenderCurrentAccount } from '../../Models/payments';
import type { BankAccount, ChosenAccount } from '../../Models/products';
import { getInfoIbanSepa } from '../../Utils/validation';

/** An account in the format of the payment services, with the parts of its IBAN. */
export const accountParts = (iban: string | null | undefined, accountName: string): RecipientSenderCurrentAccount => {
  const parts = getInfoIbanSepa(iban);
  return { ...parts, countryCode: parts.iban.slice(0, 2), bic: '', accountName };
};

export const chosenAccount = (account: BankAccount): ChosenAccount => {
  const { dossierNumber, iban, ndg, iban_enc, dossierNumber_enc } = account;
  return { dossierNumber, iban, ndg, fromBank: { iban_enc, dossierNumber_enc } };
};

/** The IBAN for a request: encrypted, as the bank has sent it, or the plain one if the bank sent no other. */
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

export const numberOf = ({ iban }: Pick<BankAccount, 'iban'>): string => getInfoIbanSepa(iban).accountNumber;

/** If the customer number is unknown, the services expect zeros. */
export const customerOf = (ndg: string | null | undefined) => ({ ndg: ndg || '00000000' });
