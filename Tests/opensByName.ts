import { screen } from '@testing-library/react-native';
import { KeyboardAvoidingView } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import type { RouteName } from '../App/Services/navigation';
import { logIn, startBank } from './bank';
import { renderScreen } from './render';

type Element = typeof screen.UNSAFE_root;

const nativeParent = ({ parent }: Element): Element['type'] | undefined =>
  parent && typeof parent.type !== 'string' ? nativeParent(parent) : parent?.type;

/**
 * `KeyboardAvoidingView` measures its position in its parent, and takes it for the position on the screen. So in other
 * parents than the safe area, which fills the screen, it moves up too little, and the keyboard covers buttons and
 * fields. Drawers lie outside the safe area.
 */
function expectRoomForKeyboard(): void {
  const views = screen.UNSAFE_getAllByType(SafeAreaView).flatMap((area) => area.findAllByType(KeyboardAvoidingView));
  for (const view of views) expect(nativeParent(view)).toBe('RNCSafeAreaView');
}

/**
 * Tests that each screen opens without parameters, because links from outside the app can open any screen that way.
 * Each area calls this in its `routes.test.tsx` for its screens behind the login: `opensByName(cardRoutes.Auth)`.
 */
export function opensByName(screens: object, username = 'giulia.conti'): void {
  const bank = startBank();
  test.each(Object.keys(screens))(
    '%s opens without parameters, has a button and makes room for the keyboard',
    async (name) => {
      await logIn(bank, username);
      await renderScreen(...([name] as unknown as Parameters<typeof renderScreen<RouteName>>));
      expect((await screen.findAllByRole('button')).length).toBeGreaterThan(0);
      expectRoomForKeyboard();
    },
  );
}
