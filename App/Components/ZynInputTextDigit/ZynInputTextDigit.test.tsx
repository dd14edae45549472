import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { ZynInputTextDigit } from './index';

function Code({ digitsNumber = 1 }: { digitsNumber?: number }) {
  const [value, setValue] = useState<string[]>([]);
  return <ZynInputTextDigit label="Codice" fields={4} digitsNumber={digitsNumber} value={value} setValue={setValue} />;
}

const box = (number: number) => screen.getByLabelText(`Codice, ${number} di 4`);
const texts = () => [1, 2, 3, 4].map((number) => box(number).props.value);

test('digits typed faster than the boxes re-render are all kept', () => {
  render(<Code />);
  act(() => {
    [1, 2, 3, 4].forEach((digit) => fireEvent.changeText(box(digit), String(digit)));
  });
  expect(texts()).toEqual(['1', '2', '3', '4']);
});

test.each([
  [
    'a pasted part of the code also fills the next boxes, but only empty ones',
    '4000 0012 3456',
    ['4000', '0012', '9999', ''],
  ],
  [
    'a pasted complete number replaces the content of all boxes',
    '4000 0012 3456 7899',
    ['4000', '0012', '3456', '7899'],
  ],
])('%s', (_, pasted, expected) => {
  render(<Code digitsNumber={4} />);
  fireEvent.changeText(box(3), '9999');
  fireEvent.changeText(box(1), pasted);
  expect(texts()).toEqual(expected);
});
