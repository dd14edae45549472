import { act, screen } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { logIn, startBank } from '../../Tests/bank';
import { renderScreen, settle } from '../../Tests/render';
import { getNavigationState } from '../Services/navigation';

const bank = startBank();

test('a customer who changes the text size stays on the screen, whose texts are measured again', async () => {
  await logIn(bank, 'giulia.conti');
  await renderScreen('Home');
  const before = await screen.findByText('Giulia');
  act(() => Dimensions.set({ window: { ...Dimensions.get('window'), fontScale: 1.5 } }));
  await settle();
  expect(await screen.findByText('Giulia')).not.toBe(before);
  expect(getNavigationState().at(-1)?.name).toBe('Home');
});
