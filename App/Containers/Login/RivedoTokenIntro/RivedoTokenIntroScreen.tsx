import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Drawing } from '../../../Assets/drawings';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynCarousel } from '../../../Components/ZynCarousel';
import { ZynSafeAreaColored } from '../../../Components/ZynSafeAreaColored';
import { cmsText, useCms } from '../../../Services/content';
import { ApplicationStyles, font, Palette } from '../../../Theme';
import { texts } from './texts';
import { useRivedoTokenIntro } from './useRivedoTokenIntro';

const builtIn = [texts.screen1, texts.screen2, texts.screen3];

/** Tells what the phone's token is for. Every customer with an account needs one. */
export function RivedoTokenIntroScreen() {
  const { activate } = useRivedoTokenIntro();
  const components = useCms('RivedoTokenComponent');
  const pages = Array.from({ length: Math.max(builtIn.length, components.length) }, (_, index) => (
    <View key={index} style={styles.page}>
      <Drawing name="token" />
      <Text role="heading" style={styles.title}>
        {cmsText(components[index]?.title, texts.title)}
      </Text>
      <Text style={styles.text}>{cmsText(components[index]?.text, builtIn[index] ?? texts.screen3)}</Text>
    </View>
  ));
  return (
    <ZynSafeAreaColored customBackgroundColor={Palette.surface.main} lightStatusBar={false}>
      <ScrollView contentContainerStyle={styles.pages}>
        <ZynCarousel items={pages} />
      </ScrollView>
      <View style={styles.button}>
        <ZynButton buttonType="primary" text={texts.button} onPress={() => void activate()} />
      </View>
    </ZynSafeAreaColored>
  );
}

const styles = StyleSheet.create({
  pages: { flexGrow: 1, justifyContent: 'center', paddingVertical: 32 },
  page: { ...ApplicationStyles.column, alignItems: 'center', gap: 16, paddingHorizontal: 24 },
  title: { ...font('Bold', 21, 32), textAlign: 'center', color: Palette.text.main },
  text: { ...font('Regular', 14, 24), textAlign: 'center', color: Palette.text.main },
  button: { ...ApplicationStyles.column, padding: 20 },
});
