import { askSensor } from './sensor';
import { promptTexts } from './texts';

export { detectSensor } from './sensor';

/** Asks for the customer's finger or face. Resolves with false if the phone doesn't recognise them or the prompt fails. */
export const authenticate = (title?: string, cancelLabel = promptTexts.cancelLabel): Promise<boolean> =>
  askSensor({ promptMessage: title || promptTexts.title, cancelLabel });
