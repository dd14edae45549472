import { View } from 'react-native';
import { Path, Rect, Svg } from '../../Assets/svg';
import { Palette } from '../../Theme';
import { isTrivexApp } from '../../Utils/settings';
import { lineWidth, marks } from './marks';

interface ZynLogoProps {
  brand?: keyof typeof marks;
  size?: number;
}

export function ZynLogo({ brand = isTrivexApp() ? 'Trivex' : 'Zynera', size = 77 }: ZynLogoProps) {
  const { ground, lines, accent } = marks[brand];
  return (
    <View role="img" aria-label={brand}>
      <Svg width={size} height={size} viewBox="0 0 60 60" fill="none" strokeLinecap="round" strokeLinejoin="round">
        <Rect width={60} height={60} rx={16} fill={ground} />
        <Path d={lines} stroke={Palette.ink.white} strokeWidth={lineWidth} />
        <Path d={accent} stroke={Palette.ink.yellow} strokeWidth={lineWidth} />
      </Svg>
    </View>
  );
}
