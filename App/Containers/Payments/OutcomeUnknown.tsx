import { ConfirmationPage } from '../../Components/ConfirmationPage';
import { TextLink } from '../../Components/TextLink';
import { ZynIcon } from '../../Components/ZynIcon';
import { Palette } from '../../Theme';

interface OutcomeUnknownProps {
  title: string;
  text: string;
  /** The text of the link to the payments, where the customer can check. */
  link: string;
  button?: string;
  onLeave: () => void;
}

/** Replaces a flow whose payment may have been made, so that the customer can't send it twice. */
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
