/** The browser's Back button is the back key. The page keeps one entry of its own ahead, so Back never leaves the app. */
const handlers: (() => boolean)[] = [];

function stayHere() {
  window.history.pushState({ zynera: true }, '');
}

if (typeof window !== 'undefined' && window.history) {
  stayHere();
  window.addEventListener('popstate', () => {
    stayHere();
    for (const handler of handlers.toReversed()) if (handler()) return;
  });
}

export function onBackKey(handler: () => boolean): () => void {
  handlers.push(handler);
  return () => {
    const position = handlers.indexOf(handler);
    if (position >= 0) handlers.splice(position, 1);
  };
}
