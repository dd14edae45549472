import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { OldStepFlow } from '../../../Components/StepFlow';
import { useOperation } from '../../../Components/useOperation';
import { cmsText, useCms } from '../../../Services/content';
import { goToCarteTab } from '../../../Services/homeTabs';
import { navigateBack } from '../../../Services/navigation';
import { PaymentRecap } from '../../Payments/PaymentRecap';
import { lastFour } from '../../ProductServices/CardDrawers/debitCardService';
import type { ProductPageProps } from '../../ProductServices/productPages';
import { DeliveryChoice, deliveryRows, useScrollToBranch } from '../CardDelivery/CardDelivery';
import { useCardDelivery } from '../CardDelivery/useCardDelivery';
import { useDebitCard } from '../debitCard';
import { debitCardReissue } from './cardIssuing';
import type { IssuingPage } from './issuingPages';
import { ReasonChoice } from './ReasonChoice';
import { texts } from './texts';
import { useCardIssuing, useTrackedStart } from './useCardIssuing';

const { debit, recap, confirmation, cancelDrawer } = texts;

/** Sends a new debit card in the place of one that is lost, stolen or broken. */
export function DebitCardIssuingScreen({ row, dossierNumber }: ProductPageProps<IssuingPage>) {
  const { page, content } = row;
  const card = useDebitCard(dossierNumber);
  const issuing = useCardIssuing(row, dossierNumber);
  const choice = useCardDelivery({
    log: 'CardIssuing',
    at: { page, step_number: 2, step_name: debit.delivery.title },
  });
  const scroll = useScrollToBranch(choice);
  useTrackedStart(row);
  const components = useCms(content);
  const { perform } = useOperation(debitCardReissue, {
    messageFor: issuing.messageFor,
    onDone: ({ input }) => issuing.conclude(input.card.maskedPan),
    onProblem: (problem) => issuing.report(problem, card?.maskedPan),
  });
  if (issuing.isDone) {
    return (
      <ConfirmationPage
        title={cmsText(components[4]?.title, confirmation.title)}
        text={cmsText(components[4]?.subtitle, confirmation.text)}
        button={{ text: debit.button, onPress: () => goToCarteTab(dossierNumber) }}
      />
    );
  }
  const { reason, setReason, recapReason, reachStep } = issuing;
  const { delivery } = choice;
  return (
    <OldStepFlow
      items={[
        {
          ...debit.reason,
          next: texts.reason.next,
          disableCTA: !reason,
          actionNext: () => reachStep(2),
          actionBack: () => goToCarteTab(dossierNumber),
        },
        { ...debit.delivery, ref: scroll, disableCTA: !delivery, actionNext: () => reachStep(3) },
        {
          title: cmsText(components[3]?.title, recap.title),
          back: debit.recapBack,
          next: recap.next,
          biometricsAuthentication: true,
          actionNext: async () => {
            if (!card || !delivery) return issuing.refuse();
            await perform({ account: dossierNumber, card, delivery });
          },
        },
      ]}
      context={{ cancelDrawer }}
      rightElement
      cancel={() => navigateBack()}
      trackingPath={page}
    >
      <ReasonChoice label={debit.reason.title} reason={reason} onChange={setReason} />
      <DeliveryChoice choice={choice} label={debit.delivery.title} drawerTitle={debit.drawer} />
      <PaymentRecap
        sections={[
          {
            rows: [
              [recap.card, `**** ${lastFour(card?.maskedPan)}`],
              [recap.reason, recapReason],
              ...deliveryRows(choice, recap),
            ],
          },
        ]}
      />
    </OldStepFlow>
  );
}
