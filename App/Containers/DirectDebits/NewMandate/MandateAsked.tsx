import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { useBackNavigation } from '../../../Components/useBackNavigation';
import { texts } from './texts';

const { title, text, button } = texts.confirmation;

/** The request is with the bank; the company has to answer it. */
export function MandateAsked({ onLeave }: { onLeave: () => void }) {
  useBackNavigation(() => {
    onLeave();
    return true;
  });
  return <ConfirmationPage isPending title={title} text={text} button={{ text: button, onPress: onLeave }} />;
}
