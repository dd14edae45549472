import type { OndevaDetails } from '../../../Models/insurance';
import { centsOf, formatEuros } from '../../../Utils/amounts';
import { texts } from './texts';

const { sospesa, insolutoDrawer } = texts;

const notCollected = { ending: sospesa.notCollected, reason: insolutoDrawer.notCollected };
const wrongAccount = { ending: sospesa.wrongAccount, reason: insolutoDrawer.wrongAccount };

const reasons: Record<string, typeof notCollected | undefined> = {
  MANDATO_ERRATO: notCollected,
  CC_INCAPIENTE: notCollected,
  ERRORE_TECNICO: notCollected,
  ALTRO: notCollected,
  IBAN_ERRATO: wrongAccount,
  CC_CHIUSO_BLOCCATO: wrongAccount,
};

/** `text` tells the customer how much is unpaid and how to fix it, `reason` why the policy is suspended. */
export function describeUnpaid({ paymentList, unresolvedReasonType }: Partial<OndevaDetails>) {
  const titles = paymentList?.titleList ?? [];
  const cents = titles.reduce((sum, { amount }) => sum + centsOf(amount), 0);
  const count = titles.length === 1 ? sospesa.one : sospesa.several;
  const reasonTexts = reasons[unresolvedReasonType ?? ''];
  return {
    text:
      sospesa.count +
      (titles.length ? `${titles.length}${count}${formatEuros(cents)}` : '') +
      (reasonTexts?.ending ?? ''),
    reason: reasonTexts?.reason,
  };
}
