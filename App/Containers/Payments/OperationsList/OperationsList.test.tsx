import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import type { Records, TransactionType } from './records';
import { TransactionsList } from './TransactionsList';
import { useTransactionsListHeader } from './useTransactionsListHeader';

const draw = <Kind extends TransactionType>(type: Kind, record: Records[Kind], name?: string) =>
  render(<TransactionsList type={type} list={[record]} name={name} />);

const standing = (operationTransferStatus: string) => ({
  category: 'RECURRING_WIRE_TRANSFER',
  recipientCurrentAccount: { accountName: 'Bruno Salvetti' },
  operationTransferStatus,
});

test.each<[string, () => void, string[]]>([
  ['a running standing order', () => draw('BONIFICO_RICORRENTE', standing('RUNNING')), ['Bruno Salvetti', 'Attiva']],
  ['one that was turned down', () => draw('BONIFICO_RICORRENTE', standing('DELETED')), ['Rifiutata']],
  ['the same among transfers', () => draw('BONIFICO_SEPA_AGEV_FISCALI', standing('DELETED')), ['Eliminata']],
  [
    'a transfer to oneself',
    () => draw('GIROCONTO', { category: 'INTERNAL_TRANSFER' }, 'Anna Neri'),
    ['Anna Neri', 'Giroconto'],
  ],
  ['a slip, which comes in euros', () => draw('BOLLETTINO', { amount: 8.2 }), ['8,20 €', 'Addebito su cc']],
  [
    'a revocation, whatever the status',
    () => draw('ADDEBITI_DIRETTI', { status: 'active', type: 'REQ REVOKE' }),
    ['In esecuzione revoca'],
  ],
  ['a consent', () => draw('THIRD_PART', { consentStatus: 'pendingExpired' }), ['In autorizzazione scaduto']],
  [
    'a tax',
    () => draw('TAX_PAYMENT', { payer: [{ lastName: 'CORVENA SRL' }], category: 'F_24_TAX', totalAmount: 100 }),
    ['Corvena Srl', 'F24', '1,00 €'],
  ],
  [
    'a porting',
    () => draw('ULVESTA', { portingIban: 'IT60', dossierStatus: 'Documento In attesa di firma' }),
    ['In attesa'],
  ],
])('%s', (_, act, texts) => {
  act();
  for (const text of texts) expect(screen.getByText(text)).toBeOnTheScreen();
});

test('of a payment in instalments only the link answers', () => {
  const [press, link] = [jest.fn(), jest.fn()];
  const payment = { descForView: 'FERRAMENTA GALLI', amount: '9566' };
  render(<TransactionsList type="TOLVENA_MOV_RATEIZZABILI" list={[payment]} onItemPress={press} onLinkPress={link} />);
  expect(screen.getByText('95,66 €')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('FERRAMENTA GALLI'));
  fireEvent.press(screen.getByRole('button', { name: /^Rateizza: / }));
  expect(press).not.toHaveBeenCalled();
  expect(link).toHaveBeenCalledWith(payment);
});

test('filters stay while the list does, and a newer one shows whole', () => {
  const [small, large] = [{ amount: 1_000 }, { amount: 90_000 }];
  const { result, rerender } = renderHook(
    (transactions: Records['GIROCONTO'][]) => useTransactionsListHeader({ type: 'GIROCONTO', transactions }),
    { initialProps: [small, large] },
  );
  act(() => result.current.onConfirmFilter({ minAmount: 50_000 }));
  // A screen that is drawn anew arranges the same payments anew.
  rerender([small, large]);
  expect(result.current.list).toEqual([large]);
  rerender([{ amount: 2_000 }, small, large]);
  expect(result.current.list).toHaveLength(3);
});
