import { StyleSheet, View } from 'react-native';
import { Palette, Radius, Space } from '../../Theme';
import { ZynText } from '../ZynText';

export const Notice = ({ text }: { text: string }) => (
  <View role="note" style={styles.box}>
    <ZynText>{text}</ZynText>
  </View>
);

const styles = StyleSheet.create({
  box: { padding: Space.large, borderRadius: Radius.small, backgroundColor: Palette.message.warning },
});
