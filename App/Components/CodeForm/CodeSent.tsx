import { StyleSheet } from 'react-native';
import { Space } from '../../Theme';
import { ZynText } from '../ZynText';

interface CodeSentProps {
  phoneNumber?: string | null;
  /** The page itself offers to send another one. */
  canResend?: boolean;
}

/** Says where the code has gone, and how to get another one. */
export function CodeSent({ phoneNumber, canResend = false }: CodeSentProps) {
  // Enough for its owner to know it, and for nobody else.
  const end = phoneNumber?.replace(/\D/g, '').slice(-4);
  const place = end ? `al numero che finisce con ${end}` : 'sul cellulare';
  const text = `Ti abbiamo mandato un SMS con il codice ${place}.`;
  return (
    <ZynText style={styles.text}>
      {canResend ? text : `${text} Se non arriva torna indietro: te ne mandiamo un altro.`}
    </ZynText>
  );
}

const styles = StyleSheet.create({ text: { marginBottom: Space.large } });
