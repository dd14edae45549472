/*
 * Shows carousels with their titles, tabs on dark and light grounds, counters and a dotted list.
 * `CarouselPage` keeps the index reported by the second carousel and passes it back as the
 * selected month, while each `Tabs` keeps its own selected tab. The slides are built once at load
 * and shared by both carousels.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CarouselTitle } from '../../Components/CarouselTitle';
import { ZynCarousel } from '../../Components/ZynCarousel';
import { ZynDot } from '../../Components/ZynDot';
import { ZynListDotRow } from '../../Components/ZynListDotRow';
import { ZynTabs } from '../../Components/ZynTabs';
import { ZynText } from '../../Components/ZynText';
import { Palette, Radius, Space } from '../../Theme';
import { Example } from '../Example';

/**
 * The names serve as keys, so they have to stay distinct. Sharing the elements is harmless, since
 * React mounts separate views for each place that renders them.
 */
const slides = ['Conto corrente', 'Conto deposito', 'Carta di debito', 'Carta di credito'].map((name) => (
  <View key={name} style={{ padding: Space.small }}>
    <View style={{ height: 120, padding: Space.large, borderRadius: Radius.large, backgroundColor: Palette.tint.soft }}>
      <ZynText as="label">{name}</ZynText>
    </View>
  </View>
));

/**
 * Wraps the controlled `ZynTabs` with the state it needs. Without it the selected index would have
 * no owner and the tabs could not move.
 */
function Tabs({ labels, light }: { labels: string[]; light?: boolean }) {
  const [selected, setSelected] = useState(0);
  // The first tab gets 0 and the others 2, so three labels give 0, 2, 2 and show tabs with and
  // without a count side by side.
  const items = labels.map((label, index) => ({ label, counter: index ? 2 : 0 }));
  return (
    <ZynTabs
      items={items}
      selectedIndex={selected}
      setSelectedIndex={setSelected}
      greenType={light}
      style={light && { backgroundColor: Palette.tint.selected }}
    />
  );
}

export function CarouselPage() {
  // Starts at 1 to agree with `firstItem={1}` below. After that the value follows
  // `onItemIndexChange`, while `firstItem` stays fixed, so moving the carousel never changes its
  // starting slide.
  const [month, setMonth] = useState(1);
  // The counters run from one to three digits (3, 12, 128), which shows how the dot copes with a
  // growing number.
  return (
    <>
      <View style={styles.wide}>
        <CarouselTitle title="I tuoi prodotti" counter={4} showBtn btnTitle="Vedi tutti" />
        <ZynCarousel items={slides} itemMarginHorizontal />
        <CarouselTitle title="Impronta di carbonio delle tue spese" showBtn btnTitle="Come funziona" />
        <ZynCarousel
          items={slides}
          firstItem={1}
          onItemIndexChange={setMonth}
          doconomy={{ selectedMonth: month, selectedYear: 2027 }}
        />
      </View>
      <Example title="tabs" style={styles.dark}>
        <Tabs labels={['Conti', 'Carte']} />
        <Tabs labels={['Bonifici', 'Giroconti', 'Agevolazioni fiscali']} />
      </Example>
      <Example title="tabs on a light ground">
        <Tabs labels={['In corso', 'Concluse']} light />
      </Example>
      <Example title="counters" style={styles.counters}>
        <ZynDot counter={3} customBgColor={Palette.tint.soft} />
        <ZynDot counter={3} type="dark" />
        <ZynDot counter={12} type="dark" size="big" />
        <ZynDot counter={128} type="dark" size="big" />
      </Example>
      <Example title="list">
        {['Nessuna spesa di istruttoria', 'Puoi saltare una rata all’anno e cambiarne l’importo'].map((text) => (
          <ZynListDotRow key={text}>
            <ZynText>{text}</ZynText>
          </ZynListDotRow>
        ))}
      </Example>
    </>
  );
}

/**
 * The negative margins widen a block by 20 on both sides, 40 in total, beyond the box that holds
 * it.
 */
const styles = StyleSheet.create({
  wide: { marginHorizontal: -20, marginBottom: 28 },
  dark: {
    gap: Space.medium,
    padding: Space.large,
    marginHorizontal: -20,
    backgroundColor: Palette.header.backgroundColor,
  },
  counters: { flexDirection: 'row', alignItems: 'center', gap: Space.medium },
});
