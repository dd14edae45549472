import { StyleSheet, View } from 'react-native';
import { Path, Svg } from '../../../Assets/svg';
import { lineWidth, marks } from '../../../Components/ZynLogo/marks';
import { Palette } from '../../../Theme';
import { isTrivexApp } from '../../../Utils/settings';

export type Brand = keyof typeof marks;

/** The brand's logo as a watermark, so faint that texts on top of it stay readable. */
export const BrandSeal = ({ brand = isTrivexApp() ? 'Trivex' : 'Zynera' }: { brand?: Brand }) => (
  <View aria-hidden pointerEvents="none" style={styles.paper}>
    <View style={styles.seal}>
      <Svg width={112} height={112} viewBox="14 14 32 32" fill="none" strokeLinecap="round" strokeLinejoin="round">
        <Path d={marks[brand].lines + marks[brand].accent} stroke={Palette.tint.soft} strokeWidth={lineWidth} />
      </Svg>
    </View>
  </View>
);

const styles = StyleSheet.create({
  paper: { position: 'absolute', inset: 0, overflow: 'hidden', borderRadius: 10 },
  seal: { position: 'absolute', right: 10, bottom: 8, opacity: 0.22 },
});
