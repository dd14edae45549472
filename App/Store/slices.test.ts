import { cachedDataSelectors, cachedDataSlice, favoritesKey } from './cachedDataSlice';
import { feedbackSlice } from './feedbackSlice';
import { userSlice } from './userSlice';

type Reduce<State> = (state: State | undefined, action: { type: string }) => State;

const after = <State>(reducer: Reduce<State>, ...actions: { type: string }[]): State =>
  actions.reduce<State>((state, action) => reducer(state, action), reducer(undefined, { type: '' }));

describe('the loader and the banner', () => {
  const { setIsLoadingApi, setFeedback } = feedbackSlice.actions;
  const shown = (...actions: { type: string }[]) => after(feedbackSlice.reducer, ...actions);

  test('the loader stays until the last one who needs it has ended, or the session has', () => {
    const { getIsLoadingApi, getLoaderTypeApi } = feedbackSlice.getSelectors();
    const loader = (...done: { type: string }[]) => {
      const state = shown(...done);
      return getIsLoadingApi(state) && getLoaderTypeApi(state);
    };
    const first = setIsLoadingApi({ holder: '1', state: true, loaderType: 'raised' });
    const second = setIsLoadingApi({ holder: '2', state: true });
    const firstEnds = setIsLoadingApi({ holder: '1', state: false });
    expect(loader(first, second)).toBe('raised');
    expect(loader(first, second, firstEnds)).toBe('transparent');
    expect(loader(first, second, firstEnds, firstEnds)).toBe('transparent');
    expect(loader(first, second, setFeedback({ type: 'error', mainMessage: 'No' }))).toBe('raised');
    expect(loader(first, userSlice.actions.setLogged(false), second, firstEnds)).toBe('transparent');
    expect(loader(first, userSlice.actions.setLogged(false))).toBe(false);
  });

  test("one message's second line doesn't stand under the next", () =>
    expect(shown(setFeedback({ mainMessage: 'A', subMessage: 'a' }), setFeedback({ mainMessage: 'B' }))).toMatchObject({
      mainMessage: 'B',
      subMessage: '',
    }));
});

describe('what is followed of a customer', () => {
  const { setTrackingDVRequestsStatus, setUserFavoriteOperations } = cachedDataSlice.actions;
  const customerIdentifier = '1';
  const request = (identificationKey: string, updateNumber: number, given = {}) => ({
    identificationKey,
    requestId: 'r',
    updateNumber,
    unseenUpdateNumber: updateNumber,
    updateRead: false,
    closed: false,
    ...given,
  });
  const news = (...requestsStatus: ReturnType<typeof request>[]) =>
    setTrackingDVRequestsStatus({ customerIdentifier, requestsStatus });
  const seen = setTrackingDVRequestsStatus({ customerIdentifier, reset: true });
  const closed = setTrackingDVRequestsStatus({ customerIdentifier, shouldShowBanner: false });
  const followed = (...actions: { type: string }[]) =>
    after(cachedDataSlice.reducer, ...actions).trackingDVRequestsStatus?.[customerIdentifier];

  test('the first requests raise the banner', () =>
    expect(followed(news(request('A', 1)))).toMatchObject({ firstInsert: true, shouldShowBanner: true }));

  test('a request that has moved on is news, but raises no banner', () =>
    expect(followed(news(request('A', 3)), seen, closed, news(request('A', 5, { closed: true })))).toEqual({
      firstInsert: false,
      shouldShowBanner: false,
      requestsStatus: [request('A', 5, { unseenUpdateNumber: 2, closed: true })],
    }));

  test('a new request raises it again, also under a known key', () => {
    const now = followed(news(request('A', 1)), closed, news(request('A', 1, { requestId: 's' })));
    expect(now).toMatchObject({ shouldShowBanner: true });
    expect(now?.requestsStatus).toHaveLength(2);
  });

  test('nothing is followed for who has no requests', () => expect(followed(seen, closed)).toBeUndefined());

  test('there are six favourites for each agreement', () => {
    const favoriteOperations = ['1', '2', '3', '4', '5', '6', '7'];
    const cachedData = after(
      cachedDataSlice.reducer,
      setUserFavoriteOperations({ customerIdentifier, agreement: '100', favoriteOperations }),
    );
    const favorites = (agreement: string) =>
      cachedDataSelectors.getFavoritesOf({ cachedData }, favoritesKey(customerIdentifier, agreement));
    expect(favorites('100')).toEqual(favoriteOperations.slice(0, 6));
    expect(favorites('149')).toEqual([]);
  });
});

describe('one customer after another', () => {
  const { setLoginParams, setUserProducts, setLogged, setUpdateBalance } = userSlice.actions;
  const enter = (customerIdentifier: string) =>
    setLoginParams({ customerIdentifier, agreement: '100', ndg: '', isBancario: true });
  const products = { depositAccountLight: [{ dossierNumber: '7', availableBalance: 5 }] };
  const held = (...actions: { type: string }[]) => after(userSlice.reducer, ...actions).products;

  test("the next one finds nothing of the last one's", () =>
    expect(held(enter('1'), setUserProducts(products), setLogged(false), enter('2'))).toEqual({}));

  test('the same one finds everything again', () =>
    expect(held(enter('1'), setUserProducts(products), setLogged(false), enter('1'))).toEqual(products));

  test.each([
    [0, 0],
    [null, 5],
    [undefined, 5],
  ])('a balance of %s leaves %s', (balance, expected) =>
    expect(
      held(setUserProducts(products), setUpdateBalance({ dossierNumber: '7', balance })).depositAccountLight?.[0]
        ?.availableBalance,
    ).toBe(expected),
  );
});
