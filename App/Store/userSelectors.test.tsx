import type { UserProducts } from '../Models/products';
import { actions, store } from './index';
import { userSelectors } from './userSelectors';

const state = () => store.getState();
const dossierNumbers = (records: { dossierNumber?: string }[]) => records.map(({ dossierNumber }) => dossierNumber);

const { setLoginParams, setPersonaBD, setTokenDev, setUserProducts, setShowBalanceOnCards } = actions;

test('before the login the selectors return the empty values that screens expect', () => {
  expect(userSelectors.getNameBD(state())).toBeNull();
  expect(userSelectors.getPersonaBDPersonalData(state())).toBeNull();
  expect(userSelectors.getEmailPersonaBD(state())).toBe('');
  expect(userSelectors.getCurrentToken(state())).toBeUndefined();
  expect(userSelectors.getCartaZyneraVisibleFromUI(state())).toEqual([]);
  expect(userSelectors.getBankAccountLightSingle('1')(state())).toBeUndefined();
});

test('product lists are sorted, leave out hidden products, and stay the same object until the products change', () => {
  const account = (dossierNumber: string, activationDate: number | null, dossierPosition = 'OK') => ({
    dossierNumber,
    activationDate,
    dossierPosition,
  });
  const bankAccountLight = [
    account('1', 10),
    account('2', 30, 'SS'),
    account('3', 20, 'CLO'),
    account('4', null, 'INS'),
  ];
  const policies = ['x', 'attiva', 'y', 'attiva'].map((policyState, index) => ({ policyState, policy: String(index) }));
  const requestsInProgress = ['CC', 'PP', '??'].map((code) => ({
    productInfo: { code },
    identifier: { dossierNumber: code },
  }));
  const products: Partial<UserProducts> = { bankAccountLight, insuranceProductList: policies, requestsInProgress };
  store.dispatch(setUserProducts(products));

  const visible = userSelectors.getBankAccountLightVisibleFromUI(state());
  expect(dossierNumbers(visible)).toEqual(['3', '1', '4']);
  expect(userSelectors.getInsuranceProductListVisibleFromUI(state()).map(({ policy }) => policy)).toEqual([
    '1',
    '3',
    '0',
    '2',
  ]);
  expect(dossierNumbers(userSelectors.getRequestsInProgressForUI(state()))).toEqual(['CC', 'PP', '??']);
  expect(dossierNumbers(userSelectors.getBankAccountRequestsInProgress(state()))).toEqual(['CC']);
  expect(dossierNumbers(userSelectors.getLoanOverviewRequestsInProgress(state()))).toEqual(['PP']);

  const emptyList = userSelectors.getCrVisibleFromUI(state());
  store.dispatch(setShowBalanceOnCards(false));
  expect(userSelectors.getBankAccountLightVisibleFromUI(state())).toBe(visible);
  expect(userSelectors.getCrVisibleFromUI(state())).toBe(emptyList);
});

test("the customer's e-mail address is the latest official one of the customer area", () => {
  const contact = (value: string, insertDate: number | null, given = {}) => ({
    type: 'EMAIL',
    official: true,
    customerArea: true,
    insertDate,
    value,
    ...given,
  });
  const contacts = [
    contact('none', null),
    contact('old', 1000),
    contact('new', 2000, { type: ' Email ' }),
    contact('newest', 3000, { official: false }),
    contact('phone', 4000, { type: 'CELLULARE' }),
  ];
  store.dispatch(setPersonaBD({ registry: { name: 'Anna', surname: 'Neri' }, contacts }));
  expect(userSelectors.getEmailPersonaBD(state())).toBe('new');
  expect(userSelectors.getPersonaBDOfficialCellPhone(state())?.value).toBe('phone');
  expect(userSelectors.getNameBD(state())).toBe('Anna Neri');
});

test('a customer never signs with the token of a customer whose number ends with the same digits', () => {
  const token = (nickname: string) => ({ serialNumber: nickname, nickname });
  store.dispatch(setTokenDev([token('Casa@112345'), token('Ufficio@12345'), token('12345')]));
  store.dispatch(setLoginParams({ isBancario: true, customerIdentifier: '123', agreement: '45', ndg: '' }));
  expect(userSelectors.getCurrentToken(state())?.nickname).toBe('Ufficio@12345');
});
