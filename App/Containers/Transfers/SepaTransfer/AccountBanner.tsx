import { StyleSheet, View } from 'react-native';
import { ZynText } from '../../../Components/ZynText';
import type { BankAccount } from '../../../Models/products';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { Palette, Radius, Space } from '../../../Theme';
import { balanceText } from '../../Payments/payingAccounts';

export const useAccountName = (): string => `Conto di ${useSelector(userSelectors.getNameBD) ?? ''}`;

/** Shows the chosen account in the header of the later steps. */
export function AccountBanner({ account }: { account: BankAccount }) {
  const name = useAccountName();
  const balance = balanceText(account);
  return (
    <View style={styles.banner}>
      <View style={styles.top}>
        <ZynText as="label" style={[styles.text, styles.name]}>
          {name}
        </ZynText>
        {!!balance && (
          <ZynText as="label" style={[styles.text, styles.amount]}>
            {balance}
          </ZynText>
        )}
      </View>
      <ZynText as="caption" style={styles.text}>
        {account.iban}
      </ZynText>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { padding: Space.medium, borderRadius: Radius.small, backgroundColor: Palette.tabs.selected },
  top: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Space.medium },
  // With large text, the amount moves below the name. Beside it, a long name would take so many lines that the banner
  // left no room for the form below.
  name: { flexGrow: 1, flexShrink: 1, flexBasis: '60%' },
  amount: { flexShrink: 0 },
  text: { color: Palette.text.onColor },
});
