import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Fact } from '../../../Components/Fact';
import { TextLink } from '../../../Components/TextLink';
import { ZynDrawer } from '../../../Components/ZynDrawer';
import { ZynText } from '../../../Components/ZynText';
import type { PageName } from '../../../Services/tracking';
import { Palette, Space } from '../../../Theme';
import { formatEuros } from '../../../Utils/amounts';
import type { Threshold } from './BicantoService';
import { texts } from './texts';

const { examples } = texts;

/** Example payments in cents for each threshold. */
const payments: Record<Threshold, number[]> = { '1': [990, 3_250, 1_400], '5': [890, 3_250, 1_400] };

/** The three columns of an example: the payment, the rounded amount, and the difference that is saved. */
function rowOf(paid: number, threshold: Threshold): string[] {
  const step = Number(threshold) * 100;
  const charged = Math.ceil(paid / step) * step;
  return [paid, charged, charged - paid].map(formatEuros);
}

/** Limits the font size, so that three amounts fit beside each other. */
const cell = { maxFontSizeMultiplier: 1.5 };

export function RoundingExamples({ threshold, page }: { threshold: Threshold; page: PageName }) {
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  return (
    <>
      <TextLink text={texts.threshold.examples} onPress={() => setIsOpen(true)} />
      <ZynDrawer
        visible={isOpen}
        onClose={close}
        textConfirmButton={examples.button}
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
          {payments[threshold].map((paid) => (
            <View key={paid} style={[styles.row, styles.line]}>
              {rowOf(paid, threshold).map((text, column) => (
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
