import { useEffect, useState } from 'react';

/** How long the figures take to spin from the shortest duration to the longest and back, in ms. */
export const SPIN_DURATION = 2_400;

/**
 * Whether the figures spin: while the plans are loading, and for at least one full spin, so that they don't flicker.
 */
export function useSpin(isLoading: boolean): boolean {
  const [turn, setTurn] = useState<'none' | 'first' | 'more'>('none');
  if (isLoading && turn === 'none') setTurn('first');
  if (!isLoading && turn === 'more') setTurn('none');
  useEffect(() => {
    if (turn !== 'first') return;
    const timer = setTimeout(() => setTurn('more'), SPIN_DURATION);
    return () => clearTimeout(timer);
  }, [turn]);
  return isLoading || turn === 'first';
}
