import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ZynButton } from '../../Components/ZynButton';
import { ZynOtpConfirmationDrawer } from '../../Components/ZynOtpConfirmationDrawer';
import { ZynPasswordConfirmationDrawer } from '../../Components/ZynPasswordConfirmationDrawer';

const drawers = { Password: ZynPasswordConfirmationDrawer, OTP: ZynOtpConfirmationDrawer };

function DrawerExample({ name }: { name: keyof typeof drawers }) {
  const [visible, setVisible] = useState(false);
  const [busy, setBusy] = useState(false);
  const Drawer = drawers[name];
  const confirm = () => {
    setBusy(true);
    setTimeout(() => {
      setBusy(false);
      setVisible(false);
    }, 2000);
  };
  return (
    <>
      <ZynButton buttonType="secondary" text={name} onPress={() => setVisible(true)} />
      <Drawer visible={visible} disabled={busy} onConfirm={confirm} onClose={() => setVisible(false)} />
    </>
  );
}

export const ConfirmationPage = () => (
  <View style={styles.all}>
    <DrawerExample name="Password" />
    <DrawerExample name="OTP" />
  </View>
);

const styles = StyleSheet.create({ all: { gap: 12 } });
