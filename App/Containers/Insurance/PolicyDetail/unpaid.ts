import type { OndevaDetails } from '../../../Models/insurance';
import { centsOf, formatEuros } from '../../../Utils/amounts';
import { texts } from './texts';

const { sospesa, insolutoDrawer } = texts;

const notTaken = { ending: sospesa.text6, reason: insolutoDrawer.text1 };
const wrongAccount = { ending: sospesa.text4, reason: insolutoDrawer.text2 };

/** By the bank's reason. */
const reasons: Record<string, typeof notTaken | undefined> = {
  MANDATO_ERRATO: notTaken,
  CC_INCAPIENTE: notTaken,
  ERRORE_TECNICO: notTaken,
  ALTRO: notTaken,
  IBAN_ERRATO: wrongAccount,
  CC_CHIUSO_BLOCCATO: wrongAccount,
};

/** `text` says how much is unpaid and what to do, `reason` why it is. */
export function describeUnpaid({ paymentList, unresolvedReasonType }: Partial<OndevaDetails>) {
  const titles = paymentList?.titleList ?? [];
  const cents = titles.reduce((sum, { amount }) => sum + centsOf(amount), 0);
  const count = titles.length === 1 ? sospesa.text0 : sospesa.text3;
  const known = reasons[unresolvedReasonType ?? ''];
  return {
    text:
      sospesa.text2 + (titles.length ? `${titles.length}${count}${formatEuros(cents)}` : '') + (known?.ending ?? ''),
    reason: known?.reason,
  };
}
