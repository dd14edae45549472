import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { TextLink } from '../../../Components/TextLink';
import { goToMenuTab } from '../../../Services/homeTabs';
import { navigate, navigateBackOnSpecificScreen } from '../../../Services/navigation';
import { texts } from './texts';

const { link, button1, button2 } = texts.confirmation;

interface PolicyChangedProps {
  title: string;
  text: string;
  dossierNumber: string;
}

/** The policy is another one now: where to go from here. */
export const PolicyChanged = ({ title, text, dossierNumber }: PolicyChangedProps) => (
  <ConfirmationPage
    title={title}
    text={text}
    secondaryButton={{ text: button1, onPress: () => goToMenuTab('INSURANCES', { dossierNumber }) }}
    button={{ text: button2, onPress: () => navigate('ModifyOndeva', { numeroPratica: dossierNumber }) }}
  >
    <TextLink
      text={link}
      onPress={() => navigateBackOnSpecificScreen('OndevaDocuments', { dossierNumber }, { backDepth: 2 })}
    />
  </ConfirmationPage>
);
