import type { ReactNode } from 'react';
import { ScrollView, StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ZynLogo } from '../../Components/ZynLogo';
import { ZynText } from '../../Components/ZynText';
import { Palette, Space } from '../../Theme';

interface StartupPageProps {
  title: string;
  texts: string[];
  /** The button stays at the bottom while the texts scroll. */
  button?: ReactNode;
}

export function StartupPage({ title, texts, button }: StartupPageProps) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
      <StatusBar barStyle="dark-content" />
      <ScrollView contentContainerStyle={styles.content}>
        <ZynLogo />
        <ZynText as="title" style={styles.title}>
          {title}
        </ZynText>
        {texts.map((text) => (
          <ZynText key={text} style={styles.text}>
            {text}
          </ZynText>
        ))}
      </ScrollView>
      {button && <View style={styles.button}>{button}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Palette.surface.main },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: Space.page,
    paddingVertical: 32,
  },
  title: { marginTop: 40, marginBottom: Space.huge, textAlign: 'center' },
  text: { marginBottom: Space.huge, textAlign: 'center' },
  button: { padding: Space.page },
});
