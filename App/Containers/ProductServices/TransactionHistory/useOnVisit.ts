import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import type { BauResponse } from '../../../Models/bank';

/**
 * What a servlet says, asked for each time the customer comes to the screen: they may have changed it on another one.
 * Until the answer is there, `known` or the one before stays.
 */
export function useOnVisit<Content>(
  ask: () => Promise<BauResponse<Content[]> | undefined>,
  { known, onFail }: { known?: Content | null; onFail?: (error: unknown) => void } = {},
): Content | null | undefined {
  const [content, setContent] = useState(known);
  const isFocused = useIsFocused();
  const request = useEffectEvent(ask);
  const fail = useEffectEvent((error: unknown) => onFail?.(error));
  useEffect(() => {
    if (!isFocused) return;
    let awaited = true;
    request().then((answer) => {
      if (awaited && answer) setContent(answer.objReturn[0]);
    }, fail);
    return () => {
      awaited = false;
    };
  }, [isFocused]);
  return content;
}
