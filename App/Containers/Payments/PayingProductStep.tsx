import { StyleSheet, View } from 'react-native';
import { EmptyState } from '../../Components/EmptyState';
import { ZynCard } from '../../Components/ZynCard';
import { ZynRadioGroup } from '../../Components/ZynRadioGroup';
import { ZynText } from '../../Components/ZynText';
import type { RevolvingAccount } from '../../Models/products';
import { Space } from '../../Theme';
import { balanceText } from './payingAccounts';
import type { PayingProduct } from './payingProducts';

const nameOf = ({ contGener, revolvingCard }: RevolvingAccount): string => {
  const number = revolvingCard?.[0]?.internalIdentifier?.identifier ?? '';
  return `${contGener?.cardDescription?.trim() ?? ''} **** ${String(number).slice(-4)}`;
};

interface PayingProductStepProps {
  products: PayingProduct[];
  selected?: PayingProduct;
  onSelect: (dossierNumber: string) => void;
}

export function PayingProductStep({ products, selected, onSelect }: PayingProductStepProps) {
  if (products.length === 0) return <EmptyState text="Nessun prodotto disponibile per questo servizio" />;
  const group = (heading: string, title: string, shown: { dossierNumber: string; text: string; balance?: string }[]) =>
    shown.length > 0 && (
      <View style={styles.list}>
        <ZynText as="heading">{heading}</ZynText>
        <ZynRadioGroup
          label={heading}
          values={shown.map(({ dossierNumber }) => dossierNumber)}
          selected={selected?.dossierNumber}
          onChangeSelected={onSelect}
          style={styles.list}
        >
          {shown.map(({ dossierNumber, text, balance }) => (
            <ZynCard key={dossierNumber} title={title} subTitle1={balance} subTitle2={text} rightIconSelected />
          ))}
        </ZynRadioGroup>
      </View>
    );
  return (
    <View style={styles.groups}>
      {group(
        'Conti correnti',
        'Conto corrente',
        products.flatMap(({ dossierNumber, account }) =>
          account ? [{ dossierNumber, text: account.iban ?? '', balance: balanceText(account) }] : [],
        ),
      )}
      {group(
        'Carte',
        'Carta di credito',
        products.flatMap(({ dossierNumber, card }) => (card ? [{ dossierNumber, text: nameOf(card) }] : [])),
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  groups: { gap: Space.huge },
  list: { gap: Space.large },
});
