import { useEffect, useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

/** In milliseconds: nobody reads a page sooner. */
const UNREAD = 400;

/** Browsers count the presses of a double tap. Phones don't: there any may be the second one. */
function canBeSecondPress(event?: GestureResponderEvent): boolean {
  if (!event) return false;
  const { detail = 2 } = event.nativeEvent as { detail?: number };
  return detail > 1;
}

/**
 * Tells the second press of a double tap whose first one has led to the page that shows now: one that is filled in already
 * would be gone unseen.
 */
export function useDoubleTap(page: string): (event?: GestureResponderEvent) => boolean {
  const shownAt = useRef(0);
  useEffect(() => {
    shownAt.current = performance.now();
  }, [page]);
  return (event) => canBeSecondPress(event) && performance.now() - shownAt.current < UNREAD;
}
