import { useState } from 'react';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { InfoPage } from '../../../Components/InfoPage';
import { OldStepFlow } from '../../../Components/StepFlow';
import { useOperation } from '../../../Components/useOperation';
import { cmsText, useCms } from '../../../Services/content';
import { navigateBackOnSpecificScreen } from '../../../Services/navigation';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { PaymentRecap } from '../../Payments/PaymentRecap';
import { lastFour } from '../../ProductServices/CardDrawers/debitCardService';
import type { ProductPageProps } from '../../ProductServices/productPages';
import { creditCardReissue } from './cardIssuing';
import type { IssuingPage } from './issuingPages';
import { ReasonChoice } from './ReasonChoice';
import { texts } from './texts';
import { useCardIssuing, useTrackedStart } from './useCardIssuing';

const { intro, recap, confirmation, cancelDrawer } = texts;

export interface CreditCardIssuingParams {
  numeroPratica?: string;
  /** The card's expiry, as the caller has it. */
  scadenza?: string | number | null;
}

/** Sends a new credit card in the place of one that is lost, stolen or broken. */
export function CreditCardIssuingScreen(props: ProductPageProps<IssuingPage, CreditCardIssuingParams>) {
  const { row, dossierNumber: numeroPratica, params } = props;
  const dossier = useSelector(userSelectors.getPraticaSmall(numeroPratica, { withExpiry: !!params.scadenza }));
  const number = dossier?.datiCarta?.ultimeQuattroCifre;
  const [isBegun, setIsBegun] = useState(false);
  const issuing = useCardIssuing(row, numeroPratica);
  useTrackedStart(row, isBegun);
  const components = useCms(row.content);
  const titleOf = (place: number, builtIn: string) => cmsText(components[place]?.title, builtIn);
  const { perform } = useOperation(creditCardReissue, {
    onDone: () => issuing.conclude(number),
    onProblem: (problem) => issuing.report(problem, number),
  });
  if (issuing.isDone) {
    return (
      <ConfirmationPage
        title={titleOf(3, confirmation.title)}
        text={cmsText(components[3]?.subtitle, confirmation.text)}
        button={{
          text: confirmation.button,
          onPress: () => navigateBackOnSpecificScreen('CreditCardServicesSettings', { numeroPratica }),
        }}
      />
    );
  }
  if (!isBegun) {
    return (
      <InfoPage
        title={titleOf(0, intro.title)}
        drawing="card"
        text={cmsText(components[0]?.customParameters?.[0]?.value, intro.text)}
        button={{ text: intro.button, onPress: () => setIsBegun(true) }}
      />
    );
  }
  const { reason, setReason, recapReason, reachStep } = issuing;
  const title = titleOf(1, texts.reason.title);
  return (
    <OldStepFlow
      items={[
        {
          ...texts.reason,
          title,
          disableCTA: !reason,
          actionNext: () => reachStep(2),
          actionBack: () => setIsBegun(false),
        },
        {
          title: titleOf(2, recap.title),
          back: recap.back,
          next: recap.next,
          actionNext: async () => {
            if (!dossier || !reason) return issuing.refuse();
            await perform({ dossier, reason });
          },
        },
      ]}
      context={{ cancelDrawer }}
      rightElement
      cancel={() => setIsBegun(false)}
      trackingPath={row.page}
    >
      <ReasonChoice label={title} reason={reason} onChange={setReason} />
      <PaymentRecap
        sections={[
          {
            rows: [
              [recap.card, `**** ${lastFour(number)}`],
              [recap.reason, recapReason],
              [recap.document, recap.documentState],
            ],
          },
        ]}
      />
    </OldStepFlow>
  );
}
