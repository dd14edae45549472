/*
 * Renders a set of product cards that can be pressed, then a dark block of balance and repayment
 * cards. The first group is driven by the `cards` table: `CardPage` turns its entries into titled
 * examples and hands the props to `Choice`, which adds the selection state. The dark block is
 * written out by hand and has no state.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ZynCard } from '../../Components/ZynCard';
import type { ZynCardProps } from '../../Components/ZynCard';
import { ZynCardInfo } from '../../Components/ZynCardInfo';
import { ZynIcon } from '../../Components/ZynIcon';
import { ZynSubCardInfo } from '../../Components/ZynSubCardInfo';
import { Palette, Space } from '../../Theme';
import { Example } from '../Example';

/**
 * Shared by the radio-like entries through a spread. `as const` keeps `role` typed as the literal
 * 'radio' instead of string, also after spreading.
 */
const option = { goToButton: true, role: 'radio' } as const;

/**
 * An entry's name is both the React key and the visible title, and the written order is the
 * display order. A name made of digits alone would jump to the front. Underscores in amounts
 * change nothing: 104_50 is the number 10450, with the last two digits set apart as cents.
 */
const cards: Record<string, ZynCardProps> = {
  information: {
    title: 'Numero cliente',
    subTitle1: 'Hai già un prodotto',
    subTitle2: 'Zynera?',
    cta: 'Usa il numero cliente',
    leftImage: <ZynIcon name="icon-codice-cliente" />,
  },
  entry: { title: 'Estratto conto e documenti', goToButton: true, leftImage: <ZynIcon name="icon-zyner-documenti" /> },
  'entry, counter': {
    title: 'Messaggi',
    goToButton: true,
    badge: 3,
    leftImage: <ZynIcon name="icon-zyner-messages" />,
  },
  'entry, disabled': { title: 'Richiedi il PIN', goToButton: true, disabled: true },
  option: { ...option, title: 'Bonifico istantaneo', subCard: 'Arriva in 10 secondi', subTitle2: 'Commissione 2,00 €' },
  'option, chosen': {
    ...option,
    title: 'Bonifico SEPA',
    subTitle2: 'Arriva il giorno lavorativo dopo',
    selected: true,
  },
  instalments: {
    ...option,
    rateal: true,
    title: '12 rate mensili',
    amountTitle: 104_50,
    subTitle1: 'TAN 9,90% TAEG 11,20%',
  },
  'line of a list': { title: 'Affitto', dropdownList: true, noShadow: true },
};

/**
 * State lives in each `Choice`, so choosing one card does not clear another, even among the radio
 * entries.
 */
const Choice = (props: ZynCardProps) => {
  // The prop counts on the first render alone; `!!` turns a missing `selected` into false.
  const [selected, setSelected] = useState(!!props.selected);
  // The spread comes first, so the state wins over the `selected` of the table.
  return <ZynCard {...props} selected={selected} onPress={() => setSelected(!selected)} />;
};

export const CardPage = () => (
  <>
    {Object.entries(cards).map(([title, props]) => (
      <Example key={title} title={title}>
        <Choice {...props} />
      </Example>
    ))}
    <Example title="balances" style={styles.dark}>
      <ZynCardInfo
        title="Saldo disponibile"
        firstValue={12_345_678_90}
        icon="icon-graph"
        iconLabel="Entrate e uscite"
        thirdTitle="Saldo contabile"
        thirdValue={12_340_000_00}
        fourthTitle="Saldo Tolvena"
        fourthValue={1_500_00}
      />
      <ZynCardInfo
        title="Importo rata"
        firstValue={250_00}
        secondTitle="Prossima rata"
        secondValue="20/01/2027"
        thirdTitle="Ultima rata"
        thirdValue="20/01/2030"
        serviceType="loan"
      />
      <ZynCardInfo title="Rata" firstValue={90_00} goToButton onPress={() => {}} />
      <View style={styles.row}>
        <ZynSubCardInfo title="Quota revolving" value={43_20} style={styles.half} />
        <ZynSubCardInfo title="Rimborso" description="Rateale" link="Modifica" style={styles.half} />
      </View>
      <ZynSubCardInfo multipleCards={false} title="Modalità di rimborso" description="A saldo" link="Modifica" />
    </Example>
  </>
);

const styles = StyleSheet.create({
  dark: {
    gap: Space.medium,
    padding: Space.large,
    marginHorizontal: -20,
    backgroundColor: Palette.header.backgroundColor,
  },
  row: { flexDirection: 'row', gap: Space.medium },
  half: { flex: 1 },
});
