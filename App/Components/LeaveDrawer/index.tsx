import type { PageName } from '../../Services/tracking';
import { MessageDrawer } from '../MessageDrawer';

export interface LeaveQuestion {
  title: string;
  text: string;
  /** What analytics are told in place of the title: they keep a name even after its spelling is corrected. */
  tracked?: string;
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
    trackingStepName={question.tracked ?? question.title}
    pageNameSuffix="annulla"
  />
);
