import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useLayoutEffect, useState } from 'react';
import { TextInput } from 'react-native';
import { Cover, CoverHost, useTypedText } from './index';

const shownTexts: string[] = [];

function Field({ value, onChange }: { value: string; onChange: (text: string) => void }) {
  const [shown, showTyped] = useTypedText(value);
  // Phones' own text fields render again after each key, whether or not `value` has changed.
  const [, setKeys] = useState(0);
  useLayoutEffect(() => void shownTexts.push(shown));
  return (
    <TextInput
      aria-label="Importo"
      value={shown}
      onChangeText={(text) => {
        showTyped(text);
        onChange(text);
        setKeys((keys) => keys + 1);
      }}
    />
  );
}

function Page() {
  const [text, setText] = useState('1');
  return (
    <Cover>
      <Field value={text} onChange={(typed) => setText(typed.replace(/\D/g, ''))} />
    </Cover>
  );
}

test('while the customer types, a field in a cover never gets its old text back, and then shows the owner’s value', async () => {
  render(
    <CoverHost>
      <Page />
    </CoverHost>,
  );
  const field = screen.getByLabelText('Importo');
  shownTexts.length = 0;
  await act(async () => fireEvent.changeText(field, '12'));
  expect(new Set(shownTexts)).toEqual(new Set(['12']));
  await act(async () => fireEvent.changeText(field, '12a'));
  expect(field).toHaveDisplayValue('12');
});
