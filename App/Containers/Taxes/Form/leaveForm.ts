import { navigateBackOnSpecificScreen } from '../../../Services/navigation';

/** Skips the payment's detail page that the form may have been opened from: it would show the old state. */
export const leaveForm = () => navigateBackOnSpecificScreen('F23F24Index', undefined);

export const openList = () => navigateBackOnSpecificScreen('F23F24List', undefined);
