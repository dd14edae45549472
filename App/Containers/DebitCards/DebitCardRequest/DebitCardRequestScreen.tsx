import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { OldStepFlow } from '../../../Components/StepFlow';
import { cmsText, useCms } from '../../../Services/content';
import { goToCarteTab } from '../../../Services/homeTabs';
import { navigateBack } from '../../../Services/navigation';
import { PaymentRecap } from '../../Payments/PaymentRecap';
import type { ProductPageProps } from '../../ProductServices/productPages';
import { DeliveryChoice, deliveryRows, useScrollToBranch } from '../CardDelivery/CardDelivery';
import { texts } from './texts';
import { debitCardRequestPage, useDebitCardRequest } from './useDebitCardRequest';

const { delivery, recap, confirmation, cancelDrawer } = texts;

/** Asks for a debit card for an account that has none. */
export function DebitCardRequestScreen({ row: { page }, dossierNumber }: ProductPageProps) {
  const { choice, isDone, reachRecap, confirm } = useDebitCardRequest(dossierNumber);
  const scroll = useScrollToBranch(choice);
  const components = useCms(debitCardRequestPage.content);
  const titleOf = (place: number, builtIn: string) => cmsText(components[place]?.title, builtIn);
  if (isDone) {
    return (
      <ConfirmationPage
        title={titleOf(3, confirmation.title)}
        text={cmsText(components[3]?.subtitle, confirmation.text)}
        button={{ text: confirmation.button, onPress: () => goToCarteTab(dossierNumber) }}
      />
    );
  }
  const title = titleOf(0, delivery.title);
  return (
    <OldStepFlow
      items={[
        {
          ...delivery,
          title,
          ref: scroll,
          disableCTA: !choice.delivery,
          actionNext: reachRecap,
          actionBack: () => navigateBack(),
        },
        {
          title: titleOf(2, recap.title),
          back: titleOf(0, recap.back),
          next: recap.next,
          biometricsAuthentication: true,
          actionNext: confirm,
        },
      ]}
      context={{ cancelDrawer }}
      rightElement
      cancel={() => navigateBack()}
      trackingPath={page}
    >
      <DeliveryChoice choice={choice} label={title} drawerTitle={titleOf(1, texts.drawer)} />
      <PaymentRecap sections={[{ rows: deliveryRows(choice, recap) }]} />
    </OldStepFlow>
  );
}
