import { askSensor } from './sensor';
import { promptTexts } from './texts';

export { detectSensor } from './sensor';

/** Asks for finger or face. `false` is everything but a customer who was recognised. */
export const authenticate = (title?: string, cancelLabel = promptTexts.cancelLabel): Promise<boolean> =>
  askSensor({ promptMessage: title || promptTexts.title, cancelLabel });
