import { askSensor } from './sensor';
import { promptTexts } from './texts';

export { detectSensor } from './sensor';

/** The system words its own prompt and only shows what to do. */
export const authenticate = (_title?: string, _cancelLabel?: string): Promise<boolean> =>
  askSensor({ promptMessage: promptTexts.actionGuide });
