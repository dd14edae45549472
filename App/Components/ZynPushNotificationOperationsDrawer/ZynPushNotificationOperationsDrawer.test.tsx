import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { approvalsOf, askApproval } from '../../../Sandbox/services/approvals';
import type { ApprovalKind } from '../../../Sandbox/services/approvals';
import { pushesOf } from '../../../Sandbox/services/push';
import { giveBackKey } from '../../../Tests/backKey';
import { logIn, startBank } from '../../../Tests/bank';
import { press, renderInApp, settle } from '../../../Tests/render';
import { authenticate } from '../../Device/biometrics';
import { secureSet } from '../../Services/credentials';
import { receivePush } from '../../Services/push';
import { getTokenSNListWithNickName } from '../../Services/token';
import { actions, store } from '../../Store';
import { CoverHost } from '../CoverHost';
import { ZynNotification } from '../ZynNotification';
import { OperationsDrawer } from './Drawer';

jest.mock('../../Device/biometrics', () => ({ authenticate: jest.fn() }));

jest.useFakeTimers();

const bank = startBank();
const pressBack = giveBackKey();

beforeEach(() => jest.spyOn(Linking, 'openURL').mockResolvedValue(true));

async function start(username = 'nadia.bassi') {
  const customer = await logIn(bank, username);
  renderInApp(
    <>
      <CoverHost>
        <OperationsDrawer />
      </CoverHost>
      <ZynNotification />
    </>,
  );
  return customer;
}

/** Begins something elsewhere, and brings the message to the phone. */
async function ask(kind: ApprovalKind, change: Record<string, unknown> = {}) {
  const customer = bank.find('nadia.bassi')!;
  askApproval(bank, customer, kind, 'https://bank.example');
  // Not every message has a name.
  const { notificationId: _, ...message } = pushesOf(bank).at(-1)!;
  act(() => receivePush({ ...message, extras: { ...message.extras, ...change } }));
  await settle();
}

const answers = () => approvalsOf(bank).map(({ kind, answer, answers: count }) => [kind, answer, count]);

const typePassword = async (password: string) => {
  fireEvent.changeText(await screen.findByLabelText('Password'), password);
  await press('Conferma con PASSWORD');
};

test('a login elsewhere is approved with password and signature, once', async () => {
  const { customerIdentifier, agreement } = await start();
  await ask('login', { userID: `nadia@casa.example@${customerIdentifier}${agreement}` });
  await screen.findByText('Sei tu che stai cercando di accedere alla tua Area Clienti?');
  fireEvent.changeText(await screen.findByLabelText('Password'), 'Segreta1');
  const button = screen.getByRole('button', { name: 'Conferma con PASSWORD' });
  fireEvent.press(button);
  fireEvent.press(button);
  await screen.findByText("Hai autorizzato correttamente l'operazione!");
  expect(answers()).toEqual([['login', 'CONFERMA', 1]]);
});

/** Lets the customer approve with a finger. */
async function allowFinger() {
  const { customerIdentifier, agreement } = bank.find('nadia.bassi')!;
  const kept = { password: 'Segreta1', fingerprintEnabled: 'enabled', customerIdentifier, agreement };
  for (const [key, value] of Object.entries(kept)) await secureSet(key as keyof typeof kept, value);
  act(() => void store.dispatch(actions.setBiometrics('Fingerprint')));
}

test('a finger stands for the password of the customer who is asked, and of nobody else', async () => {
  await start();
  await allowFinger();
  jest.mocked(authenticate).mockClear().mockResolvedValue(true);
  await ask('card');
  const yes = await screen.findByRole('button', { name: 'Sì, autorizza' });
  fireEvent.press(yes);
  fireEvent.press(yes);
  await screen.findByText("Hai autorizzato correttamente l'operazione!");
  expect(authenticate).toHaveBeenCalledTimes(1);
  await press('Ho capito');
  expect(Linking.openURL).toHaveBeenCalledWith('https://bank.example/libreria-il-segnalibro');

  await secureSet('customerIdentifier', 'somebody else');
  await ask('login');
  await screen.findByLabelText('Password');
  expect(answers()).toEqual([
    ['login', undefined, 0],
    ['card', 'CONFERMA', 1],
  ]);
});

test('an outside app gets its customer back, whatever they answer', async () => {
  await start();
  await ask('iban');
  await press('Annulla operazione');
  await waitFor(() => expect(Linking.openURL).toHaveBeenCalledWith('https://bank.example/salvadanaio-facile'));
  expect(answers()).toEqual([['iban', 'ANNULLA', 1]]);
});

