import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { MessageDrawer } from '../../../Components/MessageDrawer';
import { TextLink } from '../../../Components/TextLink';
import type { CmsComponent } from '../../../Models/content';
import { cmsText } from '../../../Services/content';
import { leaveForm, openList } from './leaveForm';

interface TaxOrderedProps {
  content?: CmsComponent;
  words: { title: string; text: string };
}

/** The bank has taken the form: it is paid on its day. */
export const TaxOrdered = ({ content, words }: TaxOrderedProps) => (
  <ConfirmationPage
    title={cmsText(content?.title, words.title)}
    text={cmsText(content?.subtitle, words.text)}
    button={{ text: 'Ok, capito', onPress: leaveForm }}
  >
    <TextLink text="Lista F23 e F24" onPress={openList} />
  </ConfirmationPage>
);

interface SuspendDrawerProps {
  suspension: { isAsking: boolean; close: () => void; suspend: () => void };
  content?: CmsComponent;
}

/** Asks whether the form is to be put aside. */
export const SuspendDrawer = ({ suspension, content }: SuspendDrawerProps) => (
  <MessageDrawer
    visible={suspension.isAsking}
    onClose={suspension.close}
    onConfirm={suspension.suspend}
    title={content?.title || 'Sospendi il pagamento'}
    texts={[
      content?.subtitle ||
        'Conferma la sospensione del pagamento. Potrai riprenderlo in ogni momento dalla lista dei pagamenti',
    ]}
    button="Conferma sospensione"
    hasCancel
  />
);
