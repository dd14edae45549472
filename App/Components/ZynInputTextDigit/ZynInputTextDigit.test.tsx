import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { ZynInputTextDigit } from './index';

function Code({ digitsNumber = 1 }: { digitsNumber?: number }) {
  const [value, setValue] = useState<string[]>([]);
  return <ZynInputTextDigit label="Codice" fields={4} digitsNumber={digitsNumber} value={value} setValue={setValue} />;
}

const box = (number: number) => screen.getByLabelText(`Codice, ${number} di 4`);
const texts = () => [1, 2, 3, 4].map((number) => box(number).props.value);

test('keys that come faster than redraws are all kept', () => {
  render(<Code />);
  act(() => {
    [1, 2, 3, 4].forEach((digit) => fireEvent.changeText(box(digit), String(digit)));
  });
  expect(texts()).toEqual(['1', '2', '3', '4']);
});

test('a pasted number fills the boxes from there, and overwrites none', () => {
  render(<Code digitsNumber={4} />);
  fireEvent.changeText(box(4), '9999');
  fireEvent.changeText(box(1), '4000 0012 3456 7899');
  expect(texts()).toEqual(['4000', '0012', '3456', '9999']);
});
