import { StyleSheet, Text, View } from 'react-native';
import { ZynIcon } from '../../Components/ZynIcon';
import { iconNames } from '../../Components/ZynIcon/names';
import type { IconName } from '../../Components/ZynIcon/names';
import { font, Palette, Radius, Space } from '../../Theme';
import { Example } from '../Example';

const isWhite = (name: IconName) => /white$|bianca$/.test(name);

export const IconPage = () => (
  <>
    <Example title="badge, chip, sizes" style={styles.row}>
      <ZynIcon badge name="icon-zyner-notification" />
      <ZynIcon name="icon-download" {...Palette.lightColorIcon} />
      <ZynIcon name="icon-state-wait" fontSize={100} />
      <ZynIcon name="icon-zyner-casa" width={64} height={64} />
    </Example>
    <View style={styles.all}>
      {iconNames.map((name) => (
        <View key={name} style={styles.one}>
          <View style={isWhite(name) && styles.dark}>
            <ZynIcon name={name} />
          </View>
          <Text style={styles.name}>{name.replace(/^icon-(zyner-)?/, '')}</Text>
        </View>
      ))}
    </View>
  </>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: Space.large },
  all: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -8 },
  one: { width: 88, marginBottom: Space.medium, paddingHorizontal: 2, alignItems: 'center' },
  dark: { borderRadius: Radius.small, backgroundColor: Palette.primaryBackgroundColor },
  name: { ...font('Regular', 10, 14), alignSelf: 'stretch', textAlign: 'center', color: Palette.text.secondary },
});
