import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { useBackNavigation } from '../../../Components/useBackNavigation';
import { texts } from './texts';

const { title, text, button } = texts.confirmation;

/** Shown after the customer has requested a mandate. The company still has to accept it. */
export function MandateRequested({ onLeave }: { onLeave: () => void }) {
  useBackNavigation(onLeave);
  return <ConfirmationPage isPending title={title} text={text} button={{ text: button, onPress: onLeave }} />;
}
