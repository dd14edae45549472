import { StyleSheet, View } from 'react-native';
import { ZynText } from '../../Components/ZynText';
import { Palette, Radius, Space } from '../../Theme';

export const Notice = ({ text }: { text: string }) => (
  <View role="note" style={styles.box}>
    <ZynText>{text}</ZynText>
  </View>
);

const styles = StyleSheet.create({
  box: { padding: Space.large, borderRadius: Radius.small, backgroundColor: Palette.message.warning },
});
