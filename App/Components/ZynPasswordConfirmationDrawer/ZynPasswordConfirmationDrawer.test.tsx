import { act, fireEvent, screen, userEvent } from '@testing-library/react-native';
import { renderInApp } from '../../../Tests/render';
import { authenticate } from '../../Device/biometrics';
import { secureSet } from '../../Services/credentials';
import { rememberPassword } from '../../Services/session';
import { actions, store } from '../../Store';
import { CoverHost } from '../CoverHost';
import { ZynPasswordConfirmationDrawer } from './index';

jest.mock('../../Device/biometrics', () => ({ authenticate: jest.fn() }));

const user = userEvent.setup();
const onConfirm = jest.fn();
const sensor = jest.mocked(authenticate);
/** Says whether the phone has recognised the customer. */
let answer: (recognised: boolean) => Promise<void>;

beforeEach(() => {
  onConfirm.mockClear();
  sensor.mockReset().mockImplementation(
    () =>
      new Promise((resolve) => {
        answer = (recognised) => act(async () => resolve(recognised));
      }),
  );
});

/** Hands over a new `onConfirm` at every redraw, as screens do. */
const operation = (state: { visible?: boolean; disabled?: boolean }) => (
  <CoverHost>
    <ZynPasswordConfirmationDrawer visible {...state} onConfirm={(confirmation) => onConfirm(confirmation)} />
  </CoverHost>
);
const open = () => renderInApp(operation({}));
const change = (state: { visible?: boolean; disabled?: boolean }) => screen.rerender(operation(state));

const withSensor = async () => {
  await secureSet('password', 'Segreta1');
  store.dispatch(actions.setBiometrics('Fingerprint'));
};

test('a phone without a sensor asks for the password, and a double tap confirms once', async () => {
  open();
  expect(screen.getByRole('button', { name: 'Conferma' })).toBeDisabled();
  await user.type(screen.getByLabelText('Password'), 'Segreta1');
  const button = screen.getByRole('button', { name: 'Conferma' });
  fireEvent.press(button);
  fireEvent.press(button);
  expect(onConfirm.mock.calls).toEqual([[{ password: 'Segreta1' }]]);

  change({ disabled: true });
  fireEvent.press(screen.getByRole('button', { name: 'Conferma' }));
  change({ disabled: false });
  fireEvent.press(screen.getByRole('button', { name: 'Conferma' }));
  expect(onConfirm).toHaveBeenCalledTimes(2);
  expect(sensor).not.toHaveBeenCalled();
});

test('the phone asks once an opening, however often the screen is drawn again', async () => {
  await withSensor();
  open();
  expect(screen.queryByLabelText('Password')).toBeNull();
  await answer(true);
  expect(onConfirm.mock.calls).toEqual([[{ password: 'Segreta1', biometrics: true }]]);
  change({ disabled: true });
  change({ disabled: false });
  expect(sensor).toHaveBeenCalledTimes(1);
  change({ visible: false });
  change({ visible: true });
  expect(sensor).toHaveBeenCalledTimes(2);
});

test('a customer who is not recognised types the password', async () => {
  await withSensor();
  open();
  await answer(false);
  await user.type(screen.getByLabelText('Password'), 'Segreta1', { submitEditing: true });
  expect(onConfirm.mock.calls).toEqual([[{ password: 'Segreta1' }]]);
});

test('what the phone answers after the drawer has closed confirms nothing', async () => {
  await withSensor();
  open();
  change({ visible: false });
  await answer(true);
  expect(onConfirm).not.toHaveBeenCalled();
});

test('a finger is not enough where the bank sees the password, and the phone keeps an old one', async () => {
  await withSensor();
  store.dispatch(actions.SetBDMainRegistry({ ndgKRT: '7' }));
  rememberPassword('Nuovissima2');
  open();
  await answer(true);
  await user.type(screen.getByLabelText('Password'), 'Nuovissima2', { submitEditing: true });
  expect(onConfirm.mock.calls).toEqual([[{ password: 'Nuovissima2' }]]);
});
