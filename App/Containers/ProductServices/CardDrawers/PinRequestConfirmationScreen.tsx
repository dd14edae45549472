import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { useCms } from '../../../Services/content';
import { goToCarteTab } from '../../../Services/homeTabs';
import { navigateBackOnSpecificScreen } from '../../../Services/navigation';
import type { ScreenProps } from '../../../Services/navigation';
import { creditCardTexts } from '../../../Store/texts/creditCard';
import { debitCardTexts } from '../../../Store/texts/debitCard';

export interface PinRequestConfirmationParams {
  numeroPratica: string;
  credit: boolean;
}

export function PinRequestConfirmationScreen({ route }: ScreenProps<'PinRequestConfirmation'>) {
  const { numeroPratica, credit } = route.params;
  const texts = (credit ? creditCardTexts : debitCardTexts).cardPinRequest;
  const [, end] = useCms(credit ? 'CreditCardPinRequestComponent' : 'DebitCardPinRequestComponent', { fetch: false });
  const settings = credit ? 'CreditCardServicesSettings' : 'DebitCardServicesSettings';
  return (
    <ConfirmationPage
      title={end?.title || texts.title}
      text={end?.subtitle || texts.text}
      secondaryButton={{
        text: texts.button1,
        onPress: () => navigateBackOnSpecificScreen(settings, { numeroPratica }),
      }}
      button={{ text: texts.button2, onPress: () => goToCarteTab(numeroPratica) }}
    />
  );
}
