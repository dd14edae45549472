/*
 * Offers three buttons that open the confirmation questions of an operation with simulated
 * progress. A press marks the question as asked, `useQuestion` hands its drawing to the host, and
 * confirming shows the busy state for two seconds before closing.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useQuestion } from '../../Components/CoverHost';
import { OperationQuestion } from '../../Components/useOperation/OperationQuestion';
import { ZynButton } from '../../Components/ZynButton';
import { Space } from '../../Theme';

/**
 * The names double as button texts and as question names for the host; `as const` keeps the values
 * literal for `asksFor`.
 */
const questions = { Password: 'signature', OTP: 'code', 'Esito sconosciuto': 'check' } as const;

/** Shows a question of `useOperation` without running an operation. */
function QuestionExample({ name }: { name: keyof typeof questions }) {
  const [isAsked, setIsAsked] = useState(false);
  const [isBusy, setIsBusy] = useState(false);
  const close = () => setIsAsked(false);
  const confirm = () => {
    setIsBusy(true);
    // Stands in for the wait of a real operation, so the busy state can be seen.
    setTimeout(() => {
      setIsBusy(false);
      close();
    }, 2000);
  };
  // Runs on every render, as hooks must; an undefined name means nothing is asked.
  useQuestion(isAsked ? name : undefined, (visible) => (
    <OperationQuestion
      visible={visible}
      asksFor={questions[name]}
      isBusy={isBusy}
      isRepetition={false}
      sendsPassword={false}
      onChecked={close}
      onConfirm={confirm}
      onClose={close}
    />
  ));
  return <ZynButton buttonType="secondary" text={name} onPress={() => setIsAsked(true)} />;
}

export const ConfirmationPage = () => (
  <View style={styles.all}>
    <QuestionExample name="Password" />
    <QuestionExample name="OTP" />
    <QuestionExample name="Esito sconosciuto" />
  </View>
);

const styles = StyleSheet.create({ all: { gap: Space.medium } });
