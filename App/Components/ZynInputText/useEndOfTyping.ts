import { useEffect, useEffectEvent, useReducer, useRef } from 'react';
import type { ZynInputTextProps } from './props';

type End = 'onSubmitEditing' | 'onBlurAction';

/**
 * A busy phone reports the last key and the end of typing together. React hasn't rendered the key by then, and the
 * screen would finish the text without it: 125 € instead of 1250 €. So this waits for the render.
 */
export function useEndOfTyping(field: Pick<ZynInputTextProps, End>) {
  const hasNewText = useRef(false);
  const waiting = useRef<End[]>([]);
  const [, render] = useReducer((count: number) => count + 1, 0);
  const finish = useEffectEvent((end: End) => field[end]?.());
  useEffect(() => {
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
