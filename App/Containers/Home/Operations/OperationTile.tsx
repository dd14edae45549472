import { useWindowDimensions } from 'react-native';
import { useIsTight } from '../../../Components/useIsTight';
import { iconNamed } from '../../../Components/ZynIcon/iconNamed';
import { ZynSmallCard } from '../../../Components/ZynSmallCard';
import { isTrivexApp } from '../../../Utils/settings';
import { hyphenate } from '../../../Utils/syllables';
import type { Operation } from './useOperations';

/** Between tiles, and at the sheet's edges. */
export const tileGap = 12;
export const tileMargin = 20;

/** Three to a row, or two where words need the room: on narrow phones and with large texts. */
export function useTiles(): { columns: number; width: number } {
  const { width } = useWindowDimensions();
  const columns = useIsTight() ? 2 : 3;
  return { columns, width: Math.floor((width - 2 * tileMargin - (columns - 1) * tileGap) / columns) };
}

/** The first word stands alone. The longest are wider than a tile, and say where they may be parted. */
export function titleLines(title: string): [first: string, second: string] {
  const [first = '', ...others] = hyphenate(title, 12).split(' ');
  return [first, others.join(' ')];
}

export function OperationTile({ title, icon, onPress }: Operation) {
  const { width } = useTiles();
  const [first, second] = titleLines(title);
  return (
    <ZynSmallCard
      iconName={iconNamed(isTrivexApp() ? `${icon}-trivex` : icon)}
      textFirstLine={first}
      textSecondLine={second}
      onCardPress={onPress}
      style={{ width }}
    />
  );
}
