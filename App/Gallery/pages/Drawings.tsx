import { StyleSheet, Text, View } from 'react-native';
import { Drawing, drawingNames } from '../../Assets/drawings';
import { Images } from '../../Assets/images';
import { ZynLogo } from '../../Components/ZynLogo';
import { font, Palette } from '../../Theme';
import { Example } from '../Example';

export const DrawingPage = () => (
  <>
    <Example title="logos" style={styles.row}>
      <ZynLogo brand="Zynera" />
      <ZynLogo brand="Trivex" />
    </Example>
    <Example title="a payment card, by its name in texts">
      <Drawing name={Images.carta} width={246} />
    </Example>
    <View style={styles.row}>
      {drawingNames.map((name) => (
        <View key={name}>
          <Drawing name={name} width={140} />
          <Text style={styles.name}>{name}</Text>
        </View>
      ))}
    </View>
  </>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 16 },
  name: { ...font('Regular', 12, 20), textAlign: 'center', color: Palette.text.secondary },
});
