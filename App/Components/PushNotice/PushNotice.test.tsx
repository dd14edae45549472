import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { startBank } from '../../../Tests/bank';
import { renderScreen } from '../../../Tests/render';
import { getNavigationState } from '../../Services/navigation';
import { receivePush } from '../../Services/push';
import { store } from '../../Store';
import { settings } from '../../Utils/settings';

startBank();

const currentScreen = () => getNavigationState().at(-1);

test.each<[string, Record<string, string>, object]>([
  ['a screen', { '^d': 'Assistenza' }, { name: 'Assistenza' }],
  ['the login for a protected screen', { 'com.urbanairship.actions': '{"^d":"CardLock"}' }, { name: 'Login' }],
  [
    'a page of the bank',
    { '^u': `${settings.baseURL}/prova/aiuto` },
    { name: 'WebView', params: { props: { uri: `${settings.baseURL}/prova/aiuto` } } },
  ],
])('a push message is read out on phones, and opens %s only when it is pressed', async (_, extras, expected) => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
  await renderScreen('Prelogin');
  act(() => receivePush({ title: 'Zynera', alert: 'Guarda qui', extras }));
  const notice = await screen.findByRole('button', { name: /Guarda qui/ });
  await waitFor(() => expect(announce).toHaveBeenCalledWith('Zynera\nGuarda qui', { queue: true }));
  expect(currentScreen()?.name).toBe('Prelogin');
  expect(store.getState().user.pushNotification).toBeNull();
  fireEvent.press(notice);
  await waitFor(() => expect(currentScreen()).toMatchObject(expected));
  expect(screen.queryByText('Guarda qui')).toBeNull();
});
