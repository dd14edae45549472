const events = ['keydown', 'wheel', 'pointerdown'] as const;

/** Keys and the mouse's wheel are no touches, but somebody is there all the same. */
export function onActivity(listener: () => void): () => void {
  // On the way down: nobody can keep them to himself.
  const options = { capture: true, passive: true };
  for (const event of events) document.addEventListener(event, listener, options);
  return () => {
    for (const event of events) document.removeEventListener(event, listener, options);
  };
}
