import { useEffect, useEffectEvent, useLayoutEffect } from 'react';
import type { RefObject } from 'react';
import type { View } from 'react-native';
import { focusHeading, headingInView } from '../headingFocus';

const isElement = (value: unknown): value is HTMLElement => value instanceof HTMLElement;

/** A dialog bears a name, takes the focus when it opens, and Escape closes the uppermost one. */
export function useDialog(view: RefObject<View | null>, name: string | undefined, onEscape: () => void): void {
  useEffect(() => {
    const dialog: unknown = view.current;
    if (!isElement(dialog)) return;
    // Without a name it is called by its heading, which changes with its pages.
    if (!name) dialog.setAttribute('aria-label', dialog.querySelector('h1, [role="heading"]')?.textContent ?? '');
    // What had the focus may have gone with the page before; on its way from one control to the next it is nowhere, too.
    const timer = setTimeout(() => document.activeElement === document.body && dialog.focus({ preventScroll: true }));
    return () => clearTimeout(timer);
  });

  const press = useEffectEvent(({ key }: KeyboardEvent) => {
    const dialogs = document.querySelectorAll('[role="dialog"]');
    if (key === 'Escape' && dialogs[dialogs.length - 1] === (view.current as unknown)) onEscape();
  });

  useEffect(() => {
    const dialog: unknown = view.current;
    if (isElement(dialog) && !dialog.contains(document.activeElement)) dialog.focus({ preventScroll: true });
    const onKey = (event: KeyboardEvent) => press(event);
    // On the way down: a text field keeps its keys to itself on the way up.
    document.addEventListener('keydown', onKey, true);
    return () => document.removeEventListener('keydown', onKey, true);
  }, [view]);
}

/**
 * Gives the focus back to the control that had it before the dialog opened. When the customer has chosen something else to
 * look at, its heading has it: the menu's tab is still there, but at the end of what they asked for.
 */
export function useFocusBack(open: boolean): void {
  useLayoutEffect(() => {
    if (!open) return;
    const before = document.activeElement;
    const heading = headingInView();
    return () => {
      // Not before what lies beneath can be reached again.
      setTimeout(() => {
        if (isElement(before) && headingInView() === heading) before.focus({ preventScroll: true });
        focusHeading();
      });
    };
  }, [open]);
}
