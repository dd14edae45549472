import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { editionIconNamed } from '../ZynIcon/iconNamed';
import { ZynSmallCard } from '../ZynSmallCard';

export interface Shortcut {
  title: string;
  icon?: string;
  onPress?: () => void;
}

export interface OverviewSmallCardProps {
  operations: Shortcut[];
  /** Fills every other tile with the edition's colour, starting with the first. */
  alternateTypes?: boolean;
  colorFillIndices?: number[];
  /** False keeps the title on one line. By default everything after the first word is on a second line. */
  breakText?: boolean;
}

/** A row of tiles that open operations. */
export function OverviewSmallCard(props: OverviewSmallCardProps) {
  const { fontScale } = useWindowDimensions();
  const { operations, alternateTypes = false, colorFillIndices = [], breakText = true } = props;
  return (
    <View style={styles.row}>
      {operations.map(({ title, icon, onPress }, index) => {
        const cut = breakText ? title.indexOf(' ') : -1;
        const isFilled = alternateTypes ? index % 2 === 0 : colorFillIndices.includes(index);
        return (
          <ZynSmallCard
            key={title}
            type={isFilled ? 1 : 0}
            iconName={icon ? editionIconNamed(icon) : undefined}
            textFirstLine={cut < 0 ? title : title.slice(0, cut)}
            textSecondLine={cut < 0 ? undefined : title.slice(cut + 1)}
            onCardPress={onPress}
            style={[styles.tile, { flexBasis: 96 * fontScale }]}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 13, marginTop: 10 },
  tile: { flexGrow: 1 },
});
