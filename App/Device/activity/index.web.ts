const events = ['keydown', 'wheel', 'pointerdown'] as const;

/** Keys and the mouse wheel also show that the customer is active, but the app's root view detects only touches. */
export function onActivity(listener: () => void): () => void {
  // The capture phase: a component that stops an event's propagation can't hide it from the listener.
  const options = { capture: true, passive: true };
  for (const event of events) document.addEventListener(event, listener, options);
  return () => {
    for (const event of events) document.removeEventListener(event, listener, options);
  };
}
