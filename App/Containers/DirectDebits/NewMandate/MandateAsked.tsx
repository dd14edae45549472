import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { useBackNavigation } from '../../../Components/useBackNavigation';
import { ZynIcon } from '../../../Components/ZynIcon';
import { Palette } from '../../../Theme';
import { texts } from './texts';

const { title, text, button } = texts.confirmation;

/** The request is with the bank; the company has to answer it. */
export function MandateAsked({ onLeave }: { onLeave: () => void }) {
  useBackNavigation(() => {
    onLeave();
    return true;
  });
  return (
    <ConfirmationPage
      picture={<ZynIcon name="icon-state-wait" color={Palette.state.waiting} fontSize={110} />}
      title={title}
      text={text}
      button={{ text: button, onPress: onLeave }}
    />
  );
}
