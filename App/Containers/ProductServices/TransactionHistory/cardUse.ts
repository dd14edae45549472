import type { CardUse, ComposizioneRata } from '../../../Models/loans';
import { reportFailure } from '../../../Services/failures';
import { withLoader } from '../../../Services/loader';
import { getNavigationState, navigate } from '../../../Services/navigation';
import { getComposizioneRata } from '../../../Services/sharedCalls';
import type { PageName } from '../../../Services/tracking';
import { getErrorMessage } from '../../../Utils/errorMessagesByCode';
import { setTransaction } from './TransactionHistoryService';

/**
 * How a use of a card is paid back can be changed for some days. The change itself names no use: it goes to the one that
 * the bank's session holds, which is the one saved last.
 */
let latest: { use: CardUse; saved: Promise<boolean> } | undefined;

/** One save after the other, so that the last one asked for is also the last one to arrive. False: the session is over. */
export function saveUse(dossierNumber: string, use: CardUse): Promise<boolean> {
  const before = latest?.saved.catch(() => {}) ?? Promise.resolve();
  const saved = before.then(async () => !!(await setTransaction(dossierNumber, use)));
  latest = { use, saved };
  return saved;
}

/** Tries a second time when the first failed. */
function ensureSaved(dossierNumber: string, use: CardUse): Promise<boolean> {
  const saved = latest?.use === use ? latest.saved : saveUse(dossierNumber, use);
  return saved.catch(() => saveUse(dossierNumber, use));
}

interface Change {
  use: CardUse;
  dossierNumber: string;
  /** The card's expiry. */
  scadenza?: string | number | null;
  /** On a privative credit line. */
  privativeCreditLine?: boolean;
  trivex?: boolean;
  /** Where the customer is. */
  page?: PageName;
}

let changing = false;

const whereTheCustomerIs = () => getNavigationState().at(-1)?.name;

/** "Modifica rimborso": goes on to the choice of another way to pay the use back. */
export async function changeRepayment({ use, dossierNumber, scadenza, ...from }: Change): Promise<void> {
  if (changing) return;
  changing = true;
  const asked = whereTheCustomerIs();
  try {
    const asking = ensureSaved(dossierNumber, use).then((saved) =>
      saved ? getComposizioneRata<ComposizioneRata>(dossierNumber) : undefined,
    );
    const answer = await withLoader(asking, 'raised');
    if (!answer) latest = undefined;
    else if (whereTheCustomerIs() === asked) {
      const [composizioneRata] = answer.objReturn;
      const next = { numeroPratica: dossierNumber, composizioneRata, transactionHistory: true };
      if (from.privativeCreditLine) navigate('PrivativeCreditLineNextRate', next);
      else if (from.trivex) navigate('TrivexNextRate', next);
      else navigate('CreditCardNextRate', { ...next, scadenza, scadenzaCarta: scadenza });
    }
  } catch (error) {
    reportFailure(error, {
      log: 'TransactionHistory : KO modifica rimborso',
      at: from.page && { page: from.page, step_number: 1, step_name: 'Lista movimenti' },
      banner: getErrorMessage(error),
    });
  }
  changing = false;
}
