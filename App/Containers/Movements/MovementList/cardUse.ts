import type { CardUse, ComposizioneRata } from '../../../Models/loans';
import { reportFailure } from '../../../Services/failures';
import { withLoader } from '../../../Services/loader';
import { getNavigationState, navigate } from '../../../Services/navigation';
import { getComposizioneRata } from '../../../Services/sharedCalls';
import type { PageName } from '../../../Services/tracking';
import { getErrorMessage } from '../../../Utils/errorMessagesByCode';
import { setTransaction } from './TransactionHistoryService';

/**
 * For some days the customer can change how a use of a card is paid back. The request for the change names no use: it
 * applies to the one saved last in the bank's session.
 */
let latest: { use: CardUse; saved: Promise<boolean> } | undefined;

/** Saves one after the other, so that the latest also arrives last. Resolves with false when the session has expired. */
export function saveUse(dossierNumber: string, use: CardUse): Promise<boolean> {
  const before = latest?.saved.catch(() => {}) ?? Promise.resolve();
  const saved = before.then(async () => !!(await setTransaction(dossierNumber, use)));
  latest = { use, saved };
  return saved;
}

/** Repeats a failed save once. */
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
  /** The page that the customer is on, for analytics. */
  page?: PageName;
}

/**
 * One for all screens: the list and a movement's own page both offer the change, and the customer may go from one to the
 * other while it loads. `useOneAtATime` would guard each screen for itself.
 */
let isChanging = false;

const whereTheCustomerIs = () => getNavigationState().at(-1)?.name;

/** "Modifica rimborso": opens the page on which the customer chooses another repayment. */
export async function changeRepayment({ use, dossierNumber, scadenza, ...from }: Change): Promise<void> {
  if (isChanging) return;
  isChanging = true;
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
  isChanging = false;
}
