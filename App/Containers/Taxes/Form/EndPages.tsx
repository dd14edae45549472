import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { MessageDrawer } from '../../../Components/MessageDrawer';
import { TextLink } from '../../../Components/TextLink';
import { leaveForm, openList } from './leaveForm';

export const TaxOrdered = ({ title, text }: { title: string; text: string }) => (
  <ConfirmationPage title={title} text={text} button={{ text: 'Ok, capito', onPress: leaveForm }}>
    <TextLink text="Lista F23 e F24" onPress={openList} />
  </ConfirmationPage>
);

interface SuspendDrawerProps {
  suspension: { isAsking: boolean; close: () => void; suspend: () => void };
  words: { title: string; text: string; button: string };
}

/** Asks before the form is saved as a draft. */
export const SuspendDrawer = ({ suspension, words }: SuspendDrawerProps) => (
  <MessageDrawer
    visible={suspension.isAsking}
    onClose={suspension.close}
    onConfirm={suspension.suspend}
    title={words.title}
    texts={[words.text]}
    button={words.button}
    hasCancel
  />
);
