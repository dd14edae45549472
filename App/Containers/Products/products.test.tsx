import { act, renderHook, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { PropsWithChildren } from 'react';
import { productLights } from '../../Services/products';
import { renewReads, setRead } from '../../Services/reads';
import { actions, store } from '../../Store';
import { logIn, startBank } from '../../../Tests/bank';
import '../../../Tests/render';
import { isNoRequest } from './genericProducts';
import type { GenericProduct, ProductKind } from './genericProducts';
import { cardSetting } from './questions';
import { useAccountAndCardProducts } from './useAccountAndCardProducts';
import { useAccountMovements, useAccountProducts } from './useAccountProducts';
import { useCardFacts, useCardProducts } from './useCardProducts';
import { ondevaDetailsKey, useInsuranceProducts } from './useInsuranceProducts';
import { useLatestUses, useLoanFacts, useLoanProducts } from './useLoanProducts';

const bank = startBank();
const onFail = () => {};

const InStore = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;

async function use<Products>(username: string, useProducts: () => Products) {
  const { person, agreement } = await logIn(bank, username);
  await productLights({ fiscalCode: person.fiscalCode, agreement });
  return renderHook(useProducts, { wrapper: InStore }).result;
}

const tell = (products: GenericProduct[]) =>
  products.map((product) => `${product.type} ${'state' in product ? product.state : ''}`.trim());

function find<Kind extends ProductKind>(products: GenericProduct[], type: Kind, state?: string) {
  const isIt = (product: GenericProduct) =>
    product.type === type && (!state || tell([product])[0] === `${type} ${state}`);
  const found = products.find(isIt);
  if (!found) throw new Error(`No ${type} ${state}`);
  return found as Extract<GenericProduct, { type: Kind }>;
}

const asked = (path: string) =>
  Object.entries(bank.counts).reduce((all, [one, count]) => all + (one.includes(path) ? count : 0), 0);

test('products in use come first, then those asked for, then the rest, and last those to ask for', async () => {
  const bankCustomer = await use('luca.ferri', useAccountAndCardProducts);
  expect(tell(bankCustomer.current.genericContoProducts)).toEqual([
    ...Array(4).fill('C_COR ACTIVE'),
    'C_DEP ACTIVE',
    'REQUEST_IN_PROGRESS',
    'REQUEST_IN_PROGRESS',
    'C_COR CLOSED',
    'C_DEP CLOSED',
    'C_COR INACTIVE',
  ]);
  // The fourth account has no card yet; nobody offers one for the closed account.
  expect(tell(bankCustomer.current.genericCardProducts)).toEqual([
    'C_DEB TO_BE_ACTIVATED',
    'C_DEB ACTIVE',
    'C_DEB EXPIRED',
    'C_DEB BLOCKED',
    'C_DEB INACTIVE',
    'CA INACTIVE',
  ]);

  const borrower = await use('sara.galli', useLoanProducts);
  act(() => void store.dispatch(actions.setLeads([{ subType: 'PP' }])));
  expect(tell(borrower.current)).toEqual([
    'PP ACTIVE',
    'PP ACTIVE',
    'CQS',
    'LCP ACTIVE',
    'LC',
    'CR IN_PROGRESS',
    'PP CLOSED',
    'PP SOLD',
    'CQS',
    'LCP BLOCKED',
    'CR BLOCKED',
    'CR EXPIRED',
    'CR CLOSED',
    'PP INACTIVE',
  ]);

  const insured = await use('paolo.serra', () => useInsuranceProducts());
  expect(tell(insured.current)).toEqual([
    'POLIZ_LIB ACTIVE',
    'ASS ACTIVE',
    'REQUEST_IN_PROGRESS',
    'POLIZ_LIB CLOSED',
    'ASS EXPIRED',
  ]);
});

/** The customer's cards with everything that there is to know about them. */
const useCards = () =>
  useCardFacts(useCardProducts().filter(isNoRequest), { wants: () => ['setting', 'delivery'], onFail });

test('of two accounts without a card each offer of one names its own', async () => {
  const customer = bank.find('bianca.sala')!;
  customer.debitCards = [];
  const { current } = await use('bianca.sala', useCardProducts);
  const offers = current.flatMap((card) => (card.type === 'C_DEB' ? card.account : []));
  expect(offers).toEqual(customer.accounts.filter(({ kind }) => kind === 'current').map(({ iban }) => iban));
  expect(offers).toHaveLength(2);
});

test('a card is paused when the bank says so, and only then', async () => {
  const failed = { kind: 'error' as const, path: '/settings' };
  bank.faults = [failed];
  const { current } = await use('carla.riva', useCards);
  const paused = current.find((one) => one.product.contGener?.cardDescription === 'CARTA VIAGGI')!;
  const card = () => result.current.find(({ id }) => id === paused.id);
  const result = await use('carla.riva', useCards);
  await waitFor(() => expect(card()).toMatchObject({ state: 'ACTIVE', isUnclear: true }));
  bank.faults = [];
  const { key } = cardSetting(paused.product.dossierNumber);
  await act(() => renewReads(key));
  expect(card()).toMatchObject({ state: 'PAUSED', isUnclear: false });

  // An answer from before the customer's own change comes too late.
  await act(async () => {
    const late = renewReads(key);
    setRead(key, { account: 'Y' });
    await late;
  });
  expect(card()?.state).toBe('ACTIVE');
});

test('a new card tells where it is; a renewed one is asked about by the expiry of its successor', async () => {
  const result = await use('carla.riva', useCards);
  const deliveries = () =>
    result.current.flatMap((card) =>
      card.type === 'CA' && card.delivery ? [[card.product.contGener?.cardDescription, card.delivery]] : [],
    );
  await waitFor(() =>
    expect(deliveries()).toEqual([
      ['CARTA FAMIGLIA', 'RICEVUTA'],
      ['CARTA SPESA', 'SPEDITA'],
      ['CARTA PLATINO', 'RICEVUTA'],
    ]),
  );
});

test('movements come page by page, each once', async () => {
  const result = await use('giulia.conti', () =>
    useAccountMovements(find(useAccountProducts(), 'C_COR', 'ACTIVE'), onFail),
  );
  await waitFor(() => expect(result.current.data).toBeDefined());
  const first = result.current.data?.length ?? 0;
  expect(asked('findPagination')).toBe(1);
  // The list reaches its end twice before it is drawn anew.
  const { showMore } = result.current;
  await act(async () => void (await Promise.all([showMore?.(), showMore?.()])));
  expect(asked('findPagination')).toBe(2);
  expect(result.current.data).toHaveLength(first + 20);
  expect(new Set(result.current.data?.map(({ operationNumber }) => operationNumber)).size).toBe(first + 20);
});

test('a loan shows its own figures, a line its own uses; who refuses to speak of options has none', async () => {
  const result = await use('sara.galli', () => {
    const loans = useLoanProducts().filter(isNoRequest);
    const uses = useLatestUses(find(loans, 'CR', 'IN_PROGRESS'), onFail);
    return { loans: useLoanFacts(loans, { wants: () => ['statoPratica', 'option'], onFail }), uses };
  });
  const active = () => result.current.loans.filter((loan) => loan.type === 'PP' && loan.state === 'ACTIVE');
  await waitFor(() =>
    expect(active()).toMatchObject([
      { product: { fundedAmount: 1_200_000 }, statoPratica: { insegna: 'Filiale di Como' }, option: {} },
      { product: { fundedAmount: 900_000 }, statoPratica: { insegna: 'Autosalone Brenna' }, option: null },
    ]),
  );
  await waitFor(() => expect(result.current.uses.data).toHaveLength(8));
});

test("a policy's price is whole cents, and no customer sees the policy of the one before", async () => {
  const result = await use('livia.corsi', () => useInsuranceProducts({ withDetails: true }));
  await waitFor(() => expect(find(result.current, 'POLIZ_LIB').details?.monthlyPriceValue).toBe(770));

  await act(async () => {
    const late = renewReads(ondevaDetailsKey).catch(() => {});
    await logIn(bank, 'mario.rossi');
    await late;
  });
  expect(store.getState().user.ondevaDetails ?? null).toBeNull();
});
