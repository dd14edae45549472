import { askSensor } from './sensor';
import { promptTexts } from './texts';

export { detectSensor } from './sensor';

/**
 * Ignores the title: iPhones show their own, and only add a short instruction from the app. The button always gets a
 * label, because Expo's default is the English "Cancel".
 */
export const authenticate = (_title?: string, cancelLabel = 'Annulla'): Promise<boolean> =>
  askSensor({ promptMessage: promptTexts.actionGuide, cancelLabel });
