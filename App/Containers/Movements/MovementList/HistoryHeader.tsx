import { useRef, useState } from 'react';
import type { ReactNode } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { HomeHeaderButtons } from '../../../Components/HomeHeaderButtons';
import { ZynHeader } from '../../../Components/ZynHeader';
import { font, Palette, Space } from '../../../Theme';

interface HistoryHeaderProps {
  bigTitle: string;
  backButtonText: string;
  backNavigation: () => void;
  /**
   * `true`: buttons for messages, requests and help, or only help once the title has scrolled away. `'help'`: no
   * buttons at first, and help once the title has scrolled away.
   */
  withButtons: boolean | 'help';
}

const COLLAPSE_DISTANCE = 56;

/** The header of a list whose large title scrolls away. A small title in the header then replaces it. */
export function useCollapsingHeader({ bigTitle, backButtonText, backNavigation, withButtons }: HistoryHeaderProps) {
  const [collapseProgress] = useState(() => new Animated.Value(0));
  const [collapsed, setCollapsed] = useState(false);
  const last = useRef(0);

  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): void {
    const now = Math.min(1, Math.max(0, nativeEvent.contentOffset.y / COLLAPSE_DISTANCE));
    if (now === last.current) return;
    last.current = now;
    collapseProgress.setValue(now);
    setCollapsed(now > 0.75);
  }

  const large = collapseProgress.interpolate({ inputRange: [0.5, 1], outputRange: [1, 0], extrapolate: 'clamp' });
  const small = collapseProgress.interpolate({ inputRange: [0.5, 1], outputRange: [0, 1], extrapolate: 'clamp' });
  const back = { backButton: true, onPressBackButton: backNavigation };
  return {
    onScroll,
    bar: (
      <View>
        <Layer opacity={large} shown={!collapsed}>
          <ZynHeader
            {...back}
            backButtonText={backButtonText}
            rightElement1={withButtons === true && <HomeHeaderButtons />}
          />
        </Layer>
        <View style={StyleSheet.absoluteFill} pointerEvents={collapsed ? 'auto' : 'none'}>
          <Layer opacity={small} shown={collapsed}>
            <ZynHeader
              {...back}
              smallTitle={bigTitle}
              rightElement1={withButtons && <HomeHeaderButtons showOnlyHelpButton />}
            />
          </Layer>
        </View>
      </View>
    ),
    title: (
      <Text role="heading" aria-hidden={collapsed} style={styles.title}>
        {bigTitle}
      </Text>
    ),
  };
}

interface LayerProps {
  opacity: Animated.AnimatedInterpolation<number>;
  shown: boolean;
  children: ReactNode;
}

const Layer = ({ opacity, shown, children }: LayerProps) => (
  <Animated.View style={{ opacity }} aria-hidden={!shown} {...{ inert: !shown }}>
    {children}
  </Animated.View>
);

export const FixedHeader = ({ backNavigation, withButtons, ...texts }: HistoryHeaderProps) => (
  <ZynHeader {...texts} onPressBackButton={backNavigation} rightElement1={withButtons && <HomeHeaderButtons />} />
);

const styles = StyleSheet.create({
  title: {
    ...font('Bold', 24, 32),
    marginHorizontal: Space.page,
    marginBottom: Space.huge,
    color: Palette.text.onColor,
  },
});
