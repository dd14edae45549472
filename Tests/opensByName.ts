import { screen } from '@testing-library/react-native';
import type { RouteName } from '../App/Services/navigation';
import { logIn, startBank } from './bank';
import { renderScreen } from './render';

/**
 * Tests that each screen opens without parameters, because links from outside the app can open any screen that way.
 * Each area calls this in its `routes.test.tsx` for its screens behind the login: `opensByName(cardRoutes.Auth)`.
 */
export function opensByName(screens: object, username = 'giulia.conti'): void {
  const bank = startBank();
  test.each(Object.keys(screens))('%s opens without parameters, and has a button', async (name) => {
    await logIn(bank, username);
    await renderScreen(...([name] as unknown as Parameters<typeof renderScreen<RouteName>>));
    expect((await screen.findAllByRole('button')).length).toBeGreaterThan(0);
  });
}
