import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { onNetworkChange } from '../../Device/network';
import { Space } from '../../Theme';
import { ZynDrawer } from '../ZynDrawer';
import { ZynText } from '../ZynText';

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
      <ZynText as="title">Ci sono problemi di rete!</ZynText>
      <ZynText style={styles.message}>
        {'Sembra che il tuo dispositivo non sia connesso alla rete cellulare o Wi-Fi.\n' +
          "Controlla la tua connessione per continuare a utilizzare l'app"}
      </ZynText>
    </ZynDrawer>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: Space.page, paddingTop: Space.medium },
  message: { marginVertical: Space.large },
});
