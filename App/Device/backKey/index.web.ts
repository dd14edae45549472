const handlers: (() => boolean)[] = [];

const stepOf = (state: unknown): number => (state as { step?: number } | null)?.step ?? 0;

/**
 * The browser's Back button is the back key. Browsers pass over entries of the history on which nobody has pressed
 * anything, and so would leave the app: each press leads on to an entry of its own, and as many steps lead back.
 */
function listen() {
  let step = stepOf(window.history.state);
  const goAhead = () => {
    step += 1;
    window.history.pushState({ step }, '');
  };
  if (step === 0) goAhead();
  window.addEventListener('click', goAhead, true);
  window.addEventListener('keydown', ({ key }) => key === 'Enter' && goAhead(), true);
  window.addEventListener('popstate', ({ state }) => {
    const isForward = stepOf(state) > step;
    step = stepOf(state);
    if (isForward) return;
    // There is always one ahead: Back never leaves the app.
    if (step === 0) goAhead();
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
