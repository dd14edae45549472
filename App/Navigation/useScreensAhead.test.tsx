import { act, renderHook } from '@testing-library/react-native';
import type { Screen } from '../Components/LazyScreen';
import { useScreensAhead } from './useScreensAhead';

const screenOf = (prepare?: () => Promise<unknown>): Screen => Object.assign(() => null, { prepare });

/** Lets the hook go on, as far as it can. */
const rest = () => act(() => jest.advanceTimersByTimeAsync(2000));

let idle: (() => void)[] = [];

beforeEach(() => {
  jest.useFakeTimers();
  idle = [];
  globalThis.requestIdleCallback = (go) => idle.push(go as () => void);
});

afterEach(() => {
  jest.useRealTimers();
  Reflect.deleteProperty(globalThis, 'requestIdleCallback');
});

test('fetches one screen after another while there is nothing else to do, until the customer logs out', async () => {
  const fetched: string[] = [];
  const fetching = (name: string) => screenOf(async () => fetched.push(name));
  const screens = [fetching('cards'), screenOf(), fetching('loans'), fetching('taxes')];
  const { unmount } = renderHook(() => useScreensAhead(screens));
  const steps: string[] = [];
  for (let step = 0; step < 4; step += 1) {
    await rest();
    steps.push(fetched.join());
    if (step === 3) unmount();
    idle.pop()?.();
  }
  await rest();
  expect([...steps, fetched.join()]).toEqual(['', 'cards', 'cards', 'cards,loans', 'cards,loans']);
});
