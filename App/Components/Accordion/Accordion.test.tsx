import { fireEvent, render, screen } from '@testing-library/react-native';
import { Pressable, Text } from 'react-native';
import { Accordion } from './index';

test('a press on the title opens the section, and a press anywhere except on a link closes it', () => {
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
