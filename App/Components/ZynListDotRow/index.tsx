import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { Space } from '../../Theme';
import { ZynIcon } from '../ZynIcon';

interface ZynListDotRowProps {
  /** Space between the bullet and the content, in points. */
  customMargin?: number;
  /** Distance of the bullet from the row's top, in points. */
  top?: number;
}

export function ZynListDotRow({ children, customMargin, top }: PropsWithChildren<ZynListDotRowProps>) {
  return (
    <View role="listitem" style={styles.row}>
      <View style={{ marginRight: customMargin || 16, top: top || 7 }}>
        <ZynIcon name="icon-carousel-active" />
      </View>
      <View style={styles.content}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginBottom: Space.large },
  content: { flex: 1 },
});
