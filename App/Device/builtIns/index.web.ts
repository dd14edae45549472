// Browsers offer `crypto.subtle` only on https and localhost. Without it the app can't store the customer's token, so
// each login would register another phone at the bank. That's why the app doesn't start.
if (!globalThis.crypto.subtle) {
  const text = 'L’app funziona solo da un indirizzo sicuro: uno che inizia con https, oppure localhost.';
  document.body.style.cssText = 'padding: 24px; font: 18px/1.5 sans-serif';
  document.body.textContent = text;
  throw new Error(text);
}

export {};
