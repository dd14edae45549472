import type { RecipientSenderCurrentAccount } from '../../Models/payments';
import type { BankAccount, ChosenAccount } from '../../Models/products';
import { store } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { getInfoIbanSepa } from '../../Utils/validation';

/** An account as the services of payments want it, with the parts that its plain IBAN is made of. */
export const accountParts = (iban: string | null | undefined, accountName: string): RecipientSenderCurrentAccount => {
  const parts = getInfoIbanSepa(iban);
  return { ...parts, countryCode: parts.iban.slice(0, 2), bic: '', accountName };
};

export const chosenAccount = ({ dossierNumber, iban, ndg }: BankAccount): ChosenAccount => ({
  dossierNumber,
  iban,
  ndg,
});

/** The bank's record of it, as it is now. */
export const listedAccount = ({ dossierNumber }: Pick<BankAccount, 'dossierNumber'>): BankAccount | undefined =>
  userSelectors.getAccountSingle(dossierNumber)(store.getState());

/** The bank enciphers the IBANs of its own accounts, and wants them back so. */
export function ibanToSend(account: BankAccount | ChosenAccount): string {
  const listed = 'iban_enc' in account ? account : listedAccount(account);
  return listed?.iban_enc || (account.iban ?? '');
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
