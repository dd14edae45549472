import { createElement, useEffect, useState } from 'react';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { Cover } from '../../../Components/CoverHost';
import { focusHeading } from '../../../Components/headingFocus';
import type { Screen } from '../../../Components/LazyScreen';
import { RegistryUpdateDrawer } from '../../../Components/RegistryUpdateDrawer';
import { useScreenInView } from '../../../Components/useScreenInView';
import { ZynDrawer } from '../../../Components/ZynDrawer';
import { useHomeParams } from '../../../Services/homeTabs';
import type { HomeTab } from '../../../Services/homeTabs';
import { Palette } from '../../../Theme';
import { CardsAndAccountsOverviewScreen } from '../CardsAndAccountsOverview/CardsAndAccountsOverviewScreen';
import { HomeScreen } from '../HomeTab/HomeScreen';
import { HomeMenu } from '../Menu/HomeMenu';
import { HomeFavoriteOperations } from '../Operations/HomeFavoriteOperations';
import { HomeOperations } from '../Operations/HomeOperations';
import type { HomeParts } from '../routes';
import { UserProfileScreen } from '../UserProfile/UserProfileScreen';
import { BottomBar } from './BottomBar';
import { EmptyLineDrawer } from './EmptyLineDrawer';
import { ExitDrawer } from './ExitDrawer';
import { OperationsButton, ROOM_FOR_BUTTON } from './OperationsButton';
import { useHomeWithNavbar } from './useHomeWithNavbar';

/** What the customer sees after the login: the bar with its tabs, and the sheets that rise over them. */
export function HomeWithNavbarScreen({ parts }: { parts: HomeParts }) {
  const home = useHomeWithNavbar();
  const { sheet, closeSheet, isEditing, setIsLeaving, onOperationsPress } = home;
  // A card that leads to another tab goes with its own.
  useEffect(focusHeading, [home.tab]);
  // The button stays above a sheet until that has gone.
  const [isCovered, setIsCovered] = useState(false);
  if (sheet && !isCovered) setIsCovered(true);
  const uncover = () => setIsCovered(sheet !== null);

  const contents: Record<HomeTab, Screen | null> = {
    home: HomeScreen,
    contiCards: CardsAndAccountsOverviewScreen,
    options: null,
    loan: parts.loan,
    menu: useMenuScreen(parts),
  };
  return (
    <View style={styles.screen}>
      <AboveTheBar>
        {home.opened.map((tab) => (
          <Scene key={tab} content={contents[tab]} isShown={tab === home.tab} />
        ))}
      </AboveTheBar>
      <BottomBar selected={home.tab} onPress={home.onTabPress} onOperationsPress={onOperationsPress} />
      <OperationsButton onPress={onOperationsPress} />

      <ZynDrawer
        visible={sheet === 'operations'}
        onClose={closeSheet}
        onModalHide={uncover}
        disableScroll={isEditing}
        swipeable={!isEditing}
        showsVerticalScrollIndicator={false}
        covered={ROOM_FOR_BUTTON}
        childrenStyle={styles.sheet}
      >
        {isEditing ? <HomeFavoriteOperations /> : <HomeOperations closeDrawer={closeSheet} />}
      </ZynDrawer>
      <ZynDrawer
        visible={sheet === 'menu'}
        onClose={closeSheet}
        onModalHide={uncover}
        showsVerticalScrollIndicator={false}
        covered={ROOM_FOR_BUTTON}
        childrenStyle={styles.sheet}
      >
        <HomeMenu closeDrawer={closeSheet} />
      </ZynDrawer>
      {isCovered && !isEditing && <ButtonOnSheet active={sheet !== null} onPress={onOperationsPress} />}
      <parts.HomeDrawers />
      <RegistryUpdateDrawer home />
      <EmptyLineDrawer onBack={() => setIsLeaving(true)} />
      <ExitDrawer visible={home.isLeaving} onClose={() => setIsLeaving(false)} />
    </View>
  );
}

/** A component of its own: whoever changes the tab doesn't wait until all those already open are drawn anew. */
const Scene = ({ content, isShown }: { content: Screen | null; isShown: boolean }) => (
  <View style={isShown ? styles.scene : styles.hidden}>{content && createElement(content)}</View>
);

/** It asks by itself whether the home shows: the whole home would be drawn anew whenever the customer leaves it. */
function ButtonOnSheet(props: ComponentProps<typeof OperationsButton>) {
  const isInView = useScreenInView();
  return (
    isInView && (
      <Cover blocking={false}>
        <OperationsButton {...props} />
      </Cover>
    )
  );
}

function useMenuScreen({ INSURANCES, PROMOTIONS }: HomeParts): Screen {
  const { menuScreen = 'PROFILE' } = useHomeParams().params;
  return { PROFILE: UserProfileScreen, INSURANCES, PROMOTIONS }[menuScreen];
}

/** What stands here ends at the bar, not at the edge of the phone. */
function AboveTheBar({ children }: React.PropsWithChildren) {
  const insets = useSafeAreaInsets();
  return (
    <SafeAreaInsetsContext value={{ ...insets, bottom: 0 }}>
      <View style={styles.scenes}>{children}</View>
    </SafeAreaInsetsContext>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Palette.surface.main },
  scenes: { flex: 1 },
  scene: { flex: 1 },
  hidden: { display: 'none' },
  // The tiles share out the whole window.
  sheet: { maxWidth: '100%' },
});
