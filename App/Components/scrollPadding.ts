import type { ViewStyle } from 'react-native';

/**
 * For a scroll view with elements pinned over its edges: `bottom` and `top` are their heights. Browsers then scroll a
 * focused field out from behind them. Phones ignore this style.
 */
export const scrollPadding = (bottom = 0, top = 0): ViewStyle =>
  ({ scrollPaddingBottom: bottom, scrollPaddingTop: top }) as object;

/** For a text field: when a browser scrolls to the field, the hint or error below it comes into view, too. */
export const roomForHelp: ViewStyle = { scrollMarginBottom: 40 } as object;
