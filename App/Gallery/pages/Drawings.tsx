/*
 * Shows the two logos, a payment card picture and every drawing in `drawingNames` with its name
 * below. The grid follows that list, so a name added there appears here without a change.
 */
import { StyleSheet, View } from 'react-native';
import { Drawing, drawingNames } from '../../Assets/drawings';
import { Images } from '../../Assets/images';
import { ZynLogo } from '../../Components/ZynLogo';
import { ZynText } from '../../Components/ZynText';
import { Space } from '../../Theme';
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
          <ZynText as="caption" style={styles.name}>
            {name}
          </ZynText>
        </View>
      ))}
    </View>
  </>
);

/**
 * `row` serves both the logos and the grid; wrapping lets the 140-wide drawings continue on
 * further lines.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: Space.large },
  name: { textAlign: 'center' },
});
