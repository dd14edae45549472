import { channelUrl, contentUrl, loadAddress, servletUrl, withQuery } from './addresses';
import { formFields, inputJson } from './bodies';

const base = 'http://localhost:8081';
const servlets = `${base}/clienti/pmc/appjson`;
const content = `${base}/content/zynera`;

// addresses.ts has the start page's addresses built in, because the full tables load later. Both must agree.
const startPageAddresses = () => [
  ...(['Environment', 'LogConfigurationTMP', 'LogSending'] as const).map((service) => channelUrl(service)),
  ...(['AppStartup', 'PreLoginComponent'] as const).map((page) => contentUrl(page)),
];
const builtInAddresses = startPageAddresses();

beforeAll(() => loadAddress('GetAllUserInfo'));

test('the built-in addresses of the start page equal those of the full tables', () =>
  expect(builtInAddresses).toEqual(startPageAddresses()));

test.each([
  ['a servlet', () => servletUrl('GetAllUserInfo'), `${servlets}/GetInformazioniUtenteLoggatoServlet`],
  ['the web gateway', () => servletUrl('PkmsLogin'), `${base}/pkmslogin.form`],
  ['a path in no table', () => servletUrl('/clienti/other'), `${base}/clienti/other`],
  ['a channel service', () => channelUrl('Environment'), `${base}/appBD/environment.json`],
  [
    'path parts, unchanged',
    () => channelUrl('CardManagementCards', ['a%2Fb', 'settings']),
    `${base}/digitalbank/CardManagementMng/rest/cardManagement/V1/cards/a%2Fb/settings`,
  ],
  ['no path parts', () => channelUrl('/x', []), `${base}/x`],
  [
    'a query, with nothing but blanks escaped',
    () => withQuery('/x', { iban: 'Ab+/=', name: 'a b c', none: undefined, page: 0 }),
    '/x?iban=Ab+/=&name=a%20b%20c&page=0',
  ],
  ['a query without a value', () => withQuery('/x', { none: null }), '/x'],
  ['a document', () => contentUrl('AppStartup'), `${content}/public/app-startup.json`],
  ['its variant', () => contentUrl('AppStartup', { variant: 'menu' }), `${content}/public/app-startup.menu.json`],
  [
    'a variant that is a folder',
    () => contentUrl('HomePageComponent', { variant: '/lead/pp' }),
    `${content}/private/homePage.contents/lead/pp.json`,
  ],
  [
    "a partner's offers",
    () => contentUrl('Lead', { brandFolder: 'krt', variant: 'norefs' }),
    `${base}/content/krt/private/lead.leadcontent.norefs.json`,
  ],
  [
    "a partner's document",
    () => contentUrl('ContiECarte', { brandFolder: 'krt', variant: 'x' }),
    `${content}/private/conti-e-carte.contents.x.krt.json`,
  ],
  [
    'the main brand, which is no partner',
    () => contentUrl('ContiECarte', { brandFolder: 'zynera' }),
    `${content}/private/conti-e-carte.contents.json`,
  ],
  [
    'the main brand with a variant',
    () => contentUrl('ContiECarte', { brandFolder: 'zynera', variant: 'x' }),
    `${content}/private/conti-e-carte.contents.x.zynera.json`,
  ],
  ['the help centre', () => contentUrl('Search'), `${base}/aemassist/bin/assistenza/api/search`],
])('the address of %s', (_, address, expected) => expect(address()).toBe(expected));

test('a form parser reads back exactly what was sent', () => {
  const text = 'Rossi & Figli +39 100% %41 Niccolò\n"=';
  const sent = new URLSearchParams(inputJson(JSON.stringify({ text })));
  expect([...sent.keys()]).toEqual(['inputJson']);
  expect(JSON.parse(sent.get('inputJson') ?? '')).toEqual({ text });
  expect(Object.fromEntries(new URLSearchParams(formFields({ 'a&b': text, username: '' })))).toEqual({
    'a&b': text,
    username: '',
  });
});

test('JSON without characters that have a meaning in forms is sent unchanged', () =>
  expect(inputJson('{"codice":"Città 1"}')).toBe('inputJson={"codice":"Città 1"}'));
