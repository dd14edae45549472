import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { PropsWithChildren } from 'react';
import { productLights } from '../../Services/products';
import { actions, store } from '../../Store';
import { logIn, startBank } from '../../../Tests/bank';
import '../../../Tests/render';
import type { GenericProduct, ProductKind } from './genericProducts';
import { useAccountAndCardProducts } from './useAccountAndCardProducts';
import { useInsuranceProducts } from './useInsuranceProducts';
import { useLoanProducts } from './useLoanProducts';

const bank = startBank();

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
  expect(tell(borrower.current.genericProducts)).toEqual([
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

  const insured = await use('paolo.serra', useInsuranceProducts);
  expect(tell(insured.current.genericProducts)).toEqual([
    'POLIZ_LIB ACTIVE',
    'ASS ACTIVE',
    'REQUEST_IN_PROGRESS',
    'POLIZ_LIB CLOSED',
    'ASS EXPIRED',
  ]);
});

test('a card is paused when the bank says so, and only then', async () => {
  const result = await use('carla.riva', useAccountAndCardProducts);
  const card = () => {
    const found = result.current.genericCardProducts.find(
      (one) => one.type === 'CA' && one.product.contGener?.cardDescription === 'CARTA VIAGGI',
    );
    if (found?.type !== 'CA') throw new Error('No such card');
    return found;
  };
  bank.faults = [{ kind: 'error', times: 1 }];
  await expect(result.current.getCardState(card())).rejects.toThrow();
  expect(card()).toMatchObject({ state: 'ACTIVE', setting: undefined });

  // What failed is asked again, what has been answered is not.
  await act(() => result.current.getCardState(card()));
  await act(() => result.current.getCardState(card()));
  expect(asked('/settings')).toBe(2);
  expect(card().state).toBe('PAUSED');

  // An answer from before the customer's own change comes too late.
  result.current.resetState();
  await act(async () => {
    const late = result.current.getCardState(card());
    result.current.setCardSetting(card(), { account: 'Y' });
    await late;
  });
  expect(card().state).toBe('ACTIVE');
});

test('a new card tells where it is; a renewed one is asked about by the expiry of its successor', async () => {
  const result = await use('carla.riva', useAccountAndCardProducts);
  const deliveries = () =>
    result.current.genericCardProducts.flatMap((card) =>
      card.type === 'CA' && card.delivery ? [[card.product.contGener?.cardDescription, card.delivery]] : [],
    );
  await act(async () => {
    const cards = result.current.genericCardProducts.filter((card) => card.type !== 'REQUEST_IN_PROGRESS');
    await Promise.all(cards.map((card) => result.current.getCreditCardDeliveryInfo(card)));
  });
  expect(deliveries()).toEqual([
    ['CARTA FAMIGLIA', 'RICEVUTA'],
    ['CARTA SPESA', 'SPEDITA'],
    ['CARTA PLATINO', 'RICEVUTA'],
  ]);
});

test('movements come page by page, each once, and none from before a return', async () => {
  const result = await use('giulia.conti', useAccountAndCardProducts);
  const account = () => find(result.current.genericContoProducts, 'C_COR', 'ACTIVE');
  const load = (options?: { more?: boolean }) => result.current.getGenericProductTransactions(account(), options);
  const count = () => account().transactions?.length;

  await act(() => Promise.all([load(), load()]));
  const first = count() ?? 0;
  expect(asked('findPagination')).toBe(1);

  // The list reaches its end twice before it is drawn anew.
  const before = account();
  await act(() => result.current.getGenericProductTransactions(before, { more: true }));
  await act(() => result.current.getGenericProductTransactions(before, { more: true }));
  expect(count()).toBe(first + 20);

  await act(async () => {
    const late = load({ more: true });
    result.current.resetState();
    await late;
  });
  // What is there stays until the fresh list has come.
  expect(count()).toBe(first + 20);
  await act(() => load());
  expect(count()).toBe(first);
});

test('a loan shows its own figures, and no answer counts as a loan without options', async () => {
  const result = await use('sara.galli', useLoanProducts);
  const loans = () => result.current.genericProducts.filter((loan) => loan.type === 'PP' && loan.state === 'ACTIVE');
  const { getLoanDetails, getPrestitoPersonaleOpzioniFlessibili, getLoanTransactions } = result.current;
  await act(async () => {
    for (const loan of loans()) {
      if (loan.type !== 'PP') continue;
      await Promise.all([getLoanDetails(loan), getPrestitoPersonaleOpzioniFlessibili(loan)]);
    }
  });
  expect(loans()).toMatchObject([
    { product: { fundedAmount: 1_200_000 }, statoPratica: { insegna: 'Filiale di Como' }, option: {} },
    { product: { fundedAmount: 900_000 }, statoPratica: { insegna: 'Autosalone Brenna' }, option: null },
  ]);

  const line = find(result.current.genericProducts, 'CR', 'IN_PROGRESS');
  await act(() => getLoanTransactions(line));
  expect(find(result.current.genericProducts, 'CR', 'IN_PROGRESS').transactions).toHaveLength(8);
});

test("a policy's price is whole cents, and no customer sees the policy of the one before", async () => {
  const result = await use('marta.villa', useInsuranceProducts);
  await act(() => result.current.getOndevaDetails());
  expect(find(result.current.genericProducts, 'POLIZ_LIB').details?.monthlyPriceValue).toBe(1249);

  const late = result.current.getOndevaDetails(true);
  await act(async () => {
    await logIn(bank, 'paolo.serra');
    await late;
  });
  expect(result.current.ondevaDetails).toBeNull();
});
