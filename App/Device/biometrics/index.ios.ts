import { askSensor } from './sensor';
import { promptTexts } from './texts';

export { detectSensor } from './sensor';

/** Ignores the title and the button's label: iPhones show their own, and only add a short instruction from the app. */
export const authenticate = (_title?: string, _cancelLabel?: string): Promise<boolean> =>
  askSensor({ promptMessage: promptTexts.actionGuide });
