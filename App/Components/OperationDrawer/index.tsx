import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import type { Operation } from '../../Services/operations';
import { useTrackingSelectedDossierNumber } from '../../Services/tracking';
import type { PageName } from '../../Services/tracking';
import { font, Palette } from '../../Theme';
import { ConfirmationSheet } from '../ConfirmationSheet';
import { useOperation } from '../useOperation';
import type { Problem } from '../useOperation';
import { ZynDrawer } from '../ZynDrawer';

interface OperationDrawerProps<Input, Prepared, Done> {
  visible: boolean;
  /** Comes once, before the outcome. */
  onClose: () => void;
  operation: Operation<Input, Prepared, Done>;
  /** What the operation works with; without it there is nothing to confirm. */
  input?: Input;
  title: string;
  text: string;
  /** Without it the button says how this phone confirms. */
  button?: string;
  onDone: (input: Input) => void;
  messageFor?: (problem: Problem<Done>) => string | undefined;
  onProblem?: (problem: Problem<Done> & { message: string }) => void;
  dossierNumber?: string;
  trackingPath?: PageName;
}

/** Says what a card service does, and does it when the customer confirms. */
export function OperationDrawer<Input, Prepared, Done>(props: OperationDrawerProps<Input, Prepared, Done>) {
  const { visible, onClose, operation, input, title, onDone, messageFor, onProblem } = props;
  const { perform, isBusy } = useOperation(operation, {
    onDone: ({ input: done }) => {
      onClose();
      onDone(done);
    },
    messageFor,
    onProblem: (problem) => {
      // Until they have been asked, the customer may press again.
      if (problem.kind !== 'unprepared') onClose();
      onProblem?.(problem);
    },
    onCancel: onClose,
  });
  return (
    <ZynDrawer
      visible={visible}
      onClose={isBusy ? undefined : onClose}
      trackingPath={props.trackingPath}
      trackingStepName={title}
      pageNameSuffix="annulla"
    >
      <ConfirmationSheet
        title={title}
        buttonText={props.button}
        biometricsAuthentication={!props.button}
        ready={input !== undefined}
        busy={isBusy}
        onConfirm={() => input !== undefined && void perform(input)}
        onClose={onClose}
      >
        <Explanation dossierNumber={props.dossierNumber}>{props.text}</Explanation>
      </ConfirmationSheet>
    </ZynDrawer>
  );
}

/** It stands only while the drawer does: so long the analytics are about this card. */
function Explanation({ dossierNumber, children }: { dossierNumber?: string; children: ReactNode }) {
  useTrackingSelectedDossierNumber(dossierNumber);
  return <Text style={styles.text}>{children}</Text>;
}

const styles = StyleSheet.create({ text: { ...font('Regular', 14, 24), color: Palette.text.main } });
