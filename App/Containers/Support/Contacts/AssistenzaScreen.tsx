import { useEffect } from 'react';
import { Linking, StyleSheet, View } from 'react-native';
import { InfoPage } from '../../../Components/InfoPage';
import { ZynCard } from '../../../Components/ZynCard';
import { trackState } from '../../../Services/tracking';
import { Space } from '../../../Theme';
import { settings } from '../../../Utils/settings';

const call = (number: string) => () => void Linking.openURL(`tel:${number.replaceAll(' ', '')}`).catch(() => {});
const write = () => void Linking.openURL(`mailto:${settings.supportEmail}`).catch(() => {});

/** The bank's phone numbers and e-mail address. Customers can open this page without logging in. */
export function AssistenzaScreen() {
  useEffect(() => trackState('homebanking.assistenza'), []);
  const { customerServiceNumber, customerServiceRivedoNumber, supportEmail } = settings;
  return (
    <InfoPage
      drawing="help"
      title="Assistenza"
      text="Hai una domanda o qualcosa non funziona? Chiamaci o scrivici: siamo qui per aiutarti."
      button={{ text: 'Chiama il Servizio Clienti', onPress: call(customerServiceNumber) }}
    >
      <View style={styles.contacts}>
        <ZynCard title="Da telefono fisso" subTitle1={customerServiceNumber} onPress={call(customerServiceNumber)} />
        <ZynCard
          title="Dal cellulare"
          subTitle1={customerServiceRivedoNumber}
          onPress={call(customerServiceRivedoNumber)}
        />
        <ZynCard title="E-mail" subTitle1={supportEmail} onPress={write} />
      </View>
    </InfoPage>
  );
}

const styles = StyleSheet.create({ contacts: { alignSelf: 'stretch', gap: Space.medium } });
