import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Button } from 'react-native';
import { TypedField } from './TypedField';

const problem = 'Inserisci un cellulare italiano';

function Form() {
  const [number, setNumber] = useState('');
  return (
    <>
      <TypedField
        label="Numero"
        value={number}
        // Like some forms, removes blanks from the typed text.
        onChange={(text) => setNumber(text.replaceAll(' ', ''))}
        findProblem={(text) => (/^3\d{8,9}$/.test(text) ? undefined : problem)}
      />
      <Button title="Contatti" onPress={() => setNumber('0315550123')} />
    </>
  );
}

test('a prefilled number shows its problem at once, a typed number when the customer leaves the field', () => {
  render(<Form />);
  const field = screen.getByLabelText('Numero');
  fireEvent(field, 'focus');
  for (const text of ['33', '33 ', '33 4']) fireEvent.changeText(field, text);
  expect(screen.queryByText(problem)).toBeNull();
  // The field keeps the focus, and is filled in by the button.
  fireEvent.press(screen.getByText('Contatti'));
  screen.getByText(problem);
  fireEvent.changeText(field, '33455501');
  expect(screen.queryByText(problem)).toBeNull();
  fireEvent(field, 'blur');
  screen.getByText(problem);
});
