import { navigateBackOnSpecificScreen } from '../../../Services/navigation';

/** To where taxes begin, past the payment that the form was opened from: it may be another one by now. */
export const leaveForm = () => navigateBackOnSpecificScreen('F23F24Index', undefined);

export const openList = () => navigateBackOnSpecificScreen('F23F24List', undefined);
