import { ScrollView, StyleSheet, View } from 'react-native';
import { Drawing } from '../../../Assets/drawings';
import { useBackNavigation } from '../../../Components/useBackNavigation';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynCarousel } from '../../../Components/ZynCarousel';
import { ZynSafeAreaColored } from '../../../Components/ZynSafeAreaColored';
import { ZynText } from '../../../Components/ZynText';
import { cmsText, useCms } from '../../../Services/content';
import { switchTo } from '../../../Services/navigation';
import type { ScreenProps } from '../../../Services/navigation';
import { abandonSessions } from '../../../Services/session';
import { useSelector } from '../../../Store';
import { ApplicationStyles, Palette, Space } from '../../../Theme';
import { comeBack } from '../TokenDone/goOn';
import { texts } from './texts';
import { useRivedoTokenIntro } from './useRivedoTokenIntro';

/** For those who have just logged in, and won't have this phone sign for them. */
function leave(): void {
  void abandonSessions();
  switchTo('Login');
}

const builtIn = [texts.screen1, texts.screen2, texts.screen3];

/** Tells what the phone's token is for. Every customer with an account needs one. */
export function RivedoTokenIntroScreen({ route }: ScreenProps<'RivedoTokenIntro'>) {
  const { activate } = useRivedoTokenIntro(route.params);
  // Who has come from inside the app can do without what asks for a token.
  const isAwaited = useSelector((state) => state.user.savedNavigationState !== null);
  useBackNavigation(() => isAwaited && comeBack(true));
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
          text={isAwaited ? texts.notNow : texts.leave}
          onPress={() => (isAwaited ? comeBack(true) : leave())}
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
