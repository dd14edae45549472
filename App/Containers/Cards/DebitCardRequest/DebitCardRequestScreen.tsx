import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { ZynStepFlow } from '../../../Components/StepFlow';
import { goToCarteTab } from '../../../Services/homeTabs';
import { navigateBack } from '../../../Services/navigation';
import { PaymentRecap } from '../../Payments/PaymentRecap';
import type { ProductPageProps } from '../../ProductServices/productPages';
import { DeliveryChoice, deliveryRows, useScrollToBranch } from '../CardDelivery/CardDelivery';
import { useDebitCardRequest } from './useDebitCardRequest';

/** Lets the customer request a debit card for a current account without one. */
export function DebitCardRequestScreen({ row: { page }, dossierNumber }: ProductPageProps) {
  const { t, choice, isDone, reachRecap, confirm } = useDebitCardRequest(dossierNumber);
  const scroll = useScrollToBranch(choice);
  if (isDone) {
    const { title, text, atBranch, button } = t.confirmation;
    return (
      <ConfirmationPage
        title={title}
        text={choice.delivery === 'A' ? atBranch : text}
        button={{ text: button, onPress: () => goToCarteTab(dossierNumber) }}
      />
    );
  }
  return (
    <ZynStepFlow
      question={t.cancelDrawer}
      leave={() => navigateBack()}
      trackingPath={page}
      steps={{
        delivery: {
          ...t.delivery,
          ref: scroll,
          disabled: !choice.delivery,
          onNext: reachRecap,
          body: <DeliveryChoice choice={choice} label={t.delivery.title} drawerTitle={t.drawer} />,
        },
        recap: {
          ...t.recap,
          biometricsAuthentication: true,
          onNext: confirm,
          body: <PaymentRecap sections={[{ rows: deliveryRows(choice, t.recap) }]} />,
        },
      }}
    />
  );
}
