import { useEffect, useState } from 'react';

/** From the first duration to the last and back. */
export const TURN = 2_400;

/** Plans that are on their way turn by like the reels of a machine: for at least one whole turn, so that nothing flickers. */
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
