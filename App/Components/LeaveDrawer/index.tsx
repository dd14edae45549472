import type { PageName } from '../../Services/tracking';
import { MessageDrawer } from '../MessageDrawer';

export interface LeaveQuestion {
  title: string;
  text: string;
  /** The question's name for analytics, which stays the same when the title is corrected. Default: `title`. */
  tracked?: string;
}

interface LeaveDrawerProps {
  question: LeaveQuestion;
  visible: boolean;
  onStay: () => void;
  onLeave: () => void;
  trackingPath?: PageName;
}

/** Shown after "Annulla": asks whether the customer wants to leave and lose what they have entered. */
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
    trackingStepName={question.tracked ?? question.title}
    pageNameSuffix="annulla"
  />
);
