import { StyleSheet, View } from 'react-native';
import { Palette, Space } from '../../Theme';
import { GradientShadow } from '../GradientShadow';
import { useIsTight } from '../useIsTight';

/** Behind a button that stays at the bottom edge while the content scrolls beneath. */
export function PinnedGround() {
  const isTight = useIsTight();
  return (
    <>
      <GradientShadow style={StyleSheet.absoluteFill} />
      {isTight && <View pointerEvents="none" style={styles.ground} />}
    </>
  );
}

const styles = StyleSheet.create({
  // Large letters would be read through the gradient.
  ground: { ...StyleSheet.absoluteFill, top: Space.huge, backgroundColor: Palette.surface.main },
});
