import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CarouselTitle } from '../../Components/CarouselTitle';
import { ZynCarousel } from '../../Components/ZynCarousel';
import { ZynDot } from '../../Components/ZynDot';
import { ZynListDotRow } from '../../Components/ZynListDotRow';
import { ZynTabs } from '../../Components/ZynTabs';
import { font, Palette } from '../../Theme';
import { Example } from '../Example';

const slides = ['Conto corrente', 'Conto deposito', 'Carta di debito', 'Carta di credito'].map((name) => (
  <View key={name} style={{ padding: 8 }}>
    <View style={{ height: 120, padding: 16, borderRadius: 12, backgroundColor: Palette.tint.soft }}>
      <Text style={font('SemiBold', 16)}>{name}</Text>
    </View>
  </View>
));

function Tabs({ labels, light }: { labels: string[]; light?: boolean }) {
  const [selected, setSelected] = useState(0);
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
  const [month, setMonth] = useState(1);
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
            <Text style={font('Regular', 14, 24)}>{text}</Text>
          </ZynListDotRow>
        ))}
      </Example>
    </>
  );
}

const styles = StyleSheet.create({
  wide: { marginHorizontal: -20, marginBottom: 28 },
  dark: { gap: 12, padding: 16, marginHorizontal: -20, backgroundColor: Palette.header.backgroundColor },
  counters: { flexDirection: 'row', alignItems: 'center', gap: 12 },
});
