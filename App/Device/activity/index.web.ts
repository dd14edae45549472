const events = ['keydown', 'wheel', 'pointerdown'] as const;

/** Keys and the mouse wheel also show that the customer is active, but the app's root view detects only touches. */
export function onActivity(listener: () => void): () => void {
  // Listens in the capture phase, so that a component can't hide an event by stopping its propagation.
  const options = { capture: true, passive: true };
  for (const event of events) document.addEventListener(event, listener, options);
  return () => {
    for (const event of events) document.removeEventListener(event, listener, options);
  };
}
