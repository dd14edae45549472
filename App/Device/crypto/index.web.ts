// Browsers have `crypto.subtle` only on https and localhost. Without it the customer's token can't be stored, and each
// login would register one more phone at the bank. So the app doesn't start.
if (!globalThis.crypto.subtle) {
  const text = 'L’app funziona solo da un indirizzo sicuro: uno che inizia con https, oppure localhost.';
  document.body.style.cssText = 'padding: 24px; font: 18px/1.5 sans-serif';
  document.body.textContent = text;
  throw new Error(text);
}

export {};
