import { StyleSheet } from 'react-native';
import type { PageName } from '../../Services/tracking';
import { Space } from '../../Theme';
import { DrawerHeading } from '../DrawerHeading';
import { ZynDrawer } from '../ZynDrawer';
import { ZynText } from '../ZynText';

interface TokenDrawerProps {
  visible: boolean;
  page: PageName;
  /** Swiping and Back don't close the drawer: only "Annulla" does. */
  mustChoose: boolean;
  onActivate: () => void;
  onCancel: () => void;
}

export const TokenDrawer = ({ visible, page, mustChoose, onActivate, onCancel }: TokenDrawerProps) => (
  <ZynDrawer
    visible={visible}
    swipeable={!mustChoose}
    onClose={mustChoose ? undefined : onCancel}
    textConfirmButton="Attiva mobile token"
    onPressConfirmBtn={onActivate}
    childrenStyle={styles.content}
    trackingPath={page}
    trackingStepName="Attiva il mobile token"
    pageNameSuffix=""
  >
    <DrawerHeading title={'Attiva\nil mobile token'} onPress={onCancel} />
    <ZynText>
      Il mobile token permette di generare password usa e getta (OTP) per confermare in totale sicurezza le operazioni
      dispositive. Ti ricordiamo che su App, l&apos;OTP viene generato automaticamente ogni volta che inserisci la
      password di login o utilizzi il fingerprint o Face ID. L&apos;attivazione del token è obbligatoria per procedere
      con il servizio.
    </ZynText>
  </ZynDrawer>
);

const styles = StyleSheet.create({
  content: { gap: Space.medium, paddingHorizontal: Space.page },
});
