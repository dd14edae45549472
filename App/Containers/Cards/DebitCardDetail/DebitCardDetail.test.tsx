import { screen } from '@testing-library/react-native';
import type { DebitCard } from '../../../../Sandbox/products';
import { logIn, startBank } from '../../../../Tests/bank';
import { press, renderScreen } from '../../../../Tests/render';
import * as wallet from '../../../Device/wallet';
import { getNavigationState } from '../../../Services/navigation';

const bank = startBank();

async function open(given: Partial<DebitCard> = {}) {
  Object.assign(bank.find('irene.colombo')!.debitCards[0]!, given);
  const { debitCards } = await logIn(bank, 'irene.colombo');
  const card = debitCards[0]!;
  await renderScreen('DebitCardDetail', { numeroPratica: card.dossierNumber });
  return card;
}

test('a card in use says what it is, and leads to its lock and to the wallets', async () => {
  jest.spyOn(wallet, 'canAddPaymentPass').mockResolvedValue(true);
  const { dossierNumber: numeroPratica, iban, number } = await open();
  for (const text of [iban, number, 'Non attivo']) expect(await screen.findByText(text)).toBeOnTheScreen();
  await press('Wallet');
  expect(getNavigationState().at(-1)).toMatchObject({
    name: 'DebitCardWallet',
    params: { numeroPratica, statoCarta: 'Attiva' },
  });
});

// A card is good through the month that it names, and its status counts before its date.
test.each([
  ['00', 120, 'Attiva'],
  ['W', 120, 'Da attivare'],
  ['P', 120, 'Scaduta'],
  ['P', 1299, 'Bloccata'],
])('with status %s and expiry %s a card is "%s"', async (status, expires, state) => {
  await open({ status, expires });
  // The savings have a link of the same name.
  expect((await screen.findAllByText(state)).length).toBeGreaterThan(0);
  expect(screen.queryAllByRole('button', { name: 'Blocca' })).toHaveLength(state === 'Attiva' ? 1 : 0);
});

test('a paused card says so, and can still be locked', async () => {
  const [card] = bank.find('irene.colombo')!.debitCards;
  await open({ controls: { ...card!.controls, account: 'N' } });
  expect(await screen.findByText('In pausa')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Blocca' })).toBeOnTheScreen();
});

test('nobody is offered to activate savings that may be there already', async () => {
  bank.faults = [{ kind: 'error', path: '/smartSaving/' }];
  await open();
  expect(await screen.findByText('Informazione al momento non disponibile')).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'Attiva' })).toBeNull();
});
