import { StyleSheet, View } from 'react-native';
import { EmptyState } from '../../Components/EmptyState';
import { ZynCard } from '../../Components/ZynCard';
import { ZynRadioGroup } from '../../Components/ZynRadioGroup';
import { ZynText } from '../../Components/ZynText';
import type { BankAccount } from '../../Models/products';
import { Space } from '../../Theme';
import { formatEuros } from '../../Utils/amounts';

interface PayingAccountProps {
  /** Those that may be chosen, in the order to show. */
  accounts: BankAccount[];
  selected?: BankAccount;
  onSelect: (dossierNumber: string) => void;
  heading: string;
  titleOf: (account: BankAccount) => string;
  showsBalance?: boolean;
  /** The payment that is being changed keeps its account. */
  isLocked?: boolean;
  /** Said where there is none. */
  empty?: string;
}

/** One of the customer's accounts, to pay from or to. */
export function PayingAccount(props: PayingAccountProps) {
  const { accounts, selected, onSelect, heading, titleOf, showsBalance, isLocked } = props;
  const { empty = 'Nessun prodotto disponibile per questo servizio' } = props;
  if (accounts.length === 0) return <EmptyState text={empty} />;
  return (
    <View style={styles.list}>
      <ZynText as="heading">{heading}</ZynText>
      <ZynRadioGroup
        label={heading}
        values={accounts.map(({ dossierNumber }) => dossierNumber)}
        selected={selected?.dossierNumber}
        onChangeSelected={onSelect}
        style={styles.list}
      >
        {accounts.map((account) => (
          <ZynCard
            key={account.dossierNumber}
            title={titleOf(account)}
            subTitle1={showsBalance ? formatEuros(account.availableBalance) : undefined}
            subTitle2={account.iban ?? ''}
            rightIconSelected
            disabled={isLocked && account.dossierNumber !== selected?.dossierNumber}
          />
        ))}
      </ZynRadioGroup>
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: Space.large } });
