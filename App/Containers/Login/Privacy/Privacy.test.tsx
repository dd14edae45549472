import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { startBank } from '../../../../Tests/bank';
import { renderScreen, settle } from '../../../../Tests/render';
import { getNavigationState, navigate } from '../../../Services/navigation';
import '../screens';

const bank = startBank();

test('without its content document the privacy notice names the web site, and both buttons lead back', async () => {
  bank.faults = [{ kind: 'lost', path: 'privacy' }];
  await renderScreen('Prelogin');
  for (const button of ['Login', 'Ok, ho capito']) {
    act(() => navigate('PrivacyScreen'));
    await settle();
    expect(await screen.findByText(/informativa privacy vai su www\.zynera\.example/)).toBeOnTheScreen();
    fireEvent.press(screen.getByRole('button', { name: button }));
    await waitFor(() => expect(getNavigationState().at(-1)?.name).toBe('Prelogin'));
  }
});
