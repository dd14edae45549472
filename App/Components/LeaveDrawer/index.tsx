import type { PageName } from '../../Services/tracking';
import { MessageDrawer } from '../MessageDrawer';

export interface LeaveQuestion {
  title: string;
  text: string;
}

interface LeaveDrawerProps {
  question: LeaveQuestion;
  visible: boolean;
  onStay: () => void;
  onLeave: () => void;
  trackingPath?: PageName;
}

/** Asked after "Annulla": leaving loses what the customer has entered. */
export const LeaveDrawer = ({ question, visible, onStay, onLeave, trackingPath }: LeaveDrawerProps) => (
  <MessageDrawer
    visible={visible}
    title={question.title}
    texts={[question.text]}
    button="Sì, voglio abbandonare"
    textDenyButton="No, continuo"
    onClose={onStay}
    onConfirm={() => {
      onStay();
      onLeave();
    }}
    trackingPath={trackingPath}
    pageNameSuffix="annulla"
  />
);
