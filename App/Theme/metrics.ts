import { Dimensions } from 'react-native';

const { width: viewportWidth, height: viewportHeight } = Dimensions.get('window');

/** A part of the window's width, in per cent, as whole points. */
export const wp = (percent: number): number => Math.round((percent * viewportWidth) / 100);
/** A part of the window's height, in per cent, as whole points. */
export const hp = (percent: number): number => Math.round((percent * viewportHeight) / 100);

export { viewportHeight, viewportWidth };
export const sliderWidth = viewportWidth;
export const itemWidth = wp(85) + 2 * wp(1);
export const paddingHorizontal = (viewportWidth - (itemWidth - 10)) / 2;

export const tiny = hp(0.6);
export const small = 2 * tiny;
export const normal = 3 * tiny;
export const medium = 2 * normal;

type Side = `${'Bottom' | 'Top' | 'Vertical' | 'Horizontal'}${'Margin' | 'Padding'}`;
type Spacing = `${'tiny' | 'small' | 'medium'}${Side}` | Uncapitalize<Side>;

const sides = ['Bottom', 'Top', 'Vertical', 'Horizontal'];
const units = { tiny, small, '': normal, medium };

/** Styles that set one margin or padding each: `tinyBottomMargin`, `topPadding`, `mediumHorizontalPadding`. */
export const Metrics = Object.fromEntries(
  Object.entries(units).flatMap(([unit, points]) =>
    ['Margin', 'Padding'].flatMap((kind) =>
      sides.map((side) => {
        const name = `${unit}${side}${kind}`;
        return [name.charAt(0).toLowerCase() + name.slice(1), { [`${kind.toLowerCase()}${side}`]: points }];
      }),
    ),
  ),
) as Record<Spacing, Record<string, number>>;
