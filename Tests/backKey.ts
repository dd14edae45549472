import { act } from '@testing-library/react-native';
import { BackHandler } from 'react-native';

type Listener = Parameters<typeof BackHandler.addEventListener>[1];

/** Returns a function that presses the phone's back key. The newest listener runs first, as on Android. */
export function mockBackKey(): () => Promise<void> {
  let listeners: Listener[] = [];
  beforeEach(() => {
    listeners = [];
    jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_, listener) => {
      listeners = [...listeners, listener];
      return { remove: () => (listeners = listeners.filter((one) => one !== listener)) };
    });
  });
  return () => act(async () => void listeners.toReversed().some((listener) => listener({} as never)));
}
