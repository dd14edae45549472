import { StyleSheet, View } from 'react-native';
import { Palette, Space } from '../../Theme';
import { GradientShadow } from '../GradientShadow';

/** The background of a button at the bottom edge. Content that scrolls behind the button fades out above it. */
export const PinnedGround = () => (
  <>
    <GradientShadow style={styles.edge} />
    <View pointerEvents="none" style={styles.ground} />
  </>
);

const styles = StyleSheet.create({
  edge: { position: 'absolute', left: 0, right: 0, top: 0, height: Space.huge },
  ground: { ...StyleSheet.absoluteFill, top: Space.huge, backgroundColor: Palette.surface.main },
});
