import type { OndevaDetails } from '../../../Models/insurance';
import { centsOf } from '../../../Utils/amounts';
import { texts } from './texts';

const { sospesa, insolutoDrawer } = texts;

const notTaken = { ending: sospesa.text6, reason: insolutoDrawer.text1 };
const wrongAccount = { ending: sospesa.text4, reason: insolutoDrawer.text2 };

/** What to tell the customer by the bank's reason; of others there is nothing to say. */
const reasons: Record<string, typeof notTaken | undefined> = {
  MANDATO_ERRATO: notTaken,
  CC_INCAPIENTE: notTaken,
  ERRORE_TECNICO: notTaken,
  ALTRO: notTaken,
  IBAN_ERRATO: wrongAccount,
  CC_CHIUSO_BLOCCATO: wrongAccount,
};

/** How many premiums are unpaid, how much that is, and what to do; and why, in one line. */
export function describeUnpaid({ paymentList, unresolvedReasonType }: Partial<OndevaDetails>) {
  const titles = paymentList?.titleList ?? [];
  const euros = titles.reduce((sum, { amount }) => sum + centsOf(amount), 0) / 100;
  const count = titles.length === 1 ? sospesa.text0 : sospesa.text3;
  const known = reasons[unresolvedReasonType ?? ''];
  return {
    text: sospesa.text2 + (titles.length ? `${titles.length}${count}${euros}` : '') + (known?.ending ?? ''),
    reason: known?.reason,
  };
}
