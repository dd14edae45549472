/**
 * Browsers don't report when the keyboard closes. So it counts as closed when a text field loses the focus and nothing
 * else gets it. The listener runs after the current press: if it scrolled earlier, the pressed button would move away.
 */
export function onKeyboardHidden(listener: () => void): () => void {
  const onFocusOut = ({ target, relatedTarget }: FocusEvent) => {
    if (isField(target) && !relatedTarget && document.hasFocus()) setTimeout(listener);
  };
  document.addEventListener('focusout', onFocusOut);
  return () => document.removeEventListener('focusout', onFocusOut);
}

const isField = (target: unknown) => target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement;

export function scrollToFocusedField(): void {
  const field = document.activeElement;
  if (isField(field)) field.scrollIntoView({ block: 'nearest' });
}

/** Some phones lay the keyboard over the page and push the page up. This shrinks the app to the part still visible. */
function fitAboveKeyboard(viewport: VisualViewport, root: HTMLElement): void {
  const fit = () => {
    // A customer who has zoomed in sees only part of the page, too: the app must not shrink to that part.
    if (viewport.scale > 1.01) return;
    root.style.height = `${viewport.height}px`;
    root.style.transform = viewport.pageTop ? `translateY(${viewport.pageTop}px)` : '';
  };
  viewport.addEventListener('scroll', fit);
  viewport.addEventListener('resize', () => {
    fit();
    // After two frames the screen has its new layout.
    requestAnimationFrame(() =>
      requestAnimationFrame(() => {
        const field = document.activeElement;
        if (isField(field)) field?.scrollIntoView({ block: 'center' });
      }),
    );
  });
}

const root = typeof document === 'undefined' ? null : document.getElementById('root');
if (root && window.visualViewport) fitAboveKeyboard(window.visualViewport, root);

export const useKeyboardTop = (): number => Infinity;
