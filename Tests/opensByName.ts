import { screen } from '@testing-library/react-native';
import type { RouteName } from '../App/Services/navigation';
import { logIn, startBank } from './bank';
import { renderScreen } from './render';

/**
 * Links from outside can name any screen, and say nothing of what it is about. An area hands over the screens that it has
 * behind the login: `opensByName(cardRoutes.Auth)` in its `routes.test.tsx`.
 */
export function opensByName(screens: object, username = 'giulia.conti'): void {
  const bank = startBank();
  test.each(Object.keys(screens))('%s opens by its name alone, and leads on', async (name) => {
    await logIn(bank, username);
    await renderScreen(...([name] as unknown as Parameters<typeof renderScreen<RouteName>>));
    expect((await screen.findAllByRole('button')).length).toBeGreaterThan(0);
  });
}
