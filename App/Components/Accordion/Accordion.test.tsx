import { fireEvent, render, screen } from '@testing-library/react-native';
import { Pressable, Text } from 'react-native';
import { Accordion } from './index';

test('opens by its title and closes by a tap anywhere, but for links in it', () => {
  const follow = jest.fn();
  render(
    <Accordion title="Come funziona" pressedAsWhole>
      <Text>Scegli la rata</Text>
      <Pressable role="link" onPress={follow}>
        <Text>Condizioni</Text>
      </Pressable>
    </Accordion>,
  );
  expect(screen.queryByText('Scegli la rata')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Come funziona', expanded: false }));
  fireEvent.press(screen.getByRole('link', { name: 'Condizioni' }));
  expect(follow).toHaveBeenCalledTimes(1);
  fireEvent.press(screen.getByText('Scegli la rata'));
  expect(screen.queryByText('Scegli la rata')).toBeNull();
});
