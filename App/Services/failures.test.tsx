import { waitFor } from '@testing-library/react-native';
import { reportsOf } from '../../Sandbox/services/reports';
import { startBank } from '../../Tests/bank';
import '../../Tests/render';
import { BankFailure } from '../Models/bank';
import { store } from '../Store';
import { reportFailure } from './failures';

const bank = startBank();
const at = { page: 'homebanking.pagamenti.bonifici', step_number: 2, step_name: 'Riepilogo' } as const;
const failure = new BankFailure('refused', { errors: [{ errorCode: 'V0001' }] });

test('analytics get the error code and its usual text, whatever the banner says', async () => {
  reportFailure(failure, { at, banner: 'Riprova' });
  expect(store.getState().feedback).toMatchObject({ open: true, type: 'error', mainMessage: 'Riprova' });
  await waitFor(() => expect(reportsOf(bank)).toHaveLength(1));
  expect(JSON.stringify(reportsOf(bank))).toMatch(/"messaggio_errore":"CIN IBAN errato","nome_errore":"V0001"/);
});

test('without a banner text no banner opens', () => {
  reportFailure(failure, { at });
  expect(store.getState().feedback.open).toBe(false);
});
