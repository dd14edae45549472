import { settings } from '../../Utils/settings';
import { bankHosts } from '../../Utils/webAddress';

/** Turns a value into a JavaScript literal. Escapes the characters with which a value could break out of the script. */
export const literal = (value: unknown): string =>
  JSON.stringify(value ?? null)
    .replaceAll('<', '\\u003c')
    .replaceAll('\u2028', '\\u2028')
    .replaceAll('\u2029', '\\u2029');

interface OpenedPage {
  /** The address that the app has opened in the web view. */
  uri: string;
  /** A style sheet for the page at `uri`. */
  customCssStyle?: string | null;
}

/**
 * Wraps a script for the web view, which runs it in every page. The script does nothing outside the bank's sites and
 * the site of `uri`.
 */
const forOurPages = ({ uri, customCssStyle }: OpenedPage, work: string) => `(() => {
  // In strict mode, the page's functions can't read this script through Function.caller.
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

/**
 * Returns the script to run before a page loads. In the bank's pages it replaces the device identifier in requests with
 * the phone's.
 */
export const getInjectedJsBeforeContentLoaded = (opened: OpenedPage, hashedDeviceIdentifier?: string): string =>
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
 * Returns a script that fits the bank's pages into the app: it removes the page's header, opens new windows in the same
 * web view, and sends documents to the app instead of the browser.
 */
export const getOtherInjectedJs = (opened: OpenedPage): string =>
  forOurPages(
    opened,
    `  const sendToApp = (kind, content) => window.ReactNativeWebView.postMessage(kind + JSON.stringify(content));

  function sendPdf(address) {
    fetch(address).then((answer) => answer.blob()).then((blob) => {
      if (blob.type !== 'application/pdf') return;
      const reader = new FileReader();
      reader.onload = () => sendToApp('filedownloadblob-', { error: null, base64String: reader.result.split(',')[1] });
      reader.onerror = () => sendToApp('filedownloadblob-', { error: String(reader.error), base64String: null });
      reader.readAsDataURL(blob);
    }).catch(() => {});
  }

  const open = window.open.bind(window);
  window.open = (address = '', target = '_blank', ...rest) => {
    const text = String(address);
    if (text.startsWith('blob:')) return void sendPdf(text);
    if (target !== '_blank') return open(address, target, ...rest);
    // The page sets the address of its new window afterwards, so it gets the current window.
    if (text === 'about:blank') return window;
    setTimeout(() => open(text, '_self'), 1000);
    return null;
  };

  // The form leads to a document or to another page. The app sends the form to find out, so the page must not send it.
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
    sendToApp('filedownload-', { inputs, method, action, cookie: document.cookie, domain: location.origin });
  }
  cleanUp();
  new MutationObserver(cleanUp).observe(document.body, { childList: true });`,
  );

export interface RedirectForm {
  action: string;
  inputs: { name: string; value: string }[];
}

/**
 * Returns a script with which the page sends its form itself. Does nothing on pages of another `origin`, which may have
 * opened meanwhile: a partner's form must not be sent in the bank's name.
 */
export const resubmit = ({ action, inputs }: RedirectForm, origin: string): string => `(() => {
  if (location.origin !== ${literal(origin)}) return;
  document.getElementById('formForRed2')?.remove();
  const form = document.createElement('form');
  Object.assign(form, { id: 'formForRed2', method: 'POST', target: '_self', action: ${literal(action)} });
  for (const { name, value } of ${literal(inputs)}) {
    form.append(Object.assign(document.createElement('input'), { type: 'hidden', name, value }));
  }
  document.body.append(form);
  HTMLFormElement.prototype.submit.call(form);
})()`;
