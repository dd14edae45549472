import type { OndevaDetails } from '../../../Models/insurance';
import { centsOf, formatEuros } from '../../../Utils/amounts';
import { texts } from './texts';

const { sospesa, insolutoDrawer } = texts;

const notCollected = { ending: sospesa.notCollected, reason: insolutoDrawer.notCollected };
const wrongAccount = { ending: sospesa.wrongAccount, reason: insolutoDrawer.wrongAccount };

/** By the bank's reason code. */
const reasons: Record<string, typeof notCollected | undefined> = {
  MANDATO_ERRATO: notCollected,
  CC_INCAPIENTE: notCollected,
  ERRORE_TECNICO: notCollected,
  ALTRO: notCollected,
  IBAN_ERRATO: wrongAccount,
  CC_CHIUSO_BLOCCATO: wrongAccount,
};

/** `text` says how much is unpaid and what to do, `reason` why it is. */
export function describeUnpaid({ paymentList, unresolvedReasonType }: Partial<OndevaDetails>) {
  const titles = paymentList?.titleList ?? [];
  const cents = titles.reduce((sum, { amount }) => sum + centsOf(amount), 0);
  const count = titles.length === 1 ? sospesa.one : sospesa.several;
  const known = reasons[unresolvedReasonType ?? ''];
  return {
    text:
      sospesa.count + (titles.length ? `${titles.length}${count}${formatEuros(cents)}` : '') + (known?.ending ?? ''),
    reason: known?.reason,
  };
}
