import { navigateBackOnSpecificScreen } from '../../../Services/navigation';

/**
 * Goes back to the start page of taxes. Skips the detail page of the payment that was repeated or changed, which would
 * show its old state.
 */
export const leaveForm = () => navigateBackOnSpecificScreen('F23F24Index', undefined);

export const openList = () => navigateBackOnSpecificScreen('F23F24List', undefined);
