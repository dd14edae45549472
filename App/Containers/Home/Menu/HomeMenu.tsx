import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { CarouselTitle } from '../../../Components/CarouselTitle';
import { EditionIcons } from '../../../Components/EditionIcons';
import { ZynCard } from '../../../Components/ZynCard';
import { ZynIcon } from '../../../Components/ZynIcon';
import { editionIconNamed } from '../../../Components/ZynIcon/iconNamed';
import { ZynText } from '../../../Components/ZynText';
import { Palette, Space } from '../../../Theme';
import { editionVersion } from '../../../Utils/settings';
import { useHomeMenu } from './useHomeMenu';

export function HomeMenu({ closeDrawer }: { closeDrawer: () => void }) {
  const { sections, logout, isLoggingOut } = useHomeMenu(closeDrawer);
  return (
    <View>
      <ZynText as="title" style={styles.title}>
        Menu
      </ZynText>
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
                leftImage={<ZynIcon name={editionIconNamed(icon)} width={40} height={40} />}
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
            <ActivityIndicator
              accessibilityLabel="Caricamento in corso"
              color={Palette.text.color}
              style={styles.underway}
            />
          ) : (
            <ZynIcon name={EditionIcons.logout} width={40} height={40} />
          )}
          <ZynText as="link">Esci</ZynText>
        </Pressable>
        <ZynText as="caption">Versione {editionVersion}</ZynText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { marginHorizontal: Space.page },
  entries: { gap: Space.large, marginHorizontal: Space.page },
  foot: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: Space.huge,
    marginHorizontal: Space.page,
  },
  logout: { flexDirection: 'row', alignItems: 'center', gap: Space.tiny, minHeight: 44, paddingRight: Space.medium },
  underway: { width: 40, height: 40 },
});
