/**
 * In a browser, leaving a text field for nothing in particular counts as hiding the keyboard. The press that has done it
 * comes to its end first: what the listener moves would slip away under the finger.
 */
export function onKeyboardHidden(listener: () => void): () => void {
  const onFocusOut = ({ target, relatedTarget }: FocusEvent) => {
    if (isField(target) && !relatedTarget && document.hasFocus()) setTimeout(listener);
  };
  document.addEventListener('focusout', onFocusOut);
  return () => document.removeEventListener('focusout', onFocusOut);
}

const isField = (target: unknown) => target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement;

/** Brings the field that has the focus out from under what has come to lie over it. */
export function scrollToFocusedField(): void {
  const field = document.activeElement;
  if (isField(field)) field.scrollIntoView({ block: 'nearest' });
}

/** Some phones lay the keyboard over the page and push the page up: the app takes the room that is left, where it is. */
function makeRoom(seen: VisualViewport, root: HTMLElement): void {
  const fit = () => {
    // Whoever has zoomed in sees a part of the page, and wants it so.
    if (seen.scale > 1.01) return;
    root.style.height = `${seen.height}px`;
    root.style.transform = seen.pageTop ? `translateY(${seen.pageTop}px)` : '';
  };
  seen.addEventListener('scroll', fit);
  seen.addEventListener('resize', () => {
    fit();
    // Once the screen has been laid out anew.
    requestAnimationFrame(() =>
      requestAnimationFrame(() => {
        const field = document.activeElement;
        if (isField(field)) field?.scrollIntoView({ block: 'center' });
      }),
    );
  });
}

const root = typeof document === 'undefined' ? null : document.getElementById('root');
if (root && window.visualViewport) makeRoom(window.visualViewport, root);
