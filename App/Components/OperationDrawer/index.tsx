import type { ReactNode } from 'react';
import type { Operation } from '../../Services/operations';
import { useTrackingSelectedDossierNumber } from '../../Services/tracking';
import type { PageName } from '../../Services/tracking';
import { ConfirmationSheet } from '../ConfirmationSheet';
import { useOperation } from '../useOperation';
import type { Problem } from '../useOperation';
import { ZynDrawer } from '../ZynDrawer';
import { ZynText } from '../ZynText';

interface OperationDrawerProps<Input, Prepared, Done> {
  visible: boolean;
  /** Called when the drawer must close. After an operation, this comes before `onDone` or `onProblem`. */
  onClose: () => void;
  operation: Operation<Input, Prepared, Done>;
  /** The operation's input. The button is disabled while it is undefined. */
  input?: Input;
  title: string;
  text: string;
  /** The button's text. By default it names the phone's way of confirming: password, fingerprint or face. */
  button?: string;
  onDone: (input: Input) => void;
  messageFor?: (problem: Problem<Done>) => string | undefined;
  onProblem?: (problem: Problem<Done> & { message: string }) => void;
  dossierNumber?: string;
  trackingPath?: PageName;
}

export function OperationDrawer<Input, Prepared, Done>(props: OperationDrawerProps<Input, Prepared, Done>) {
  const { visible, onClose, operation, input, title, onDone, messageFor, onProblem } = props;
  const { perform, isBusy } = useOperation(operation, {
    onDone: ({ input: done }) => {
      onClose();
      onDone(done);
    },
    messageFor,
    onProblem: (problem) => {
      // `unprepared`: the order couldn't be prepared, so nothing was executed. Keep the drawer open for a retry.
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

/**
 * A separate component, which is mounted only while the drawer is open: during that time analytics reports are about
 * this product.
 */
function Explanation({ dossierNumber, children }: { dossierNumber?: string; children: ReactNode }) {
  useTrackingSelectedDossierNumber(dossierNumber);
  return <ZynText>{children}</ZynText>;
}
