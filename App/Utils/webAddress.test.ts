import { URL as PhonesURL } from 'whatwg-url-minimum';
import { settings } from './settings';
import { getCookieDomainFromUri, isBankPage, isPartnerPage, isTrustedPage, toWebAddress } from './webAddress';

Object.assign(settings, {
  baseURL: 'https://www.banca.example',
  baseApiURL: 'https://www.banca.example/api',
  baseBancaDigitaleURL: 'https://digitale.banca.example/app',
  baseCmsURL: 'https://www.banca.example/content',
  baseCmsURLBancaDigitale: 'https://www.banca.example/content',
  baseCmsURLAssistenza: 'https://www.banca.example/content',
  trackingRequestInProgress: 'https://richieste.example',
  trustedHosts: ['partner.example'],
});

// Phones parse addresses with a different `URL` class than browsers and Node.js.
describe.each([
  ['browsers', URL],
  ['phones', PhonesURL],
])('with the `URL` class of %s', (_, Parser) => {
  beforeAll(() => void (globalThis.URL = Parser as typeof URL));

  test.each([
    ['https://www.banca.example/aiuto?x=1'],
    ['HTTPS://WWW.BANCA.EXAMPLE'],
    ['https://banca.example/'],
    ['https://nuovo.banca.example:8443/'],
    ['https://richieste.example/123'],
  ])('%s is a page of the bank', (address) => expect(isBankPage(address)).toBe(true));

  test.each([
    ['http://www.banca.example/'],
    ['https://www.banca.example.evil.example/'],
    ['https://evilbanca.example/'],
    ['https://www.banca.example@evil.example/'],
    ['https://evil.example\\.banca.example/'],
    ['https://evil.example#.banca.example'],
    ['https://evil.example?https://www.banca.example'],
    ['https://user:password@www.banca.example/'],
    ['https://bаnca.example/'],
    ['https://partner.example/'],
    ['//www.banca.example/'],
    ['javascript:location="https://www.banca.example"'],
    ['data:text/html,https://www.banca.example'],
    ['file://www.banca.example/etc'],
    ['intent://www.banca.example/#Intent;scheme=https;end'],
    ['www.banca.example'],
    [''],
    [undefined],
  ])('%s is no page of the bank', (address) => expect(isBankPage(address)).toBe(false));
});

test('the app trusts pages of the bank and of the host that it opened', () => {
  const openedPage = 'https://firma.example/inizio';
  expect(isTrustedPage('https://firma.example/fine?signatureCompleted=OK', openedPage)).toBe(true);
  expect(isTrustedPage('https://www.banca.example/fine', openedPage)).toBe(true);
  expect(isTrustedPage('http://firma.example/fine', openedPage)).toBe(false);
  expect(isTrustedPage('https://www.firma.example/fine', openedPage)).toBe(false);
  expect(isTrustedPage('nothing', 'nothing')).toBe(false);
});

test('partner pages must use HTTPS and one of the trusted hosts', () => {
  expect(['https://partner.example/a', 'https://app.partner.example'].map(isPartnerPage)).toEqual([true, true]);
  expect(['http://partner.example', 'https://partner.example.evil.example'].map(isPartnerPage)).toEqual([false, false]);
});

test.each([
  ['http://www.banca.example/aiuto?x=1', 'https://www.banca.example/aiuto?x=1'],
  [' HTTP://altro.example ', 'https://altro.example/'],
  ['tel:800000250', undefined],
  ['javascript:alert(1)', undefined],
  ['aiuto', undefined],
])('%s opens as %s', (address, opened) => expect(toWebAddress(address)).toBe(opened));

test('the configured main address may use HTTP, as on a developer’s machine', () => {
  const { baseURL } = settings;
  settings.baseURL = 'http://localhost:8081';
  expect(toWebAddress('http://localhost:8081/aiuto')).toBe('http://localhost:8081/aiuto');
  expect(isBankPage('http://localhost:8081/aiuto')).toBe(true);
  expect(isBankPage('http://localhost:9999/aiuto')).toBe(false);
  settings.baseURL = baseURL;
});

test.each([
  ['https://www.banca.example/aiuto', '.banca.example'],
  ['https://app.banca.example', '.app.banca.example'],
  ['http://localhost:8081', undefined],
  ['http://192.168.1.7:8081', undefined],
  ['nothing', undefined],
])('cookies for %s get the domain %s', (address, domain) => expect(getCookieDomainFromUri(address)).toBe(domain));
