import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { CarouselTitle } from '../../../Components/CarouselTitle';
import { EditionIcons } from '../../../Components/EditionIcons';
import { ZynCard } from '../../../Components/ZynCard';
import { ZynIcon } from '../../../Components/ZynIcon';
import { iconNamed } from '../../../Components/ZynIcon/iconNamed';
import { font, Palette } from '../../../Theme';
import { editionVersion, isTrivexApp } from '../../../Utils/settings';
import { useHomeMenu } from './useHomeMenu';

/** Everything that the customer holds and can do, and the way out. */
export function HomeMenu({ closeDrawer }: { closeDrawer: () => void }) {
  const { sections, logout, isLoggingOut } = useHomeMenu(closeDrawer);
  return (
    <View style={styles.menu}>
      <Text role="heading" style={styles.title}>
        Menu
      </Text>
      {sections.map(({ name, showAll, entries }) => (
        <View key={name}>
          <CarouselTitle title={name} showBtn={!!showAll} btnTitle="Vai alla sezione" onPress={showAll} />
          <View style={styles.entries}>
            {entries.map(({ title, icon, badge, onPress }) => (
              <ZynCard
                key={title}
                goToButton
                title={title}
                badge={badge}
                leftImage={<ZynIcon name={iconNamed(isTrivexApp() ? `${icon}-trivex` : icon)} width={40} height={40} />}
                onPress={onPress}
              />
            ))}
          </View>
        </View>
      ))}
      <View style={styles.foot}>
        <Pressable
          role="button"
          aria-busy={isLoggingOut}
          disabled={isLoggingOut}
          onPress={logout}
          style={styles.logout}
        >
          {isLoggingOut ? (
            <ActivityIndicator color={Palette.text.color} style={styles.underway} />
          ) : (
            <ZynIcon name={EditionIcons.logout} width={40} height={40} />
          )}
          <Text style={styles.logoutText}>Esci</Text>
        </Pressable>
        <Text style={styles.version}>Versione {editionVersion}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Room for the button that floats over the sheet.
  menu: { paddingBottom: 120 },
  title: { ...font('Bold', 24, 32), marginHorizontal: 20, color: Palette.text.main },
  entries: { gap: 16, marginHorizontal: 20 },
  foot: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 24,
    marginHorizontal: 20,
  },
  logout: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44, paddingRight: 12 },
  underway: { width: 40, height: 40 },
  logoutText: { ...font('Bold', 14, 24), textDecorationLine: 'underline', color: Palette.link.color },
  version: { ...font('Regular', 12, 16), color: Palette.text.secondary },
});
