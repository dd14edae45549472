import { View } from 'react-native';
import { Path, Rect, Svg } from '../../Assets/svg';
import { Palette } from '../../Theme';
import { isTrivexApp } from '../../Utils/settings';

export const marks = {
  Zynera: { ground: Palette.ink.green, lines: 'M18 18h24L18 42', accent: 'M29 42h13' },
  Trivex: { ground: Palette.ink.trivex, lines: 'M16 18l14 24', accent: 'M44 18l-7 12' },
};

interface ZynLogoProps {
  /** Without one it is that of the running edition. */
  brand?: keyof typeof marks;
  size?: number;
}

export function ZynLogo({ brand = isTrivexApp() ? 'Trivex' : 'Zynera', size = 77 }: ZynLogoProps) {
  const { ground, lines, accent } = marks[brand];
  return (
    <View role="img" aria-label={brand}>
      <Svg width={size} height={size} viewBox="0 0 60 60" fill="none" strokeLinecap="round" strokeLinejoin="round">
        <Rect width={60} height={60} rx={16} fill={ground} />
        <Path d={lines} stroke={Palette.ink.white} strokeWidth={7} />
        <Path d={accent} stroke={Palette.ink.yellow} strokeWidth={7} />
      </Svg>
    </View>
  );
}
