const handlers: (() => boolean)[] = [];

const stepOf = (state: unknown): number => (state as { step?: number } | null)?.step ?? 0;

/**
 * Makes the browser's Back button work like a phone's back key. Browsers skip history entries on which the customer has
 * pressed nothing, so Back would leave the app. That's why each press adds a history entry, to which Back can return.
 */
function listen() {
  let step = stepOf(window.history.state);
  const addEntry = () => {
    step += 1;
    window.history.pushState({ step }, '');
  };
  if (step === 0) addEntry();
  window.addEventListener('click', addEntry, true);
  window.addEventListener('keydown', ({ key }) => key === 'Enter' && addEntry(), true);
  window.addEventListener('popstate', ({ state }) => {
    const isForward = stepOf(state) > step;
    step = stepOf(state);
    if (isForward) return;
    // Adds a history entry when the customer has gone back to the first one, so that Back never leaves the app.
    if (step === 0) addEntry();
    for (const handler of handlers.toReversed()) if (handler()) return;
  });
}
if (typeof window !== 'undefined' && window.history) listen();

export function onBackKey(handler: () => boolean): () => void {
  handlers.push(handler);
  return () => {
    const position = handlers.indexOf(handler);
    if (position >= 0) handlers.splice(position, 1);
  };
}
