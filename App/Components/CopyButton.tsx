import { copy } from '../Device/clipboard';
import { showMessage } from '../Services/feedback';
import { ZynIconButton } from './ZynIconButton';

export const CopyButton = ({ label, text }: { label: string; text: string }) => (
  <ZynIconButton
    name="icon-copy"
    label={label}
    onPress={() =>
      void copy(text).then(
        () => showMessage('success', 'Testo copiato'),
        () => showMessage('error', 'Non è stato possibile copiare il testo'),
      )
    }
  />
);
