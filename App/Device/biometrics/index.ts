import { askSensor } from './sensor';
import { promptTexts } from './texts';

export { detectSensor } from './sensor';

/**
 * Asks for the customer's finger or face. Resolves with false if the customer cancels or isn't recognised, or if the
 * prompt fails.
 */
export const authenticate = (title?: string, cancelLabel = promptTexts.cancelLabel): Promise<boolean> =>
  askSensor({ promptMessage: title || promptTexts.title, cancelLabel });
