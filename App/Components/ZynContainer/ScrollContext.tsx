import { createContext, useContext, useState } from 'react';
import type { PropsWithChildren } from 'react';

const notScrolled = {
  opacity: 0,
  backTitleOpacity: 0,
  maxOffset: 0,
  offset: 0,
  titleShowing: false,
  backTitleShowing: false,
  updateOffset: (_offset: number) => {},
};

const ScrollContext = createContext(notScrolled);

/**
 * How far the screen is scrolled: `ZynContainer` reports the position, and `ZynHeader` fades its titles accordingly.
 */
export const useZynScroller = () => useContext(ScrollContext);

const maxOffset = 30;

export function ScrollContextProvider({ children }: PropsWithChildren) {
  const [y, updateOffset] = useState(0);
  const opacity = Math.min(1, Math.max(0, (y * maxOffset) / 1000));
  const showing = y > maxOffset;
  const scroller = {
    opacity,
    backTitleOpacity: opacity,
    maxOffset,
    offset: Math.min(maxOffset, Math.max(0, y)),
    titleShowing: showing,
    backTitleShowing: showing,
    updateOffset,
  };
  return <ScrollContext value={scroller}>{children}</ScrollContext>;
}
