import { act, fireEvent, screen } from '@testing-library/react-native';
import { logIn, startBank } from '../../Tests/bank';
import { renderScreen, settle } from '../../Tests/render';
import { deeplinkNavigate } from '../Services/deepLinks/deeplinkNavigate';
import { getNavigationState, navigate, navigateBack } from '../Services/navigation';
import type { RouteName } from '../Services/navigation';
import { receivePush } from '../Services/push';
import { actions, store } from '../Store';
import { settings } from '../Utils/settings';

const bank = startBank();

async function pressPush(extras: Record<string, string>): Promise<void> {
  act(() => receivePush({ alert: 'Guarda qui', extras }));
  fireEvent.press(await screen.findByRole('button', { name: /Guarda qui/ }));
  await settle();
  act(() => navigateBack());
}

const follow = (link: string) => act(() => deeplinkNavigate(link));

const page = { '^u': `${settings.baseURL}/prova/aiuto` };

test.each<[string, RouteName, () => unknown, string[]]>([
  [
    'the button for messages after a logout',
    'Prelogin',
    () => act(() => navigate('MessageCenterScreen', { loadCms: true })),
    ['Prelogin'],
  ],
  ['a push message before the token is active', 'RivedoTokenIntro', () => pressPush(page), ['RivedoTokenIntro']],
  ['a link to a drawer with cards', 'Prelogin', () => follow('Prelogin?drawer=CA_PAUSE_RESUME'), ['Prelogin']],
  [
    'a link to the login and a drawer',
    'Prelogin',
    () => follow('Login?drawer=C_DEB_RIEMISSIONE_PIN'),
    ['Prelogin', 'Login'],
  ],
  ['a push message during maintenance', 'ServicePage', () => pressPush(page), ['ServicePage']],
  ['a push message for an outdated app', 'AppUpdate', () => pressPush({ '^d': 'Home' }), ['AppUpdate']],
])('%s does not open the accounts of a customer whose session still lives', async (_, start, attempt, expected) => {
  const customer = await logIn(bank, 'giulia.conti');
  // With an active token, the set-up of the token would rightly open the home.
  customer.tokens = [];
  store.dispatch(actions.setLogged(false));
  await renderScreen(start as 'Prelogin');
  await attempt();
  await settle();
  expect(getNavigationState().map(({ name }) => name)).toEqual(expected);
});
