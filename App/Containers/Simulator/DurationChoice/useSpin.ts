import { useEffect, useState } from 'react';

/** One turn of the reels, from the first duration to the last and back, in ms. */
export const TURN = 2_400;

/** Whether the reels turn: while the plans are loading, and for at least one whole turn, so that they don't flicker. */
export function useSpin(isLoading: boolean): boolean {
  const [turn, setTurn] = useState<'none' | 'first' | 'more'>('none');
  if (isLoading && turn === 'none') setTurn('first');
  if (!isLoading && turn === 'more') setTurn('none');
  useEffect(() => {
    if (turn !== 'first') return;
    const timer = setTimeout(() => setTurn('more'), TURN);
    return () => clearTimeout(timer);
  }, [turn]);
  return isLoading || turn === 'first';
}