test.each([
  ['counts when it is sent again', false, "Hai autorizzato correttamente l'operazione!"],
  ['is not called refused when the bank has it already', true, /^Non sappiamo/],
])('an answer that got lost %s', async (_, acts, expected) => {
  await start();
  await ask('card');
  bank.faults = [{ kind: 'lost', path: '/otps', times: 1, acts }];
  await typePassword('Segreta1');
  await screen.findByText(/^Non sappiamo/);
  expect(store.getState().feedback.type).toBe('warning');
  act(() => void store.dispatch(actions.closeFeedback()));
  await press('Conferma con PASSWORD');
  await screen.findByText(expected);
  expect(answers()).toEqual([['card', 'CONFERMA', acts ? 2 : 1]]);
});

test('the fourth wrong password ends it', async () => {
  await start();
  await ask('login');
  for (let attempt = 1; attempt <= 3; attempt += 1) {
    await typePassword('Sbagliata1');
    await waitFor(() => expect(approvalsOf(bank)[0]?.answers).toBe(attempt));
  }
  await typePassword('Sbagliata1');
  await screen.findByText("L'operazione non è stata autorizzata");
  await waitFor(() => expect(store.getState().user.logged).toBe(false));
});

test('without an answer in time the bank is told so, once, but for those whom the customer has waved away', async () => {
  await start();
  await ask('login');
  await screen.findByLabelText('Password');
  await act(() => jest.advanceTimersByTimeAsync(240_000));
  expect(answers()).toEqual([['login', undefined, 0]]);
  const [login] = approvalsOf(bank);
  const send = jest.spyOn(globalThis, 'fetch');
  await act(() => jest.advanceTimersByTimeAsync(5_000));
  expect(answers()).toEqual([['login', 'TIMEOUT', 1]]);
  const body = send.mock.calls.map(([, request]) => String(request?.body)).find((text) => text.includes(login!.id));
  // The bank also wants to know how the customer was asked.
  expect(JSON.parse(body ?? '')).toMatchObject({ action: 'TIMEOUT', modAuth: 'PSW' });

  await ask('card');
  await screen.findByText(/Libreria Il Segnalibro/);
  await pressBack();
  await act(() => jest.advanceTimersByTimeAsync(300_000));
  expect(answers()[0]).toEqual(['card', undefined, 0]);
});

test('a message that came later is not answered in the place of the one that was read', async () => {
  await start();
  await ask('login');
  await screen.findByText(/^Sei tu/);
  fireEvent.changeText(screen.getByLabelText('Password'), 'Segreta1');
  await ask('card');
  await screen.findByText(/Libreria Il Segnalibro/);
  // What was typed was meant for the other one.
  expect(screen.getByLabelText('Password').props.value).toBe('');
  await typePassword('Segreta1');
  await screen.findByText("Hai autorizzato correttamente l'operazione!");
  expect(answers()).toEqual([
    ['card', 'CONFERMA', 1],
    ['login', undefined, 0],
  ]);
});

test('a finger answers what was read when it was asked for, and nothing that came later', async () => {
  await start();
  await allowFinger();
  let recognise: (recognised: boolean) => void = () => {};
  jest.mocked(authenticate).mockImplementation(() => new Promise((resolve) => (recognise = resolve)));
  await ask('login');
  await press('Sì, autorizza');
  await ask('card');
  expect(screen.queryByText(/Libreria Il Segnalibro/)).toBeNull();
  await act(async () => recognise(true));
  await screen.findByText("Hai autorizzato correttamente l'operazione!");
  await press('Ho capito');
  // The second tap of a hasty finger.
  fireEvent.press(await screen.findByRole('button', { name: 'Sì, autorizza' }));
  await settle();
  expect(answers()).toEqual([
    ['card', undefined, 0],
    ['login', 'CONFERMA', 1],
  ]);
  await press('No, annulla');
  await waitFor(() => expect(answers()[0]).toEqual(['card', 'ANNULLA', 1]));
});

test.each([
  ['no owner', { userID: 'nadia' }],
  ['somebody else’s token', { userID: 'x@somebody' }],
  ['data that can’t be read', { payload: '{' }],
])('a message with %s is refused, and the phone keeps its token', async (_, change) => {
  await start();
  await ask('login', change);
  await screen.findByText(/problema con il Rivedo Token/);
  expect(await getTokenSNListWithNickName()).toHaveLength(1);
  expect(screen.queryByLabelText('Password')).toBeNull();
});

test('news and codes are only shown', async () => {
  await start();
  act(() =>
    receivePush({ notificationId: '1', title: 'Novità', alert: 'Sconti', extras: { isRSA: 'false', OTP: '482913' } }),
  );
  await screen.findByText('482913');
  await press('Ok, ho capito');
  await waitFor(() => expect(store.getState().user.pushNotification).toBeNull());
  expect(bank.counts['/digitalbank/OTPPublicMng/rest/public/otp/V1/otps']).toBeUndefined();
});
