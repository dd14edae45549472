import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Space } from '../../Theme';
import { DrawerHeading } from '../DrawerHeading';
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
