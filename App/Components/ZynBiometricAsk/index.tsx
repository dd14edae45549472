import { StyleSheet, View } from 'react-native';
import { Drawing } from '../../Assets/drawings';
import { platform } from '../../Device/platform';
import { Space } from '../../Theme';
import { ZynButton } from '../ZynButton';
import { ZynContainer } from '../ZynContainer';
import { ZynText } from '../ZynText';

interface ZynBiometricAskProps {
  text?: string;
  btn1Text?: string;
  btn2Text?: string;
}

/** A static picture of the offer to log in with face or fingerprint. Its buttons do nothing. */
export function ZynBiometricAsk({ text, btn1Text, btn2Text }: ZynBiometricAskProps) {
  return (
    <View style={styles.all}>
      <ZynContainer style={styles.page}>
        <View style={styles.part}>
          <Drawing name={platform === 'ios' ? 'face' : 'fingerprint'} width={220} />
        </View>
        {!!text && (
          <View style={styles.part}>
            <ZynText style={styles.text}>{text}</ZynText>
          </View>
        )}
        {!!(btn1Text || btn2Text) && (
          <View style={styles.buttons}>
            <ZynButton buttonType="secondary" text={btn1Text} />
            <ZynButton buttonType="primary" text={btn2Text} />
          </View>
        )}
      </ZynContainer>
    </View>
  );
}

const styles = StyleSheet.create({
  all: { flex: 1 },
  page: { flex: 1 },
  part: { flexGrow: 2, justifyContent: 'center' },
  text: { margin: 30, textAlign: 'center' },
  buttons: { gap: Space.medium, padding: Space.page },
});
