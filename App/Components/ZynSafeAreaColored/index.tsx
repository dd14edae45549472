import type { PropsWithChildren } from 'react';
import { StatusBar, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Palette } from '../../Theme';

interface ZynSafeAreaColoredProps {
  customBackgroundColor?: string;
  lightStatusBar?: boolean;
}

/**
 * The outermost view of a screen. It gives the status bar and the area behind the content's round corners the header's
 * colour.
 */
export function ZynSafeAreaColored({
  children,
  customBackgroundColor: backgroundColor = Palette.rootScreen.backgroundColor,
  lightStatusBar = true,
}: PropsWithChildren<ZynSafeAreaColoredProps>) {
  return (
    <>
      <StatusBar barStyle={lightStatusBar ? 'light-content' : 'dark-content'} />
      <SafeAreaView edges={['top', 'left', 'right']} style={[styles.screen, { backgroundColor }]}>
        {children}
      </SafeAreaView>
      <SafeAreaView edges={['bottom']} style={styles.foot} />
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  foot: { backgroundColor: Palette.surface.main },
});
