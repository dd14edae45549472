import { useEffect, useState } from 'react';
import { StepNotDone } from '../../../Components/StepFlow';
import { isBankFailure } from '../../../Models/bank';
import type { PraticaSmall } from '../../../Models/customer';
import { useTexts } from '../../../Services/content';
import { reportFailure } from '../../../Services/failures';
import { callService } from '../../../Services/Http';
import { withLoader } from '../../../Services/loader';
import { navigate } from '../../../Services/navigation';
import { thisSession } from '../../../Services/thisSession';
import { trackState } from '../../../Services/tracking';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { formatEuros } from '../../../Utils/amounts';
import { duesOf, payingPageOf } from './dues';
import type { Due } from './dues';
import { texts } from './texts';

export const page = 'homebanking.pagamenti.rateZynera';

/** The amount to pay for a credit card: the usual instalment, or an amount that the customer types. */
export type Choice = 'usual' | 'own';

interface Bounds {
  valoreMinimo?: number | null;
  valoreMassimo?: number | null;
}

/** Asks the bank whether a card's instalment can have this amount. Pays nothing yet. */
const verify = (praticaSelezionata: PraticaSmall, importo: number) =>
  callService('RatePaymentVerify', { praticaSelezionata, importo });

function reasonOf(failure: unknown): string | undefined {
  const [bounds] = isBankFailure(failure) && Array.isArray(failure.data) ? (failure.data as Bounds[]) : [];
  if (bounds?.valoreMinimo == null || bounds.valoreMassimo == null) return undefined;
  const { valoreMinimo, valoreMassimo } = bounds;
  return `La rata deve essere compresa tra ${formatEuros(valoreMinimo)} e ${formatEuros(valoreMassimo)}`;
}

export function useRataZynera() {
  const t = useTexts('RataZynera', texts);
  const dossiers = useSelector(userSelectors.getBauProducts);
  const loans = useSelector(userSelectors.getStandardLoanLightVisibleFromUI);
  const cards = useSelector(userSelectors.getCartaZyneraVisibleFromUI);
  const [due, setDue] = useState<Due>();
  const [choice, setChoice] = useState<Choice>();
  const [cents, setCents] = useState<number | null>(null);
  const isOwn = due?.kind === 'card' && choice === 'own';
  useEffect(() => trackState(page, { step_name: 'Pagamento rata' }), []);

  return {
    t,
    loans: duesOf('loan', loans, dossiers),
    cards: duesOf('card', cards, dossiers),
    due,
    select: (chosen: Due) => {
      setDue(chosen);
      setChoice(undefined);
      setCents(null);
      trackState(page, { step: 'inizio', step_name: texts.step[chosen.kind].builtIn, withAction: true });
    },
    close: () => setDue(undefined),
    choice,
    choose: (chosen: Choice) => {
      if (chosen !== choice) setCents(null);
      setChoice(chosen);
    },
    setCents,
    /** The usual instalment of a card without debt is 0 and can't be paid. */
    isReady: due?.kind === 'loan' || !!(choice === 'usual' ? due?.dossier.importoMensilitaReale : isOwn && cents),
    pay: async () => {
      if (!due) return;
      const isCurrent = thisSession();
      const own = isOwn && cents ? cents : undefined;
      if (own) {
        const answer = await withLoader(verify(due.dossier, own)).catch((failure: unknown) => {
          const reason = reasonOf(failure);
          reportFailure(failure, { log: reason && 'ko pagamento rata verify', banner: reason ?? texts.failed });
        });
        // There is no answer if the request has failed, for example because the amount isn't allowed, or the session
        // has expired.
        if (!answer || !isCurrent()) throw new StepNotDone();
      }
      const props = { uri: payingPageOf(due, own), backButtonText: 'Pagamento Rata', sharedCookiesEnabled: true };
      navigate('WebView', { props });
    },
  };
}

export type InstalmentPayment = ReturnType<typeof useRataZynera>;
