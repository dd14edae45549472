import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { getNavigationState } from '../../Services/navigation';

/** For the home's tabs: the customer comes back to it from a screen that may have changed something. */
export function useReturn(onReturn: () => void): void {
  const isFocused = useIsFocused();
  const leftFor = useRef<string>(undefined);
  const comeBack = useEffectEvent(onReturn);
  useEffect(() => {
    if (!isFocused) leftFor.current = getNavigationState().at(-1)?.name;
    else if (leftFor.current && leftFor.current !== 'TransactionDetails') comeBack();
  }, [isFocused]);
}
