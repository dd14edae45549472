import type { DatiCarta } from '../../../Models/customer';
import type { BankAccount, DebitCardAccount, Loan, OndevaPolicy, RevolvingAccount } from '../../../Models/products';
import { menusOf } from './productMenus';
import type { HeldProducts, MenuTarget } from './productMenus';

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

/** The menus' entries as text: the key of each entry that the bank can switch off, the screen of all others. */
function entries(target: MenuTarget, held: Partial<HeldProducts>): string[] {
  const { services, settings } = menusOf(target, { ...nothing, ...held });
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
  ['an active line without available credit', [line({})], true],
  ['a settled line', [line({ dossierPosition: 'SOL' })], false],
  ['a line whose available credit is unknown', [line({ availableAmount: null })], false],
  ['two lines with the same number', [line({}), line({})], false],
])('the menu entry for payments in instalments, with %s', (_, revolvingAccountLight, offered) => {
  const held = { accounts: [account({ dossierInstallmentNumber: 'L' })], products: { revolvingAccountLight } };
  expect(entries({ type: 'C_COR' }, held).includes('TolvenaIndex')).toBe(offered);
});

describe('holders of basic accounts can upload proof of income in spring', () => {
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

test('"Bicanto" is offered only to customers with an active current account', () => {
  const target: MenuTarget = { type: 'C_DEP', dossierNumber: '2' };
  expect(entries(target, { accounts: [account({ dossierPosition: 'CLO' })] })).not.toContain('DepositAccountBicanto');
  expect(entries(target, { accounts: [account()] })).toContain('DepositAccountBicanto');
});

const CARD_SERVICES = ['CA_RIEMISSIONE_PIN', 'CA_RIEMISSIONE_CARTA', 'CA_BLOCCO_CARTA'];

test.each<[string, DatiCarta, string[]]>([
  ['a working card', {}, ['CA_RIEMISSIONE_PIN', 'CA_BLOCCO_CARTA']],
  [
    'a card blocked for "D"',
    { bloccoCarta: true, causaleBloccoCarta: 'D' },
    ['CA_RIEMISSIONE_PIN', 'CA_RIEMISSIONE_CARTA'],
  ],
  ['a card blocked for "W"', { bloccoCarta: true, causaleBloccoCarta: 'W' }, ['CA_RIEMISSIONE_PIN', 'CA_BLOCCO_CARTA']],
  ['a lost card', { bloccoCarta: true, causaleBloccoCarta: 'P' }, ['CA_RIEMISSIONE_CARTA']],
])('the card services for %s', (_, datiCarta, expected) => {
  const held = { creditCards: [{ dossierNumber: '7' }], dossiers: [{ idPratica: '7', datiCarta }] };
  const offered = (target: MenuTarget) => entries(target, held).filter((entry) => CARD_SERVICES.includes(entry));
  expect(offered({ type: 'CA', dossierNumber: '7' })).toEqual(expected);
  expect(offered({ type: 'CA' })).toEqual(expected);
});

test('for customers of agreement 149, the cash advance has another name', () => {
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
])('the card services for a debit card that is %s', (_, card, expected) => {
  const offered = entries({ type: 'C_DEB', dossierNumber: '3' }, { debitCards: [card] });
  expect(offered.filter((entry) => /PinRequest|Issuing|Lock/.test(entry))).toEqual(expected);
});

const loan = (dossierNumber: string, dossierPosition: string): Loan => ({ dossierNumber, dossierPosition });

test('early repayment is offered only in the menu of a single, open loan', () => {
  const loans = [loan('1', 'OK'), loan('2', 'SOL')];
  const offered = (dossierNumber?: string) => entries({ type: 'PP', dossierNumber }, { loans });
  expect(offered('1')).toEqual(expect.arrayContaining(['PP_RATE', 'PP_ESTINZIONE_ANTICIPATA']));
  expect(offered('2')).not.toEqual(expect.arrayContaining(['PP_RATE']));
  expect(offered()).toContain('PP_RATE');
  expect(offered()).not.toContain('PP_ESTINZIONE_ANTICIPATA');
});

test('a policy in standby can’t be changed', () => {
  const policies: OndevaPolicy[] = [{ dossierNumber: '9', status: 'STB' }];
  expect(entries({ type: 'POLIZ_LIB', dossierNumber: '9' }, { policies })).toEqual(['ASS_DENUNCIA_UN_SINISTRO']);
});
