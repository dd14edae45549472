import { sharedValue } from '../../Utils/sharedValue';

/** True while the customer moves around with the Tab key, and not with a finger or a mouse. Always false on phones. */
export const isUsingTabKey = sharedValue(false);
