import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ReactNode, RefObject } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { onKeyboardHidden, showField } from '../../Device/keyboard';
import { ApplicationStyles, Palette, Space } from '../../Theme';
import { PinnedGround } from '../PinnedGround';
import { scrollPadding } from '../scrollPadding';
import { useZynScroller } from './ScrollContext';

/** What a field needs above the pinned element, in the middle of the rest. */
const ROOM_FOR_FIELD = 80;

interface ZynContainerProps {
  children?: ReactNode;
  /** Stays at the bottom edge, above the keyboard: as a rule the screen's main button. */
  bottomElement?: ReactNode;
  bottomElementStyle?: StyleProp<ViewStyle>;
  disableBottomElementPadding?: boolean;
  backgroundColor?: string;
  /** The radius of the two upper corners. */
  round?: number;
  /** Of the content. With a `flex` the content fills the sheet, and scrolls only when it doesn't fit. */
  style?: StyleProp<ViewStyle>;
  scrollRef?: RefObject<ScrollView | null>;
  /** For content that scrolls by itself, like a long list. */
  scrollDisabled?: boolean;
  /** How much of its bottom edge something else floats over. */
  covered?: number;
  /** A finger begins to move the content: open rows close. */
  onScrollStart?: () => void;
}

/** The body of a screen: a sheet with round corners under the header. */
export function ZynContainer({
  children,
  bottomElement,
  bottomElementStyle,
  disableBottomElementPadding,
  backgroundColor = Palette.surface.main,
  round = 24,
  style,
  scrollRef,
  scrollDisabled,
  covered = 0,
  onScrollStart,
}: ZynContainerProps) {
  const [bottomHeight, setBottomHeight] = useState(0);
  const [height, setHeight] = useState(0);
  // With the keyboard open on a low screen it would lie over the field that is typed into: there it follows the content.
  const isPinned = !!scrollDisabled || height === 0 || height > 2 * bottomHeight + ROOM_FOR_FIELD;
  // A field may have taken the focus before anybody knew how high it is.
  useEffect(showField, [bottomHeight]);
  const scroller = useZynScroller();
  const ownRef = useRef<ScrollView>(null);
  const scroll = scrollRef ?? ownRef;
  useScrollToTop(scroll);
  const { flex, ...contentStyle } = StyleSheet.flatten(style) ?? {};
  const room = bottomElement ? <View style={{ height: bottomHeight }} /> : null;
  const bottom = !!bottomElement && (
    <View
      style={[isPinned && styles.bottom, !disableBottomElementPadding && styles.bottomRoom, bottomElementStyle]}
      onLayout={({ nativeEvent }) => setBottomHeight(nativeEvent.layout.height)}
    >
      {isPinned && <PinnedGround />}
      <View style={!disableBottomElementPadding && styles.bottomElement}>{bottomElement}</View>
    </View>
  );
  return (
    <KeyboardAvoidingView
      behavior="padding"
      style={[styles.sheet, { backgroundColor, borderTopLeftRadius: round, borderTopRightRadius: round }]}
    >
      <View style={styles.fill} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
        {scrollDisabled ? (
          <View style={styles.fill}>
            <View style={[styles.fill, style]}>{children}</View>
            {room}
          </View>
        ) : (
          <ScrollView
            ref={scroll}
            bounces={false}
            showsVerticalScrollIndicator={false}
            keyboardShouldPersistTaps="handled"
            scrollEventThrottle={16}
            onScroll={({ nativeEvent }) => scroller.updateOffset(nativeEvent.contentOffset.y)}
            onScrollBeginDrag={onScrollStart}
            style={[styles.fill, scrollPadding(isPinned ? bottomHeight + covered : covered)]}
            contentContainerStyle={flex ? styles.grow : undefined}
          >
            <View style={[!!flex && styles.grow, contentStyle]}>{children}</View>
            {isPinned ? room : bottom}
          </ScrollView>
        )}
        {isPinned && bottom}
      </View>
    </KeyboardAvoidingView>
  );
}

/** When the keyboard goes, the content is back at its top. */
function useScrollToTop(view: RefObject<ScrollView | null>): void {
  const navigation = useContext(NavigationContext);
  const scrollUp = useEffectEvent(() => {
    if (navigation?.isFocused() ?? true) view.current?.scrollTo({ y: 0 });
  });
  useEffect(() => onKeyboardHidden(() => scrollUp()), []);
}

const styles = StyleSheet.create({
  sheet: { flex: 1, overflow: 'hidden' },
  fill: { flex: 1 },
  grow: { flexGrow: 1 },
  bottom: { position: 'absolute', left: 0, right: 0, bottom: 0, zIndex: 2 },
  bottomRoom: { paddingTop: 10 },
  bottomElement: { ...ApplicationStyles.column, padding: Space.page },
});
