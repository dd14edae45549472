import type { BankAccount } from '../../../Models/products';
import type { BankPdf } from '../../../Services/bankPdf';
import { isDelegatedAccount } from '../../../Utils/productState';
import { ibanToSend } from '../../Payments/senderAccount';

/** Salary forms are for the employer, pension forms for the pension institute. */
export type CreditingForm = 'salary' | 'pension';

const name = 'Modulo Accredito Stipendio o Pensione';

/** The PDF form for one account. For a delegate, the request also contains the account's number. */
export function creditingForm(form: CreditingForm, account: BankAccount): BankPdf {
  const owner = { dossierNumber: isDelegatedAccount(account) ? account.dossierNumber_enc : undefined };
  const iban = ibanToSend(account);
  return form === 'salary'
    ? { channel: 'WagesPrintStipendio', query: { ...owner, iban }, name }
    : { channel: 'WagesPrintPensione', pathParts: [iban], query: owner, name };
}
