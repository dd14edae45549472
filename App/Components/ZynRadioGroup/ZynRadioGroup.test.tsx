import { fireEvent, render, screen } from '@testing-library/react-native';
import { ZynCard } from '../ZynCard';
import { ZynRadioGroup } from './index';

const press = (name: string) => fireEvent.press(screen.getByRole('radio', { name }));

test('a missing option does not shift the values of the other options', () => {
  const choose = jest.fn();
  render(
    <ZynRadioGroup values={['P', 'R', 'D']} selected="D" onChangeSelected={choose}>
      {[<ZynCard key="P" title="A saldo" />, null, <ZynCard key="D" title="Personalizzata" />]}
    </ZynRadioGroup>,
  );
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent('Personalizzata');
  press('A saldo');
  press('Personalizzata');
  expect(choose.mock.calls).toEqual([['P'], ['D']]);
});

test('without values, the value of an option is its position', () => {
  const choose = jest.fn();
  render(
    <ZynRadioGroup selected={0} onChangeSelected={choose}>
      {[<ZynCard key="0" title="Carta 1" />, <ZynCard key="1" title="Carta 2" disabled />]}
    </ZynRadioGroup>,
  );
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent('Carta 1');
  press('Carta 2');
  expect(choose).not.toHaveBeenCalled();
});
