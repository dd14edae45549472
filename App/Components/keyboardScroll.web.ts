import { useEffect } from 'react';
import type { RefObject } from 'react';
import type { ScrollView } from 'react-native';

const controls = '[tabindex="0"], input, textarea';

/**
 * Lets the Tab key reach a scroll view that contains only text, so that the arrow keys can scroll it. Safari offers this
 * only for elements with a `tabindex`.
 */
export function useKeyboardScroll(view: RefObject<ScrollView | null>): void {
  useEffect(() => {
    const area: unknown = view.current;
    if (!(area instanceof HTMLElement)) return;
    const update = () => {
      if (area.scrollHeight > area.clientHeight && !area.querySelector(controls)) area.tabIndex = 0;
      else area.removeAttribute('tabindex');
    };
    const observer = new ResizeObserver(update);
    for (const part of [area, ...area.children]) observer.observe(part);
    return () => observer.disconnect();
  }, [view]);
}
