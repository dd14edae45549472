import { settings } from '../../Utils/settings';
import { bankHosts } from '../../Utils/webAddress';

/** Any value as part of a script: nothing in it can end the text that it stands in. */
export const literal = (value: unknown): string =>
  JSON.stringify(value ?? null)
    .replaceAll('<', '\\u003c')
    .replaceAll('\u2028', '\\u2028')
    .replaceAll('\u2029', '\\u2029');

interface Opened {
  /** What the app has opened. */
  uri: string;
  /** A style sheet for the pages at that address. */
  customCssStyle?: string | null;
}

/** The scripts run in every page that the customer comes to, and do nothing in those of strangers. */
const forOurPages = ({ uri, customCssStyle }: Opened, work: string) => `(() => {
  // Nobody who is called from here can read this script.
  'use strict';
  const { protocol, hostname, origin, href } = location;
  const isSafe = protocol === 'https:';
  const isBank = origin === ${literal(new URL(settings.baseURL).origin)} || (isSafe &&
    ${literal(bankHosts())}.some((host) => hostname === host || hostname.endsWith('.' + host)));
  const uri = ${literal(uri)};
  if (!isBank && !(isSafe && hostname === new URL(uri).hostname)) return;

  const css = ${literal(customCssStyle)};
  function setStyle() {
    document.querySelector('head .customCSS')?.remove();
    if (!css || !document.head || href.split('?')[0] !== uri.split('?')[0]) return;
    const style = document.createElement('style');
    style.className = 'customCSS';
    style.textContent = css;
    document.head.append(style);
  }
  setStyle();
${work}
})()`;

/** Puts the phone's own identifier into the requests of the bank's pages, whatever they put there themselves. */
export const getInjectedJsBeforeContentLoaded = (opened: Opened, hashedDeviceIdentifier?: string): string =>
  forOurPages(
    opened,
    hashedDeviceIdentifier
      ? `  if (!isBank) return;
  const set = XMLHttpRequest.prototype.setRequestHeader;
  XMLHttpRequest.prototype.setRequestHeader = function (name, value) {
    const isDevice = String(name).toLowerCase() === 'x-device-identifier';
    return set.call(this, name, isDevice ? ${literal(hashedDeviceIdentifier)} : value);
  };`
      : '',
  );

/**
 * Makes a page of the bank's site one of the app's: its header goes, new windows stay here, and documents that it would
 * hand to a browser go to the app.
 */
export const getOtherInjectedJs = (opened: Opened): string =>
  forOurPages(
    opened,
    `  const tell = (kind, content) => window.ReactNativeWebView.postMessage(kind + JSON.stringify(content));

  function sendPdf(address) {
    fetch(address).then((answer) => answer.blob()).then((blob) => {
      if (blob.type !== 'application/pdf') return;
      const reader = new FileReader();
      reader.onload = () => tell('filedownloadblob-', { error: null, base64String: reader.result.split(',')[1] });
      reader.onerror = () => tell('filedownloadblob-', { error: String(reader.error), base64String: null });
      reader.readAsDataURL(blob);
    }).catch(() => {});
  }

  const open = window.open.bind(window);
  window.open = (address = '', target = '_blank', ...rest) => {
    const text = String(address);
    if (text.startsWith('blob:')) return void sendPdf(text);
    if (target !== '_blank') return open(address, target, ...rest);
    // The page is about to say where its new window goes.
    if (text === 'about:blank') return window;
    setTimeout(() => open(text, '_self'), 1000);
    return null;
  };

  // The form leads to a document or to another page. Only the app can tell: it asks, and the page must not.
  const find = document.getElementById.bind(document);
  document.getElementById = (id) => (id === 'formForRed' ? { submit() {} } : find(id));

  function cleanUp() {
    document.querySelector('zyn-ac-header, [name="zyn-ac-header"]')?.remove();
    const header = document.querySelector('header');
    if (header && (header.className === 'header bh-header' || header.className.includes('zy-header'))) header.remove();
    document.querySelector('.zy-title-bar.zy-bar-sticky')?.remove();
    const form = find('formForRed');
    if (!form) return;
    const inputs = Array.from(form.elements, ({ name, value }) => ({ name, value }));
    const [method, action] = ['method', 'action'].map((name) => form.getAttribute(name));
    form.remove();
    tell('filedownload-', { inputs, method, action, cookie: document.cookie, domain: location.origin });
  }
  cleanUp();
  new MutationObserver(cleanUp).observe(document.body, { childList: true });`,
  );

export interface RedirectForm {
  action: string;
  inputs: { name: string; value: string }[];
}

/** Sends the page on to what its form leads to, which was no document. */
export const resubmit = ({ action, inputs }: RedirectForm): string => `(() => {
  document.getElementById('formForRed2')?.remove();
  const form = document.createElement('form');
  Object.assign(form, { id: 'formForRed2', method: 'POST', target: '_self', action: ${literal(action)} });
  for (const { name, value } of ${literal(inputs)}) {
    form.append(Object.assign(document.createElement('input'), { type: 'hidden', name, value }));
  }
  document.body.append(form);
  HTMLFormElement.prototype.submit.call(form);
})()`;
