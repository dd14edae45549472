/** In a browser, leaving a text field for nothing in particular counts as hiding the keyboard. */
export function onKeyboardHidden(listener: () => void): () => void {
  const onFocusOut = ({ target, relatedTarget }: FocusEvent) => {
    const isField = target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement;
    if (isField && !relatedTarget && document.hasFocus()) listener();
  };
  document.addEventListener('focusout', onFocusOut);
  return () => document.removeEventListener('focusout', onFocusOut);
}
