import { fireEvent, screen } from '@testing-library/react-native';
import { compositionOf } from '../../../../Sandbox/repayments';
import { lastCode, logIn, startBank } from '../../../../Tests/bank';
import { press, renderScreen } from '../../../../Tests/render';
import { formatAmount } from '../../../Utils/amounts';

const bank = startBank();

async function open(username: string) {
  const customer = await logIn(bank, username);
  const line = customer.lines[0]!;
  await renderScreen('CreditCardSkipRate', { dossierNumber: line.dossierNumber });
  await screen.findByText('Non hai ancora effettuato salti rata');
  return { customer, line };
}

test('after a skip, the part due at the end of the month still has to be paid', async () => {
  const { customer, line } = await open('elena.riva');
  const { ocf, promo, revolving } = compositionOf(line, bank.now());
  await press('Salta la rata');
  await press('Avanti');
  expect(await screen.findByText(new RegExp(`sarà ${formatAmount(ocf)} €$`))).toBeOnTheScreen();
  await press('Conferma con PASSWORD');
  fireEvent.changeText(await screen.findByLabelText('Password'), customer.password);
  await press('Conferma');
  await screen.findByText(/è stata inviata!$/);
  expect(line.skips).toMatchObject([{ state: 'In corso', amountSkipped: promo + revolving }]);
});

test('customers without an account confirm with a code, and can’t skip again at once', async () => {
  const { line } = await open('dario.longhi');
  await press('Salta la rata');
  await press('Avanti');
  await press('Conferma');
  fireEvent.changeText(await screen.findByLabelText('Codice di conferma'), lastCode(bank));
  await press('Conferma con OTP');
  await screen.findByText(/è stata inviata!$/);
  expect(line.skips).toHaveLength(1);
  await renderScreen('CreditCardSkipRate', { dossierNumber: line.dossierNumber });
  await press('Salta la rata');
  expect(await screen.findByText("Non puoi procedere con l'operazione")).toBeOnTheScreen();
});

test('an instalment that failed to load is loaded again before the customer skips it', async () => {
  bank.faults = [{ kind: 'error', path: 'ComposizioneRata', times: 1 }];
  const { line } = await open('elena.riva');
  await press('Salta la rata');
  expect(await screen.findByText(`${formatAmount(compositionOf(line, bank.now()).revolving)} €`)).toBeOnTheScreen();
});
