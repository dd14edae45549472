import { StyleSheet, View } from 'react-native';
import { Accordion } from '../../../Components/Accordion';
import { HTMLBlock } from '../../../Components/HTMLBlock';
import { ZynIcon } from '../../../Components/ZynIcon';
import { iconNamed } from '../../../Components/ZynIcon/iconNamed';
import { ZynText } from '../../../Components/ZynText';
import type { LoanOfferSection } from '../../../Models/customer';
import { Palette, Space } from '../../../Theme';
import { Picture } from './OfferBlock';
import { texts } from './texts';

/** Leaves out sections of the loan offer with an unknown `componentName`. */
export const Sections = ({ sections }: { sections: LoanOfferSection[] }) =>
  sections.map((section, index) => {
    const { componentName, title, text } = section;
    if (componentName === 'promo-text') {
      return (
        <View key={index}>
          <ZynText as="heading">{title || texts.sectionTitle}</ZynText>
          <HTMLBlock source={text ?? ''} isSmall customListItemIcon="icon-carousel-active" />
        </View>
      );
    }
    // Customers open the section by its title, so a section with an empty title is left out.
    if (componentName !== 'promo-accordion' || title === '') return null;
    return (
      <View key={index} style={styles.accordion}>
        <Accordion title={title ?? undefined} pressedAsWhole>
          <HTMLBlock source={text ?? ''} />
          <Table rows={section.table ?? []} />
          <Picture path={section.image} height={160} />
        </Accordion>
      </View>
    );
  });

type Row = NonNullable<LoanOfferSection['table']>[number];

const Table = ({ rows }: { rows: Row[] }) =>
  rows
    .filter(({ col1 }) => col1?.title !== null)
    .map(({ col1, col2 }, index) => (
      <View key={index} style={[styles.row, index > 0 && styles.next]}>
        {[col1, col2].map((cell, column) => (
          <View key={column} style={[styles.cell, column > 0 && styles.second]}>
            {!!cell?.icon && <ZynIcon name={iconNamed(cell.icon)} />}
            <ZynText as="label">{cell?.title}</ZynText>
            <HTMLBlock source={cell?.text ?? ''} />
          </View>
        ))}
      </View>
    ));

const styles = StyleSheet.create({
  accordion: { borderTopWidth: 1, borderBottomWidth: 1, marginBottom: -1, borderColor: Palette.line.main },
  row: { flexDirection: 'row' },
  next: { borderTopWidth: 1, borderTopColor: Palette.line.main },
  cell: { flex: 1, gap: Space.tiny, padding: Space.small },
  second: { borderLeftWidth: 1, borderLeftColor: Palette.line.main },
});
