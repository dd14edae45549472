import { createElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { ApplicationStyles, Fonts, Palette } from '../../Theme';
import { glyphNames } from './glyphNames';
import type { IconName } from './names';
import { usePicture } from './usePicture';

export type { IconName };

export interface ZynIconProps {
  name: IconName;
  color?: string;
  /** The size of an icon that stands in a line of text; the others ignore it. */
  fontSize?: number;
  /** The size of all others, when both are given. */
  width?: number;
  height?: number;
  /** A chip behind an icon that stands in a line of text. */
  backgroundColor?: string;
  badge?: boolean;
  badgeColor?: string;
}

const glyphs = new Set<IconName>(glyphNames);

/** Colours that belong to a picture: what its name ends with, what a mark means. */
const ownColours: [RegExp, string][] = [
  [/white$|bianca$/, Palette.ink.white],
  [/-black$|^apple-pay/, Palette.ink.black],
  [/-bluedark$/, Palette.ink.dark],
  [/-grey$/, Palette.ink.grey],
  [/-blue-light$/, Palette.ink.lightBlue],
  [/-blue$/, Palette.ink.blue],
  [/-green$/, Palette.ink.green],
  [/arrow-go|^go_to/, Palette.iconArrowRight.fill],
  [/success-(main|filled|outline)/, Palette.state.success],
  [/error|rejected/, Palette.state.error],
  [/warning|-wait$/, Palette.state.warning],
  [/-trivex$/, Palette.ink.trivex],
];

const ownColour = (name: IconName): string =>
  ownColours.find(([ending]) => ending.test(name))?.[1] ?? Palette.icon.primary;

/** Pictures that keep their size, whatever is asked for. */
const fixed: Partial<Record<IconName, [width: number, height: number]>> = {
  'icon-zyner-clessidra': [40, 30],
  'icon-zyner-documenti': [40, 30],
  'icon-zyner-clessidra-bianca': [40, 40],
};

const natural: Partial<Record<IconName, [width: number, height: number]>> = {
  'icon-arrow-go-16-px': [41, 40],
  'icon-base-icon-large': [64, 64],
  'icon-carousel': [8, 8],
  'icon-carousel-active': [8, 8],
};

function sizeOf({ name, fontSize = Fonts.size.icons, width, height, badge }: ZynIconProps): [number, number] {
  if (badge || glyphs.has(name)) return [fontSize, fontSize];
  return fixed[name] ?? (width && height ? [width, height] : (natural[name] ?? [40, 40]));
}

/** Draws an icon from its name. It is decoration: what it means has to be said by the control that it stands in. */
export function ZynIcon(props: ZynIconProps) {
  const { name, color, backgroundColor, badge, badgeColor = Palette.text.secondary } = props;
  const picture = usePicture(name);
  const [width, height] = sizeOf(props);
  const chip = backgroundColor && glyphs.has(name) && { ...styles.chip, backgroundColor };
  return (
    <View aria-hidden style={[styles.box, { width, height }, chip]}>
      {picture &&
        createElement(picture, {
          color: badge ? badgeColor : (color ?? ownColour(name)),
          size: Math.min(width, height),
          strokeWidth: 1.6,
          viewBox: '-5 -5 34 34',
        })}
      {badge && (
        // The dot hangs on the picture, not on the free room around it.
        <View style={styles.picture}>
          <View style={ApplicationStyles.badge} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', flexShrink: 0 },
  picture: { position: 'absolute', top: '15%', right: '15%', bottom: '15%', left: '15%' },
  chip: { alignSelf: 'flex-start', borderRadius: 12 },
});
