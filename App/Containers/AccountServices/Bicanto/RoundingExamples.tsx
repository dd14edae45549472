import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextLink } from '../../../Components/TextLink';
import { ZynDrawer } from '../../../Components/ZynDrawer';
import { ZynText } from '../../../Components/ZynText';
import type { PageName } from '../../../Services/tracking';
import { Palette, Space } from '../../../Theme';
import { Fact } from '../../ProductServices/Fact';
import type { Threshold } from './BicantoService';
import { texts } from './texts';

const { examples } = texts;

/** What is paid, what the current account is charged, what is saved. */
const rows: Record<Threshold, [string, string, string][]> = {
  '1': [
    ['9,90€', '10€', '0,10€'],
    ['32,50€', '33,00€', '0,50€'],
    ['14,00€', '14,00€', '0,00€'],
  ],
  '5': [
    ['8,90€', '10€', '1,10€'],
    ['32,50€', '35,00€', '2,50€'],
    ['14,00€', '15,00€', '1,00€'],
  ],
};

/** Three amounts must find room beside each other. */
const cell = { maxFontSizeMultiplier: 1.5 };

/** A link that shows what rounding makes of a few payments. */
export function RoundingExamples({ threshold, page }: { threshold: Threshold; page: PageName }) {
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  return (
    <>
      <TextLink text={texts.modifica.step1.drawer} onPress={() => setIsOpen(true)} />
      <ZynDrawer
        visible={isOpen}
        onClose={close}
        textConfirmButton={texts.understood}
        onPressConfirmBtn={close}
        trackingPath={page}
        trackingStepName={examples.title}
        childrenStyle={styles.content}
      >
        <ZynText as="title">{examples.title}</ZynText>
        <Fact label={examples.threshold} value={`${threshold} €`} />
        <View>
          <View style={styles.row}>
            {examples.columns.map((name, column) => (
              <ZynText key={name} {...cell} as="caption" style={[styles.cell, column === 2 && styles.last]}>
                {name}
              </ZynText>
            ))}
          </View>
          {rows[threshold].map((cells) => (
            <View key={cells[0]} style={[styles.row, styles.line]}>
              {cells.map((text, column) => (
                <ZynText key={column} {...cell} style={[styles.cell, column === 2 && styles.last]}>
                  {text}
                </ZynText>
              ))}
            </View>
          ))}
        </View>
      </ZynDrawer>
    </>
  );
}

const styles = StyleSheet.create({
  content: { gap: Space.medium, paddingHorizontal: Space.page },
  row: { flexDirection: 'row', gap: Space.small, paddingVertical: Space.small },
  line: { borderTopWidth: 1, borderTopColor: Palette.line.main },
  cell: { flex: 1 },
  last: { textAlign: 'right' },
});
