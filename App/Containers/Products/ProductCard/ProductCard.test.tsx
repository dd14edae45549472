import { fireEvent, screen } from '@testing-library/react-native';
import { renderInApp } from '../../../../Tests/render';
import type { GenericProduct } from '../genericProducts';
import { ProductCard } from './ProductCard';

const account = (iban: string, availableBalance?: number): GenericProduct => ({
  type: 'C_COR',
  id: iban,
  state: 'ACTIVE',
  product: { dossierNumber: iban, iban, availableBalance },
});

const trivex: GenericProduct = {
  type: 'VQ',
  id: 'VQ',
  state: 'ACTIVE',
  product: { dossierNumber: '7', availableAmount: '123456' },
};

test('one switch hides the balance on all accounts, also from screen readers, but not on Trivex cards', () => {
  const open = jest.fn();
  renderInApp(
    <>
      {[account('IT60001234', 123456), account('IT60005678'), trivex].map((product) => (
        <ProductCard key={product.id} smallCard product={product} onProductNamePress={open} />
      ))}
    </>,
  );
  const card = (name: string) => screen.getByRole('button', { name });
  const texts = (text: string) => screen.queryAllByText(text, { includeHiddenElements: true }).length;

  fireEvent.press(card('Conto Corrente, termina con 1234, Saldo disponibile 1.234,56 €'));
  expect(open).toHaveBeenCalledTimes(1);
  expect(texts('1.234,56 €')).toBe(2);
  card('Conto Corrente, termina con 5678, Saldo disponibile non noto');

  fireEvent.press(screen.getAllByRole('button', { name: 'Nascondi il saldo' })[0]!);
  card('Conto Corrente, termina con 1234, Saldo disponibile nascosto');
  expect(texts('****,56 €')).toBe(1);
  expect(screen.getAllByRole('button', { name: 'Mostra il saldo' })).toHaveLength(2);
  card('Trivex, Saldo disponibile 1.234,56 €');
});
