import { ScrollView, StyleSheet, View } from 'react-native';
import { Drawing } from '../../../Assets/drawings';
import { useBackKey } from '../../../Components/useBackNavigation';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynCarousel } from '../../../Components/ZynCarousel';
import { ZynSafeAreaColored } from '../../../Components/ZynSafeAreaColored';
import { ZynText } from '../../../Components/ZynText';
import { cmsText, useCms } from '../../../Services/content';
import type { ScreenProps } from '../../../Services/navigation';
import { leaveForFirstPage } from '../../../Services/session';
import { useSelector } from '../../../Store';
import { ApplicationStyles, Palette, Space } from '../../../Theme';
import { openSavedScreen } from '../TokenDone/goOn';
import { texts } from './texts';
import { useRivedoTokenIntro } from './useRivedoTokenIntro';

const builtIn = [texts.screen1, texts.screen2, texts.screen3];

/** Explains the phone's token. Every customer with a bank account needs one. */
export function RivedoTokenIntroScreen({ route }: ScreenProps<'RivedoTokenIntro'>) {
  const { activate } = useRivedoTokenIntro(route.params);
  // Customers who came here from a screen inside the app can go back without a token.
  const hasSavedScreen = useSelector((state) => state.user.savedNavigationState !== null);
  useBackKey(() => hasSavedScreen && openSavedScreen(true));
  const components = useCms('RivedoTokenComponent');
  const pages = Array.from({ length: Math.max(builtIn.length, components.length) }, (_, index) => (
    <View key={index} style={styles.page}>
      <Drawing name="token" />
      <ZynText as="title" style={styles.title}>
        {cmsText(components[index]?.title, texts.title)}
      </ZynText>
      <ZynText style={styles.text}>{cmsText(components[index]?.text, builtIn[index] ?? texts.screen3)}</ZynText>
    </View>
  ));
  return (
    <ZynSafeAreaColored customBackgroundColor={Palette.surface.main} lightStatusBar={false}>
      <ScrollView contentContainerStyle={styles.pages}>
        <ZynCarousel items={pages} />
      </ScrollView>
      <View style={styles.buttons}>
        <ZynButton
          buttonType="secondary"
          text={hasSavedScreen ? texts.notNow : texts.leave}
          onPress={() => (hasSavedScreen ? openSavedScreen(true) : leaveForFirstPage())}
        />
        <ZynButton buttonType="primary" text={texts.button} onPress={() => void activate()} />
      </View>
    </ZynSafeAreaColored>
  );
}

const styles = StyleSheet.create({
  pages: { flexGrow: 1, justifyContent: 'center', paddingVertical: 32 },
  page: { ...ApplicationStyles.column, alignItems: 'center', gap: Space.large, paddingHorizontal: Space.huge },
  title: { textAlign: 'center' },
  text: { textAlign: 'center' },
  buttons: { ...ApplicationStyles.column, gap: Space.medium, padding: Space.page },
});
