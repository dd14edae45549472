import { useEffect, useEffectEvent, useReducer, useRef } from 'react';
import type { ZynInputTextProps } from './props';

type End = 'onSubmitEditing' | 'onBlurAction';

/**
 * A busy phone reports the last key and the end of typing together. React hasn't rendered the key by then, and the
 * screen would finish the text without it: 125 € instead of 1250 €. So this waits for the render and, in a drawer, until
 * the owner's new value has arrived (`isUpToDate`).
 */
export function useEndOfTyping(field: Pick<ZynInputTextProps, End>, isUpToDate: boolean) {
  const hasNewText = useRef(false);
  const waiting = useRef<End[]>([]);
  const [, render] = useReducer((count: number) => count + 1, 0);
  const finish = useEffectEvent((end: End) => field[end]?.());
  useEffect(() => {
    if (!isUpToDate) return;
    hasNewText.current = false;
    for (const end of waiting.current.splice(0)) finish(end);
  });
  return {
    noteKey: () => {
      hasNewText.current = true;
    },
    end: (end: End) => {
      if (!hasNewText.current) return field[end]?.();
      waiting.current.push(end);
      render();
    },
  };
}
