import { screen, waitFor } from '@testing-library/react-native';
import { logIn, startBank } from '../../../Tests/bank';
import { press, renderInApp } from '../../../Tests/render';
import { store } from '../../Store';
import { CoverHost } from '../CoverHost';
import { ZynButton } from '../ZynButton';
import { ZynNotification } from '../ZynNotification';
import { useOperationGate } from './index';

const bank = startBank();
const REGISTRATION = '/digitalbank/CustomerManagementMng/rest/customerManagement/V1/registerCustomerRSA';

const at = { page: 'homebanking.pagamenti.ricaricheTelefoniche', step_name: 'Ricariche', log: 'Test' } as const;
const wanted = [{ route: 'UserProfile' }] as const;
const goOn = jest.fn();
beforeEach(() => goOn.mockClear());

function Page({ isWhole = false }) {
  const whole = isWhole ? [...wanted] : undefined;
  const gate = useOperationGate({ token: 'partnerBank', registry: 'onEntry', whole, at });
  return (
    <>
      <ZynButton text="Ricarica" onPress={() => gate.enter([...wanted], goOn)} />
      {gate.drawers}
    </>
  );
}

const show = (isWhole?: boolean) =>
  renderInApp(
    <>
      <CoverHost>
        <Page isWhole={isWhole} />
      </CoverHost>
      <ZynNotification />
    </>,
  );

const savedRoutes = () => store.getState().user.savedNavigationState?.routes.map(({ route }) => route);

test('card holders are registered first, and the screens to return to are saved', async () => {
  const mario = await logIn(bank, 'mario.rossi');
  show();
  bank.faults = [{ kind: 'error', path: REGISTRATION, times: 1 }];
  await press('Ricarica');
  await press('Attiva mobile token');
  expect(await screen.findByText('Si è verificato un errore nel servizio')).toBeOnTheScreen();
  expect(savedRoutes()).toBeUndefined();
  await press('Attiva mobile token');
  await waitFor(() => expect(savedRoutes()).toEqual(['Home', 'UserProfile']));
  // Later operations send this number, by which the partner bank knows the customer.
  expect(mario.ndgKRT).toBeTruthy();
  expect(store.getState().user.bdMainRegistry?.ndgKRT).toBe(mario.ndgKRT);
  expect(goOn).not.toHaveBeenCalled();
});

test('customers who need no new token may go on, unless their address is incomplete', async () => {
  await logIn(bank, 'giulia.conti');
  const { unmount } = show();
  await press('Ricarica');
  expect(goOn).toHaveBeenCalledTimes(1);
  unmount();
  await logIn(bank, 'piera.colli');
  show();
  await press('Ricarica');
  await screen.findByText('Aggiorna i tuoi dati');
  expect(screen.queryByText('Attiva mobile token')).toBeNull();
});

test('a screen that is useless without a token asks for it as soon as it opens', async () => {
  await logIn(bank, 'mario.rossi');
  show(true);
  await press('Attiva mobile token');
  await waitFor(() => expect(savedRoutes()).toEqual(['Home', 'UserProfile']));
});
