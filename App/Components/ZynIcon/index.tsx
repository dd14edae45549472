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
  /**
   * The size in points of an icon with a `badge` or for use in a line of text (see `glyphNames`). Other icons ignore
   * it.
   */
  fontSize?: number;
  /**
   * `width` and `height` set the size of all other icons, except those in `fixedSizes`. One without the other is
   * ignored.
   */
  width?: number;
  height?: number;
  /** A coloured background, only for icons for use in a line of text. */
  backgroundColor?: string;
  badge?: boolean;
  badgeColor?: string;
}

const glyphs = new Set<IconName>(glyphNames);

/**
 * Default colours by icon name: the ending "-blue" makes an icon blue, and an error has the error colour. The endings
 * "-green" and "-blue-light" change nothing: these icons stand in menus beside icons in the edition's colour.
 */
const ownColours: [RegExp, string][] = [
  [/white$|bianca$/, Palette.ink.white],
  [/-black$|^apple-pay/, Palette.ink.black],
  [/-bluedark$/, Palette.ink.dark],
  [/-grey$/, Palette.ink.grey],
  [/-blue$/, Palette.ink.blue],
  [/arrow-go|^go_to/, Palette.iconArrowRight.fill],
  [/success-(main|filled|outline)/, Palette.state.success],
  [/error|rejected/, Palette.state.error],
  [/warning|-wait$/, Palette.state.warning],
  [/-trivex$/, Palette.ink.trivex],
];

const ownColour = (name: IconName): string =>
  ownColours.find(([ending]) => ending.test(name))?.[1] ?? Palette.icon.primary;

const fixedSizes: Partial<Record<IconName, [width: number, height: number]>> = {
  'icon-zyner-clessidra': [40, 30],
  'icon-zyner-documenti': [40, 30],
  'icon-zyner-clessidra-bianca': [40, 40],
};

const defaultSizes: Partial<Record<IconName, [width: number, height: number]>> = {
  'icon-arrow-go-16-px': [41, 40],
  'icon-base-icon-large': [64, 64],
  'icon-carousel': [8, 8],
  'icon-carousel-active': [8, 8],
};

function sizeOf({ name, fontSize = Fonts.size.icons, width, height, badge }: ZynIconProps): [number, number] {
  if (badge || glyphs.has(name)) return [fontSize, fontSize];
  return fixedSizes[name] ?? (width && height ? [width, height] : (defaultSizes[name] ?? [40, 40]));
}

/** An icon is hidden from screen readers, so the control around it must have a text or a label. */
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
        // Attaches the dot to the visible icon, not to the empty margin around it.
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
