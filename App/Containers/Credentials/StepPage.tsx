import { useState } from 'react';
import type { ReactNode } from 'react';
import { MessageDrawer } from '../../Components/MessageDrawer';
import { useNoSweepingBack } from '../../Components/StepFlow/useStepFlow';
import { TextLink } from '../../Components/TextLink';
import { useBackNavigation } from '../../Components/useBackNavigation';
import { ZynHeader } from '../../Components/ZynHeader';
import { ZynSafeAreaColored } from '../../Components/ZynSafeAreaColored';
import { trackState } from '../../Services/tracking';
import type { PageName } from '../../Services/tracking';

interface StepPageProps {
  title: string;
  /** Where back leads. */
  backText: string;
  onBack: () => void;
  /** How far the customer has come, in steps, and how many there are. */
  progress?: [done: number, steps: number];
  /** Asks whether the customer wants to give up what they have begun. */
  quit: { title: string; text: string; button: string };
  onQuit: () => void;
  tracking: { page: PageName; step: number };
  children: ReactNode;
}

/** One step on the way to a user name or a password. */
export function StepPage({ title, backText, onBack, progress, quit, onQuit, tracking, children }: StepPageProps) {
  const [isLeaving, setIsLeaving] = useState(false);
  useNoSweepingBack();
  useBackNavigation(() => {
    onBack();
    return true;
  });
  const askToLeave = () => {
    setIsLeaving(true);
    trackState(tracking.page, {
      overrideConfig: { step_name: title, isVirtual: true, step_number: tracking.step },
      pageNameSuffix: 'annulla',
    });
  };
  return (
    <ZynSafeAreaColored>
      <ZynHeader
        bigTitle={title}
        backButtonText={backText}
        onPressBackButton={onBack}
        progressBar={progress !== undefined}
        progressBarProgress={progress?.[0]}
        progressBarSteps={progress?.[1]}
        rightElement1={<TextLink light text="Annulla" onPress={askToLeave} />}
      />
      {children}
      <MessageDrawer
        visible={isLeaving}
        title={quit.title}
        texts={[quit.text]}
        button={quit.button}
        onClose={() => setIsLeaving(false)}
        onConfirm={onQuit}
        trackingPath={tracking.page}
        pageNameSuffix="annulla"
      />
    </ZynSafeAreaColored>
  );
}
