import type { DatiCarta } from '../../../Models/customer';
import type { BankAccount, DebitCardAccount, Loan, OndevaPolicy, RevolvingAccount } from '../../../Models/products';
import { menusOf } from './productMenus';
import type { AskedProduct, HeldProducts } from './productMenus';

const nothing: HeldProducts = {
  accounts: [],
  debitCards: [],
  creditCards: [],
  loans: [],
  policies: [],
  products: {},
  dossiers: [],
  agreement: '100',
};

/** What the menus list, in one line each: screens, and the keys of what can be switched off. */
function entries(asked: AskedProduct, held: Partial<HeldProducts>): string[] {
  const { services, settings } = menusOf(asked, { ...nothing, ...held });
  return [...services, ...settings].map((row) => ('key' in row ? row.key : row.screen));
}

const account = (given: Partial<BankAccount> = {}): BankAccount => ({
  dossierNumber: '1',
  dossierPosition: 'OK',
  ...given,
});
const line = (given: Partial<RevolvingAccount>): RevolvingAccount => ({
  dossierNumber: 'L',
  dossierPosition: 'OK',
  availableAmount: 0,
  ...given,
});

test.each<[string, RevolvingAccount[], boolean]>([
  ['a running line, also with nothing left on it', [line({})], true],
  ['a settled one', [line({ dossierPosition: 'SOL' })], false],
  ['one whose amount nobody knows', [line({ availableAmount: null })], false],
  ['two under one number', [line({}), line({})], false],
])('payments in instalments with %s', (_, revolvingAccountLight, offered) => {
  const held = { accounts: [account({ dossierInstallmentNumber: 'L' })], products: { revolvingAccountLight } };
  expect(entries({ type: 'C_COR' }, held).includes('TolvenaIndex')).toBe(offered);
});

describe('income papers are taken in spring, for basic accounts', () => {
  afterEach(() => jest.useRealTimers());

  test.each([
    ['2026-03-30', 'CBP', 'CLT', undefined],
    ['2026-03-31', 'CBP', 'CLT', 'Carica CU'],
    ['2026-05-30', 'CBI', 'CLT', 'Carica ISEE'],
    ['2026-05-30', 'CBP', 'DEL', undefined],
    ['2026-05-31', 'CBP', 'CLT', undefined],
  ])('on %s for %s held as %s', (day, productType, ownership, title) => {
    jest.useFakeTimers({ now: new Date(`${day}T12:00`) });
    const { services } = menusOf({ type: 'C_COR' }, { ...nothing, accounts: [account({ productType, ownership })] });
    const upload = services.find((row) => 'screen' in row && row.screen === 'BankAccountUploadVerificaContoBase');
    expect(upload?.title).toBe(title);
  });
});

test('savings from payments need an account to pay from', () => {
  const asked: AskedProduct = { type: 'C_DEP', dossierNumber: '2' };
  expect(entries(asked, { accounts: [account({ dossierPosition: 'CLO' })] })).not.toContain('DepositAccountBicanto');
  expect(entries(asked, { accounts: [account()] })).toContain('DepositAccountBicanto');
});

const CARD_CARE = ['CA_RIEMISSIONE_PIN', 'CA_RIEMISSIONE_CARTA', 'CA_BLOCCO_CARTA'];

test.each<[string, DatiCarta, string[]]>([
  ['a working card', {}, ['CA_RIEMISSIONE_PIN', 'CA_BLOCCO_CARTA']],
  [
    'one blocked for "D"',
    { bloccoCarta: true, causaleBloccoCarta: 'D' },
    ['CA_RIEMISSIONE_PIN', 'CA_RIEMISSIONE_CARTA'],
  ],
  ['one that waits', { bloccoCarta: true, causaleBloccoCarta: 'W' }, ['CA_RIEMISSIONE_PIN', 'CA_BLOCCO_CARTA']],
  ['a lost one', { bloccoCarta: true, causaleBloccoCarta: 'P' }, ['CA_RIEMISSIONE_CARTA']],
])('for %s', (_, datiCarta, expected) => {
  const held = { creditCards: [{ dossierNumber: '7' }], dossiers: [{ idPratica: '7', datiCarta }] };
  const offered = (asked: AskedProduct) => entries(asked, held).filter((entry) => CARD_CARE.includes(entry));
  expect(offered({ type: 'CA', dossierNumber: '7' })).toEqual(expected);
  expect(offered({ type: 'CA' })).toEqual(expected);
});

test('a partner names the cash advance its own way', () => {
  const held = { ...nothing, dossiers: [{ idPratica: '7', datiCarta: { vediRichiestaContante: true } }] };
  const firstOf = (agreement: string) =>
    menusOf({ type: 'CA', dossierNumber: '7' }, { ...held, agreement }).services[0];
  expect(firstOf('149')).toMatchObject({ key: 'CA_ANTICIPO_CONTANTI', title: 'Cassoro' });
  expect(firstOf('100')?.title).toBeUndefined();
});

const debitCard = (status: string, expirationDate = 1299): DebitCardAccount => ({
  dossierNumber: '3',
  debitCard: [{ status, expirationDate }],
});

test.each<[string, DebitCardAccount, string[]]>([
  ['active', debitCard('0'), ['DebitCardPinRequest', 'DebitCardLock']],
  ['blocked for "D"', debitCard('D'), ['DebitCardPinRequest', 'DebitCardIssuing']],
  ['expired', debitCard('0', 324), ['DebitCardPinRequest']],
])('for a debit card that is %s', (_, card, expected) => {
  const offered = entries({ type: 'C_DEB', dossierNumber: '3' }, { debitCards: [card] });
  expect(offered.filter((entry) => /PinRequest|Issuing|Lock/.test(entry))).toEqual(expected);
});

const loan = (dossierNumber: string, dossierPosition: string): Loan => ({ dossierNumber, dossierPosition });

test('a loan can be settled early when it is named and still open', () => {
  const loans = [loan('1', 'OK'), loan('2', 'SOL')];
  const offered = (dossierNumber?: string) => entries({ type: 'PP', dossierNumber }, { loans });
  expect(offered('1')).toEqual(expect.arrayContaining(['PP_RATE', 'PP_ESTINZIONE_ANTICIPATA']));
  expect(offered('2')).not.toEqual(expect.arrayContaining(['PP_RATE']));
  expect(offered()).toContain('PP_RATE');
  expect(offered()).not.toContain('PP_ESTINZIONE_ANTICIPATA');
});

test('a policy that stands still is not changed', () => {
  const policies: OndevaPolicy[] = [{ dossierNumber: '9', status: 'STB' }];
  expect(entries({ type: 'POLIZ_LIB', dossierNumber: '9' }, { policies })).toEqual(['ASS_DENUNCIA_UN_SINISTRO']);
});
