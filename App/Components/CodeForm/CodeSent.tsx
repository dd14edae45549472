import { StyleSheet } from 'react-native';
import { Space } from '../../Theme';
import { ZynText } from '../ZynText';

interface CodeSentProps {
  phoneNumber?: string | null;
  /** Whether this page can send another code. If not, the text tells the customer to go back for one. */
  canResend?: boolean;
}

export function CodeSent({ phoneNumber, canResend = false }: CodeSentProps) {
  // The last four digits: enough for the customer to recognise the number, without showing it to others.
  const lastDigits = phoneNumber?.replace(/\D/g, '').slice(-4);
  const destination = lastDigits ? `al numero che finisce con ${lastDigits}` : 'sul cellulare';
  const text = `Ti abbiamo mandato un SMS con il codice ${destination}.`;
  return (
    <ZynText style={styles.text}>
      {canResend ? text : `${text} Se non arriva torna indietro: te ne mandiamo un altro.`}
    </ZynText>
  );
}

const styles = StyleSheet.create({ text: { marginBottom: Space.large } });
