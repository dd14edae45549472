import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLoader } from '../../Services/loader';
import { Space } from '../../Theme';
import { DrawerHeading } from '../DrawerHeading';
import { ZynButton } from '../ZynButton';

interface ConfirmationSheetProps {
  title: string;
  children: ReactNode;
  buttonText?: string;
  /** The button names the phone's way of confirming: password, fingerprint or face. `buttonText` is then ignored. */
  biometricsAuthentication?: boolean;
  /** False disables the button, for example until the customer has typed the password. */
  ready: boolean;
  busy?: boolean;
  onConfirm: () => void;
  onClose?: () => void;
}

export function ConfirmationSheet(props: ConfirmationSheetProps) {
  const { title, children, ready, busy = false, onConfirm, onClose } = props;
  useLoader(busy, 'inDrawer');
  return (
    <View style={styles.sheet}>
      <DrawerHeading title={title} disabled={busy} onPress={onClose} />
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
  sheet: { paddingHorizontal: Space.page, paddingBottom: Space.huge, gap: Space.large },
});
