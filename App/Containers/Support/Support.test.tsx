import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { logIn, startBank } from '../../../Tests/bank';
import { press, renderScreen } from '../../../Tests/render';
import { getNavigationState } from '../../Services/navigation';
import { store } from '../../Store';

const bank = startBank();

const unseen = () =>
  Object.values(store.getState().cachedData.trackingDVRequestsStatus ?? {})
    .flatMap(({ requestsStatus }) => requestsStatus)
    .reduce((sum, { unseenUpdateNumber }) => sum + unseenUpdateNumber, 0);

test('requests come with their latest news, which count as seen then', async () => {
  const customer = await logIn(bank, 'nadia.costa');
  expect(unseen()).toBe(6);
  customer.tracings[1]?.trackingEvent?.push({ operationDate: bank.now(), customerDescr: 'Indirizzo aggiornato' });
  await renderScreen('LeTueRichieste', { prevScreen: 'Homepage' });
  fireEvent.press(await screen.findByText('Indirizzo aggiornato'));
  await waitFor(() => expect(unseen()).toBe(0));
  await screen.findByText('SAS000142');
  expect(screen.getByText('Abbiamo ricevuto il tuo nuovo indirizzo')).toBeVisible();
});

test('when the bank does not answer, what is known stays', async () => {
  await logIn(bank, 'nadia.costa');
  bank.faults = [{ kind: 'error', path: 'trackings' }];
  await renderScreen('LeTueRichieste');
  await screen.findByText('Si è verificato un errore nel servizio');
  screen.getByText('Stiamo verificando il tuo nuovo indirizzo');
  expect(unseen()).toBe(6);
});

test('when the bank has never answered, that is no empty list, and can be asked again', async () => {
  bank.faults = [{ kind: 'error', path: 'DossierTracking' }];
  await logIn(bank, 'nadia.costa');
  await renderScreen('PendingRequests');
  await screen.findByText('Non siamo riusciti a caricare i dati.');
  bank.faults = [];
  await press('Riprova');
  await screen.findByText('Stiamo verificando il tuo nuovo indirizzo');
});

test('of the requests in progress none is over, and a product opens its own page', async () => {
  await logIn(bank, 'nadia.costa');
  await renderScreen('PendingRequests');
  expect(await screen.findAllByText('In corso')).toHaveLength(2);
  expect(screen.queryByText('Conclusa')).toBeNull();
  fireEvent.press(screen.getByText('Conto Deposito Zynera'));
  expect(getNavigationState().at(-1)).toMatchObject({
    name: 'WebView',
    params: { props: { uri: expect.stringMatching(/tracking-bd\/90000000004411$/) } },
  });
});
