import { useEffect, useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

/** A press within this time after a page has appeared was meant for the previous page, in ms. */
const READING_TIME = 400;

/** Browsers count the presses of a double tap. Phones don't, so there every press may be the second one. */
function canBeSecondPress(event?: GestureResponderEvent): boolean {
  if (!event) return false;
  const { detail = 2 } = event.nativeEvent as { detail?: number };
  return detail > 1;
}

/**
 * For pages that follow each other with a button in the same place. Returns a check for the second press of a double
 * tap: the first press has opened the current page, and the second one must not confirm the page unread.
 */
export function useDoubleTap(page: string): (event?: GestureResponderEvent) => boolean {
  const shownAt = useRef(0);
  useEffect(() => {
    shownAt.current = performance.now();
  }, [page]);
  return (event) => canBeSecondPress(event) && performance.now() - shownAt.current < READING_TIME;
}
