import { ConfirmationPage } from '../../Components/ConfirmationPage';
import { TextLink } from '../../Components/TextLink';
import { ZynIcon } from '../../Components/ZynIcon';
import { Palette } from '../../Theme';

interface OutcomeUnknownProps {
  title: string;
  text: string;
  /** Where the customer sees whether the payment is there. */
  link: string;
  button?: string;
  onLeave: () => void;
}

/** In the place of a flow whose payment may have been made: nothing here makes it again. */
export const OutcomeUnknown = ({ title, text, link, button = 'Ok, ho capito', onLeave }: OutcomeUnknownProps) => (
  <ConfirmationPage
    picture={<ZynIcon name="icon-state-warning-outline" fontSize={160} color={Palette.state.waiting} />}
    title={title}
    text={text}
    button={{ text: button, onPress: onLeave }}
  >
    <TextLink text={link} onPress={onLeave} />
  </ConfirmationPage>
);
