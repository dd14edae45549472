import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { font, Palette } from '../../Theme';
import { ZynButton } from '../ZynButton';

interface ConfirmationSheetProps {
  title: string;
  children: ReactNode;
  buttonText?: string;
  /** The button says how this phone confirms an operation. */
  biometricsAuthentication?: boolean;
  /** There is something to confirm with. */
  ready: boolean;
  busy?: boolean;
  onConfirm: () => void;
  onClose?: () => void;
}

/** What a drawer holds that asks for a proof of who confirms. */
export function ConfirmationSheet(props: ConfirmationSheetProps) {
  const { title, children, ready, busy, onConfirm, onClose } = props;
  return (
    <View style={styles.sheet}>
      <View style={styles.header}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <Pressable role="button" disabled={busy} onPress={onClose} style={styles.cancel}>
          <Text style={styles.cancelText}>Annulla</Text>
        </Pressable>
      </View>
      {children}
      <ZynButton
        buttonType="primary"
        text={props.buttonText}
        biometricsAuthentication={props.biometricsAuthentication}
        disabled={!ready}
        isLoading={busy}
        onPress={onConfirm}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingHorizontal: 20, paddingBottom: 24, gap: 16 },
  header: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between', gap: 12 },
  title: { ...font('Bold', 21, 32), flexShrink: 1, paddingTop: 6, color: Palette.text.main },
  cancel: { minHeight: 44, justifyContent: 'center' },
  cancelText: { ...font('Bold', 14, 20), textDecorationLine: 'underline', color: Palette.link.color },
});
