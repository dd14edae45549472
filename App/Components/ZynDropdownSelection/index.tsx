import { ScrollView, StyleSheet, View } from 'react-native';
import { Palette, Space } from '../../Theme';
import { EditionIcons } from '../EditionIcons';
import { ZynCard } from '../ZynCard';
import { ZynIcon } from '../ZynIcon';
import { ZynRadioGroup } from '../ZynRadioGroup';
import { ZynText } from '../ZynText';

interface ZynDropdownSelectionProps<Value> {
  /** The titles, all different. */
  list: string[];
  /** What they stand for. */
  values: readonly Value[];
  handleSelection: (value: Value) => void;
  selected?: Value | null;
  /** The chosen title. */
  description?: string;
}

/** One choice in a long list, for a drawer. The caller closes it. */
export function ZynDropdownSelection<Value>(props: ZynDropdownSelectionProps<Value>) {
  const { list, values, handleSelection, selected, description } = props;
  return (
    <View style={styles.box}>
      {selected != null && selected !== '' && (
        <View style={styles.chosen}>
          <ZynText as="label" style={styles.chosenText}>
            {description}
          </ZynText>
          <ZynIcon name={EditionIcons.iconStateSuccessSimple} width={24} height={24} />
        </View>
      )}
      <ScrollView showsVerticalScrollIndicator={false}>
        <ZynRadioGroup values={values} selected={selected} onChangeSelected={handleSelection}>
          {list.map((title) => (
            <ZynCard key={title} dropdownList noShadow title={title} style={styles.row} />
          ))}
        </ZynRadioGroup>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  // As wide as the drawer, whose content has a margin.
  box: { marginHorizontal: -20 },
  chosen: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    marginBottom: Space.huge,
    paddingHorizontal: Space.page,
    paddingVertical: Space.small,
    backgroundColor: Palette.dropdown.backgroundColor,
  },
  chosenText: { flexShrink: 1, color: Palette.dropdown.textColor },
  row: { borderRadius: 0 },
});
