import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { useCms } from '../../../Services/content';
import { goToCarteTab } from '../../../Services/homeTabs';
import { navigateBackOnSpecificScreen } from '../../../Services/navigation';
import type { ScreenProps } from '../../../Services/navigation';
import { texts } from './texts';

export interface PinRequestConfirmationParams {
  numeroPratica: string;
  credit: boolean;
}

export function PinRequestConfirmationScreen({ route }: ScreenProps<'PinRequestConfirmation'>) {
  const { numeroPratica, credit } = route.params;
  const [, end] = useCms(credit ? 'CreditCardPinRequestComponent' : 'DebitCardPinRequestComponent', { fetch: false });
  const settings = credit ? 'CreditCardServicesSettings' : 'DebitCardServicesSettings';
  return (
    <ConfirmationPage
      title={end?.title || texts.pinRequested.title}
      text={end?.subtitle || texts.pinRequested.text}
      secondaryButton={{
        text: texts.pinRequested.toSettings,
        onPress: () => navigateBackOnSpecificScreen(settings, { numeroPratica }),
      }}
      button={{ text: texts.pinRequested.toCards, onPress: () => goToCarteTab(numeroPratica) }}
    />
  );
}
