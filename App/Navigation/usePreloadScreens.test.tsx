import { act, renderHook } from '@testing-library/react-native';
import { setConnected } from '../../Tests/__mocks__/@react-native-community/netinfo';
import type { Screen } from '../Components/LazyScreen';
import { usePreloadScreens } from './usePreloadScreens';

const screenOf = (prepare?: () => Promise<boolean>): Screen => Object.assign(() => null, { prepare });

const passTime = () => act(() => jest.advanceTimersByTimeAsync(2000));

let idleCallbacks: (() => void)[] = [];

beforeEach(() => {
  jest.useFakeTimers();
  idleCallbacks = [];
  setConnected(true);
  globalThis.requestIdleCallback = (go) => idleCallbacks.push(go as () => void);
});

afterEach(() => {
  jest.useRealTimers();
  Reflect.deleteProperty(globalThis, 'requestIdleCallback');
});

test('downloads one screen after another while the app is idle, until the customer logs out', async () => {
  const fetched: string[] = [];
  const fetching = (name: string) => screenOf(async () => fetched.push(name) > 0);
  const screens = [fetching('cards'), screenOf(), fetching('loans'), fetching('taxes')];
  const { unmount } = renderHook(() => usePreloadScreens(screens));
  const steps: string[] = [];
  for (let step = 0; step < 4; step += 1) {
    await passTime();
    steps.push(fetched.join());
    if (step === 3) unmount();
    idleCallbacks.pop()?.();
  }
  await passTime();
  expect([...steps, fetched.join()]).toEqual(['', 'cards', 'cards', 'cards,loans', 'cards,loans']);
});

test('stops at a failed download, and continues with it when the connection is back', async () => {
  globalThis.requestIdleCallback = (go) => Number(go({ didTimeout: false, timeRemaining: () => 1 }));
  let isOnline = false;
  const tried: string[] = [];
  const downloading = (name: string) => screenOf(async () => tried.push(name) > 0 && isOnline);
  const screens = [downloading('cards'), downloading('loans')];
  const { unmount } = renderHook(() => usePreloadScreens(screens));
  await passTime();
  expect(tried).toEqual(['cards']);
  isOnline = true;
  setConnected(true);
  await passTime();
  expect(tried).toEqual(['cards', 'cards', 'loans']);
  unmount();
});
