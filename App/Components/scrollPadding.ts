import type { ViewStyle } from 'react-native';

/**
 * For a scroller that something pinned lies over: a browser scrolls what gets the focus out from under it. A phone's screen
 * reader does so by itself.
 */
export const scrollPadding = (bottom = 0, top = 0): ViewStyle =>
  ({ scrollPaddingBottom: bottom, scrollPaddingTop: top }) as object;

/** For a field: what stands under it, a hint or an error, comes into view with it. */
export const roomForHelp: ViewStyle = { scrollMarginBottom: 40 } as object;
