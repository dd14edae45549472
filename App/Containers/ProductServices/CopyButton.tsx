import { ZynIconButton } from '../../Components/ZynIconButton';
import { copy } from '../../Device/clipboard';
import { actions, store } from '../../Store';

const say = (type: 'success' | 'error', mainMessage: string) =>
  store.dispatch(actions.setFeedback({ type, mainMessage }));

/** Puts a text on the phone's clipboard, and says so: nothing else would. */
export const CopyButton = ({ label, text }: { label: string; text: string }) => (
  <ZynIconButton
    name="icon-copy"
    label={label}
    onPress={() =>
      void copy(text).then(
        () => say('success', 'Testo copiato'),
        () => say('error', 'Non è stato possibile copiare il testo'),
      )
    }
  />
);
