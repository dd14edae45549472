import { useState } from 'react';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { InfoPage } from '../../../Components/InfoPage';
import { ZynStepFlow } from '../../../Components/StepFlow';
import { useOperation } from '../../../Components/useOperation';
import { useTexts } from '../../../Services/content';
import { navigateBackOnSpecificScreen } from '../../../Services/navigation';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { PaymentRecap } from '../../Payments/PaymentRecap';
import type { DetailRow } from '../../Payments/PaymentRecap';
import type { ProductPageProps } from '../../ProductServices/productPages';
import { lastFour } from '../debitCard';
import { creditCardReissue } from './cardIssuing';
import type { IssuingPage } from './issuingPages';
import { ReasonChoice } from './ReasonChoice';
import { texts } from './texts';
import { useCardIssuing, useTrackedStart } from './useCardIssuing';

export interface CreditCardIssuingParams {
  numeroPratica?: string;
  /** The card's expiry. If set, only a dossier record with an expiry is used. */
  scadenza?: string | number | null;
}

/** Lets the customer request a new credit card to replace a lost, stolen or broken one. */
export function CreditCardIssuingScreen(props: ProductPageProps<IssuingPage, CreditCardIssuingParams>) {
  const { row, dossierNumber: numeroPratica, params } = props;
  const dossier = useSelector(userSelectors.getPraticaSmall(numeroPratica, { withExpiry: !!params.scadenza }));
  const number = dossier?.datiCarta?.ultimeQuattroCifre;
  const [isBegun, setIsBegun] = useState(false);
  const issuing = useCardIssuing(row, numeroPratica);
  useTrackedStart(row, isBegun);
  const t = useTexts(row.content, texts);
  const { intro, recap, confirmation } = t.credit;
  const { perform } = useOperation(creditCardReissue, {
    onDone: () => issuing.conclude(number),
    onProblem: (problem) => issuing.report(problem, number),
  });
  if (issuing.isDone) {
    return (
      <ConfirmationPage
        title={confirmation.title}
        text={confirmation.text}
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
        title={intro.title}
        drawing="card"
        text={intro.text}
        button={{ text: intro.button, onPress: () => setIsBegun(true) }}
      />
    );
  }
  const { reason, setReason, recapReason, reachStep } = issuing;
  const rows: DetailRow[] = [
    [recap.card, `**** ${lastFour(number)}`],
    [recap.reason, recapReason],
    [recap.document, recap.documentState],
  ];
  return (
    <ZynStepFlow
      question={t.cancelDrawer}
      leave={() => setIsBegun(false)}
      trackingPath={row.page}
      steps={{
        reason: {
          ...t.credit.reason,
          disabled: !reason,
          onNext: () => reachStep(2),
          body: <ReasonChoice label={t.credit.reason.title} reason={reason} onChange={setReason} />,
        },
        recap: {
          ...recap,
          onNext: async () => {
            if (!dossier || !reason) return issuing.refuse();
            await perform({ dossier, reason });
          },
          body: <PaymentRecap sections={[{ rows }]} />,
        },
      }}
    />
  );
}
