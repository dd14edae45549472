import { copy } from '../Device/clipboard';
import { showMessage } from './feedback';

/** Copies a text and tells the customer whether that worked. Never rejects. */
export const copyText = (text: string): Promise<void> =>
  copy(text).then(
    () => showMessage('success', 'Testo copiato'),
    () => showMessage('error', 'Non è stato possibile copiare il testo'),
  );
