import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { TextLink } from '../../../Components/TextLink';
import { goToMenuTab } from '../../../Services/homeTabs';
import { navigate, navigateBackOnSpecificScreen } from '../../../Services/navigation';
import { texts } from './texts';

const { link, finish, goOn } = texts.confirmation;

interface PolicyChangedProps {
  title: string;
  text: string;
  dossierNumber: string;
}

export const PolicyChanged = ({ title, text, dossierNumber }: PolicyChangedProps) => (
  <ConfirmationPage
    title={title}
    text={text}
    secondaryButton={{ text: finish, onPress: () => goToMenuTab('INSURANCES', { dossierNumber }) }}
    button={{ text: goOn, onPress: () => navigate('ModifyOndeva', { numeroPratica: dossierNumber }) }}
  >
    <TextLink
      text={link}
      onPress={() => navigateBackOnSpecificScreen('OndevaDocuments', { dossierNumber }, { backDepth: 2 })}
    />
  </ConfirmationPage>
);
