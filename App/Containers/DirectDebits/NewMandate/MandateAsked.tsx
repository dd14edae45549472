import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { useBackNavigation } from '../../../Components/useBackNavigation';
import { texts } from './texts';

const { title, text, button } = texts.confirmation;

/** Shown after the request, which the company still has to accept. */
export function MandateAsked({ onLeave }: { onLeave: () => void }) {
  useBackNavigation(() => {
    onLeave();
    return true;
  });
  return <ConfirmationPage isPending title={title} text={text} button={{ text: button, onPress: onLeave }} />;
}
