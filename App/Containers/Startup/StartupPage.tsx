import type { ReactNode } from 'react';
import { ScrollView, StatusBar, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ZynLogo } from '../../Components/ZynLogo';
import { font, Palette } from '../../Theme';

interface StartupPageProps {
  brand?: 'Zynera';
  title: string;
  texts: string[];
  /** Stays at the bottom while the rest scrolls. */
  button?: ReactNode;
}

/** The look of the pages at which the start stops. */
export function StartupPage({ brand, title, texts, button }: StartupPageProps) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
      <StatusBar barStyle="dark-content" />
      <ScrollView contentContainerStyle={styles.content}>
        <ZynLogo brand={brand} />
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        {texts.map((text) => (
          <Text key={text} style={styles.text}>
            {text}
          </Text>
        ))}
      </ScrollView>
      {button && <View style={styles.button}>{button}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Palette.surface.main },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 20, paddingVertical: 32 },
  title: { ...font('Bold', 21, 32), marginTop: 40, marginBottom: 24, textAlign: 'center', color: Palette.text.main },
  text: { ...font('Regular', 15, 26), marginBottom: 24, textAlign: 'center', color: Palette.text.main },
  button: { padding: 20 },
});
