import { StyleSheet, View } from 'react-native';
import { EmptyState } from '../../Components/EmptyState';
import { ZynCard } from '../../Components/ZynCard';
import { ZynRadioGroup } from '../../Components/ZynRadioGroup';
import { ZynText } from '../../Components/ZynText';
import type { BankAccount } from '../../Models/products';
import { Space } from '../../Theme';
import { balanceText } from './payingAccounts';

interface PayingAccountProps {
  accounts: BankAccount[];
  selected?: BankAccount;
  onSelect: (dossierNumber: string) => void;
  heading: string;
  titleOf: (account: BankAccount) => string;
  /** Disables all accounts but the selected one, for payments that keep the account of an old payment. */
  isLocked?: boolean;
  empty?: string;
}

/** Lets the customer choose one of their accounts, to pay from or to. */
export function PayingAccount(props: PayingAccountProps) {
  const { accounts, selected, onSelect, heading, titleOf, isLocked } = props;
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
            subTitle1={balanceText(account)}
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
