import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { leavePage } from '../../../Components/InfoPage';
import { exportTexts } from './texts';

export const UserProfileDataSuccessExtractScreen = () => (
  <ConfirmationPage
    title={exportTexts.done}
    text={exportTexts.doneText}
    button={{ text: exportTexts.leave, onPress: leavePage }}
  />
);
