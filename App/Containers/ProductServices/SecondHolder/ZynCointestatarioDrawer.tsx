import { StyleSheet, View } from 'react-native';
import { DrawerHeading } from '../../../Components/DrawerHeading';
import { ZynDrawer } from '../../../Components/ZynDrawer';
import { ZynText } from '../../../Components/ZynText';
import { Palette, Space } from '../../../Theme';

interface ZynCointestatarioDrawerProps {
  intestatario?: string;
  iban?: string;
  numeroConto?: string;
  banca?: string;
  bankBranch?: string;
  visible?: boolean;
  onClose: () => void;
  onConfirm: () => void;
}

export function ZynCointestatarioDrawer({
  visible = false,
  onClose,
  onConfirm,
  ...account
}: ZynCointestatarioDrawerProps) {
  const rows = [
    ['Intestatario', account.intestatario],
    ['IBAN', account.iban],
    ['Numero conto corrente', account.numeroConto],
    ['Banca e filiale', [account.banca, account.bankBranch].filter(Boolean).join('\n')],
  ] as const;
  return (
    <ZynDrawer
      visible={visible}
      onClose={onClose}
      textConfirmButton="Avanti"
      onPressConfirmBtn={onConfirm}
      childrenStyle={styles.content}
    >
      <DrawerHeading title={'Aggiungi intestatario\nconto'} onPress={onClose} />
      <ZynText>
        Per aggiungere un intestatario è necessario confermare la richiesta inserendo la password. Completerai la
        richiesta accedendo al form di inserimento dati del nuovo secondo intestatario. Ti ricordiamo che l&apos;opzione
        è valida fino a 15 giorni dall&apos;apertura del conto.
      </ZynText>
      {rows.map(([label, value], index) => (
        <View key={label} style={index === 0 && styles.first}>
          <ZynText as="caption">{label}</ZynText>
          <ZynText as="label" selectable>
            {value}
          </ZynText>
        </View>
      ))}
    </ZynDrawer>
  );
}

const styles = StyleSheet.create({
  content: { gap: Space.large, paddingHorizontal: Space.page },
  first: { paddingBottom: Space.large, borderBottomWidth: 1, borderBottomColor: Palette.line.main },
});
