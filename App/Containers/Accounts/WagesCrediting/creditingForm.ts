import type { BankAccount } from '../../../Models/products';
import type { BankPdf } from '../../../Services/bankPdf';
import { isDelegatedAccount } from '../../../Utils/productState';
import { ibanToSend } from '../../Payments/senderAccount';

/** For the employer, or for the pension institute. */
export type CreditingForm = 'salary' | 'pension';

const name = 'Modulo Accredito Stipendio o Pensione';

/** Who acts for somebody else also says for which account. */
export function creditingForm(form: CreditingForm, account: BankAccount): BankPdf {
  const owner = { dossierNumber: isDelegatedAccount(account) ? account.dossierNumber_enc : undefined };
  const iban = ibanToSend(account);
  return form === 'salary'
    ? { channel: 'WagesPrintStipendio', query: { ...owner, iban }, name }
    : { channel: 'WagesPrintPensione', pathParts: [iban], query: owner, name };
}
