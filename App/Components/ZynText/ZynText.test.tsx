import { render, screen } from '@testing-library/react-native';
import { ZynText } from './index';

test('an amount and its currency sign stay on the same line', () => {
  render(<ZynText>Passerà da 290,00 € a 1.050,00 €.</ZynText>);
  expect(screen.getByRole('text').props.children).toBe('Passerà da 290,00\u00a0€ a 1.050,00\u00a0€.');
  screen.rerender(<ZynText>Saldo {'290,00 €'}</ZynText>);
  expect(screen.getByRole('text').props.children).toBe('Saldo 290,00\u00a0€');
});
