import { useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { onNetworkChange } from '../../Device/network';
import { font, Palette } from '../../Theme';
import { ZynDrawer } from '../ZynDrawer';

export function ZynNetworkStatusDrawer() {
  const [visible, setVisible] = useState(false);
  useEffect(() => onNetworkChange((connected) => setVisible(!connected)), []);

  return (
    <ZynDrawer
      visible={visible}
      textConfirmButton="Ho capito"
      onClose={() => setVisible(false)}
      childrenStyle={styles.content}
    >
      <Text role="heading" style={styles.title}>
        Ci sono problemi di rete!
      </Text>
      <Text style={styles.message}>
        {'Sembra che il tuo dispositivo non sia connesso alla rete cellulare o Wi-Fi.\n' +
          "Controlla la tua connessione per continuare a utilizzare l'app"}
      </Text>
    </ZynDrawer>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 20, paddingTop: 12 },
  title: { ...font('Bold', 21, 32), color: Palette.text.main },
  message: { ...font('Regular', 14, 24), marginVertical: 16, color: Palette.text.main },
});
