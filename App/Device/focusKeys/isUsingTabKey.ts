import { sharedValue } from '../../Utils/sharedValue';

/** True while the customer moves through the page with the Tab key instead of a finger or mouse. False on phones. */
export const isUsingTabKey = sharedValue(false);
