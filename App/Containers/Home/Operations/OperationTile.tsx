import { useWindowDimensions } from 'react-native';
import { useIsTight } from '../../../Components/useIsTight';
import { editionIconNamed } from '../../../Components/ZynIcon/iconNamed';
import { ZynSmallCard } from '../../../Components/ZynSmallCard';
import { hyphenate } from '../../../Utils/syllables';
import type { Operation } from './useOperations';

export const tileGap = 12;
export const tileMargin = 20;

/** Three tiles per row, or two on narrow phones and with large text. */
export function useTiles(): { columns: number; width: number } {
  const { width } = useWindowDimensions();
  const columns = useIsTight() ? 2 : 3;
  return { columns, width: Math.floor((width - 2 * tileMargin - (columns - 1) * tileGap) / columns) };
}

/** Puts the first word of a title on a line of its own. Long words get hyphenation points. */
export function titleLines(title: string): [first: string, second: string] {
  const [first = '', ...others] = hyphenate(title, 12).split(' ');
  return [first, others.join(' ')];
}

export function OperationTile({ title, icon, onPress }: Operation) {
  const { width } = useTiles();
  const [first, second] = titleLines(title);
  return (
    <ZynSmallCard
      iconName={editionIconNamed(icon)}
      textFirstLine={first}
      textSecondLine={second}
      onCardPress={onPress}
      style={{ width }}
    />
  );
}
