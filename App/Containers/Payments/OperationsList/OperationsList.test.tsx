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
  ['a refused standing order', () => draw('BONIFICO_RICORRENTE', standing('DELETED')), ['Rifiutata']],
  ['a deleted transfer', () => draw('BONIFICO_SEPA_AGEV_FISCALI', standing('DELETED')), ['Eliminata']],
  [
    'a transfer between own accounts',
    () => draw('GIROCONTO', { category: 'INTERNAL_TRANSFER' }, 'Anna Neri'),
    ['Anna Neri', 'Giroconto'],
  ],
  ['a postal slip, whose amount is in euros', () => draw('BOLLETTINO', { amount: 8.2 }), ['8,20 €', 'Addebito su cc']],
  [
    'a direct debit that is being revoked, whatever its status',
    () => draw('ADDEBITI_DIRETTI', { status: 'active', type: 'REQ REVOKE' }),
    ['In esecuzione revoca'],
  ],
  ['an expired consent', () => draw('THIRD_PART', { consentStatus: 'pendingExpired' }), ['In autorizzazione scaduto']],
  [
    'an F24 tax payment',
    () => draw('TAX_PAYMENT', { payer: [{ lastName: 'CORVENA SRL' }], category: 'F_24_TAX', totalAmount: 100 }),
    ['Corvena Srl', 'F24', '1,00 €'],
  ],
  [
    'a request to move an account',
    () => draw('ULVESTA', { portingIban: 'IT60', dossierStatus: 'Documento In attesa di firma' }),
    ['IT60', 'In attesa'],
  ],
])('the list shows %s', (_, act, texts) => {
  act();
  for (const text of texts) expect(screen.getByText(text)).toBeOnTheScreen();
});

test('a payment in instalments reacts only to a press on its link', () => {
  const [press, link] = [jest.fn(), jest.fn()];
  const payment = { descForView: 'Pagamento tramite P.O.S.', counterparty: 'FERRAMENTA GALLI', amount: '9566' };
  render(<TransactionsList type="TOLVENA_MOV_RATEIZZABILI" list={[payment]} onItemPress={press} onLinkPress={link} />);
  expect(screen.getByText('95,66 €')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('FERRAMENTA GALLI'));
  fireEvent.press(screen.getByRole('button', { name: 'Rateizza: Pagamento tramite P.O.S., FERRAMENTA GALLI' }));
  expect(press).not.toHaveBeenCalled();
  expect(link).toHaveBeenCalledWith(payment);
});

test('filters apply until the list changes, and a changed list is shown unfiltered', () => {
  const [small, large] = [{ amount: 1_000 }, { amount: 90_000 }];
  const { result, rerender } = renderHook(
    (transactions: Records['GIROCONTO'][]) => useTransactionsListHeader({ type: 'GIROCONTO', transactions }),
    { initialProps: [small, large] },
  );
  act(() => result.current.onConfirmFilter({ minAmount: 50_000 }));
  // A new array with the same payments is still filtered.
  rerender([small, large]);
  expect(result.current.list).toEqual([large]);
  rerender([{ amount: 2_000 }, small, large]);
  expect(result.current.list).toHaveLength(3);
});
