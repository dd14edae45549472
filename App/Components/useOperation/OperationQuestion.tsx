import { StyleSheet } from 'react-native';
import type { Given } from '../../Services/operations';
import { Space } from '../../Theme';
import { ZynDrawer } from '../ZynDrawer';
import { ZynOtpConfirmationDrawer } from '../ZynOtpConfirmationDrawer';
import { ZynPasswordConfirmationDrawer } from '../ZynPasswordConfirmationDrawer';
import { ZynText } from '../ZynText';

interface OperationQuestionProps {
  visible: boolean;
  /** `check`: the result of an earlier order is unknown, and the customer must say that they have checked it. */
  asksFor: 'check' | 'signature' | 'code';
  /** What the customer confirms with the password. */
  title?: string;
  isBusy: boolean;
  /** The same order is sent again after a lost answer, so the bank sends no new code. */
  isRepetition: boolean;
  sendsPassword: boolean;
  onChecked: () => void;
  onConfirm: (given: Given) => void;
  onClose: () => void;
}

export function OperationQuestion(props: OperationQuestionProps) {
  const { visible, asksFor, title, isBusy, isRepetition, sendsPassword, onChecked, onConfirm, onClose } = props;
  const confirmation = { visible, disabled: isBusy, onConfirm, onClose };
  switch (asksFor) {
    case 'signature':
      return <ZynPasswordConfirmationDrawer {...confirmation} title={title} sendsPassword={sendsPassword} />;
    case 'code':
      return <ZynOtpConfirmationDrawer {...confirmation} reusesCode={isRepetition} />;
    default:
      return (
        <ZynDrawer
          visible={visible}
          onClose={onClose}
          textDenyButton="Annulla"
          textConfirmButton="Ho controllato, continua"
          onPressConfirmBtn={onChecked}
          childrenStyle={styles.content}
        >
          <ZynText as="title">Hai controllato?</ZynText>
          <ZynText>
            Non sappiamo se la tua ultima operazione di questo tipo è andata a buon fine. Prima di farne un&apos;altra,
            controlla se è stata eseguita: può comparire anche dopo qualche minuto.
          </ZynText>
        </ZynDrawer>
      );
  }
}

export interface Place {
  text: string;
  open: () => void;
}

interface OutcomeQuestionProps {
  visible: boolean;
  lookAt: Place;
  onClose: () => void;
}

/** Shown when the result of an operation is unknown. Leads to the screen where the customer can check it. */
export const OutcomeQuestion = ({ visible, lookAt, onClose }: OutcomeQuestionProps) => (
  <ZynDrawer
    visible={visible}
    onClose={onClose}
    textDenyButton="Chiudi"
    textConfirmButton={lookAt.text}
    onPressConfirmBtn={() => {
      onClose();
      lookAt.open();
    }}
    childrenStyle={styles.content}
  >
    <ZynText as="title">Controlla prima di riprovare</ZynText>
    <ZynText>Non sappiamo se l&apos;operazione è andata a buon fine.</ZynText>
  </ZynDrawer>
);

const styles = StyleSheet.create({
  content: { gap: Space.medium, paddingHorizontal: Space.page, paddingTop: Space.large },
});
