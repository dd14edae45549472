import { StyleSheet, Text, View } from 'react-native';
import { TextLink } from '../../../Components/TextLink';
import { ZynDrawer } from '../../../Components/ZynDrawer';
import { font, Palette } from '../../../Theme';

export interface ZynCointestatarioDrawerProps {
  intestatario?: string;
  iban?: string;
  numeroConto?: string;
  banca?: string;
  bankBranch?: string;
  visible?: boolean;
  onClose: () => void;
  onConfirm: () => void;
}

/** Shows the account that a second holder is to join, before the bank's own form takes over. */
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
      <View style={styles.top}>
        <Text role="heading" style={styles.title}>
          {'Aggiungi intestatario\nconto'}
        </Text>
        <TextLink text="Annulla" onPress={onClose} />
      </View>
      <Text style={styles.text}>
        Per aggiungere un intestatario è necessario confermare la richiesta inserendo la password. Completerai la
        richiesta accedendo al form di inserimento dati del nuovo seconto intestatario. Ti ricordiamo che l&apos;opzione
        è valida fino a 15 giorni dall&apos;apertura del conto.
      </Text>
      {rows.map(([label, value], index) => (
        <View key={label} style={index === 0 && styles.first}>
          <Text style={styles.label}>{label}</Text>
          <Text selectable style={styles.value}>
            {value}
          </Text>
        </View>
      ))}
    </ZynDrawer>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16, paddingHorizontal: 20 },
  top: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between', gap: 20 },
  title: { ...font('Bold', 21, 32), flexShrink: 1, color: Palette.text.main },
  text: { ...font('Regular', 14, 24), color: Palette.text.main },
  first: { paddingBottom: 16, borderBottomWidth: 1, borderBottomColor: Palette.line.main },
  label: { ...font('Regular', 12, 20), color: Palette.text.secondary },
  value: { ...font('Bold', 14, 24), color: Palette.text.main },
});
