import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { logIn, startBank } from '../../../../Tests/bank';
import { confirmWithPassword, press, renderScreen, settle } from '../../../../Tests/render';
import { operationsOf } from '../../../../Sandbox/operations';
import { profileOf } from '../../../../Sandbox/records';
import { archiveOf } from '../../../../Sandbox/services/documents';
import * as picker from '../../../Device/picker';
import type { PickedFile } from '../../../Services/files';

const bank = startBank();

const blob = new Blob(['%PDF-1.4'], { type: 'application/pdf' });
const fileNamed = (name: string): PickedFile =>
  ({
    uri: 'blob:1',
    name,
    mimeType: 'application/pdf',
    size: 8,
    file: new File([blob], name),
  }) as unknown as PickedFile;

async function pick(name: string) {
  jest.spyOn(picker, 'chooseFile').mockResolvedValue(fileNamed(name));
  await press('Carica documento');
}

async function confirm(password: string) {
  await confirmWithPassword(password);
  await screen.findByText('Hai effettuato\nla modifica!');
}

test('a declaration goes with the document that proves it', async () => {
  const marta = await logIn(bank, 'marta.serra');
  await renderScreen('UserProfileEditUSAResidency');
  fireEvent.press(await screen.findByRole('radio', { name: 'Sì' }));
  await press('Aggiungi documento FATCA');
  const choose = jest.spyOn(picker, 'chooseFile').mockResolvedValue(undefined);
  await press('Carica documento');
  await waitFor(() => expect(choose).toHaveBeenCalled());
  await settle();
  // The drawer, which covers the page, stays open after a cancelled choice.
  expect(screen.queryByRole('button', { name: 'Aggiungi documento FATCA' })).toBeNull();
  await pick('fatca.pdf');
  await screen.findByText('Riepilogo');
  await confirm(marta.password);
  expect(profileOf(marta).registry?.usacitizenship).toBe(true);
  expect(archiveOf(bank).documents.map(({ documentType }) => documentType)).toEqual(['152']);
});

function type(label: string, text: string) {
  const field = screen.getByLabelText(label);
  fireEvent(field, 'focus');
  fireEvent.changeText(field, text);
  fireEvent(field, 'blur');
}

test('only a new residence needs a proof; a town that shares its postcode is never lost', async () => {
  const marta = await logIn(bank, 'marta.serra');
  await renderScreen('UserProfileEditAddresses');
  await press('Modifica');
  await press('Avanti');
  await screen.findByText('Indirizzo di domicilio');
  type('Civico', '14');
  await press('Avanti');
  await screen.findByText('Via Roma, 14');
  await confirm(marta.password);
  expect(operationsOf(bank)[0]?.data).toMatchObject({
    personalData: {
      residence: { city: 'MOIOLA', province: 'CN', number: '12/B' },
      domicile: { city: 'MOIOLA', number: '14' },
      residenceDocument: { docType: 1 },
    },
  });
  expect(archiveOf(bank).documents).toEqual([]);
});

test('the town that is found for a residence stored without one is no new residence', async () => {
  const marta = await logIn(bank, 'marta.serra');
  const { profile } = marta.person;
  marta.person.profile = { ...profile, residency: { ...profile?.residency, postalCode: '20124', city: null } };
  await renderScreen('UserProfileEditAddresses');
  await press('Modifica');
  await screen.findByText('MILANO (MI)');
  await press('Avanti');
  await screen.findByText('Indirizzo di domicilio');
  type('Civico', '14');
  await press('Avanti');
  await screen.findByText('Via Roma, 14');
  await confirm(marta.password);
  expect(profileOf(marta)).toMatchObject({ residency: { city: 'MILANO' }, domicile: { number: '14' } });
});

test('a town that could not be found is looked for again as the customer leaves the postcode', async () => {
  await logIn(bank, 'marta.serra');
  await renderScreen('UserProfileEditAddresses');
  await press('Modifica');
  const field = await screen.findByLabelText('CAP');
  bank.faults = [{ kind: 'error', path: 'regionTerritory', times: 1 }];
  fireEvent.changeText(field, '20124');
  await screen.findByText('Si è verificato un errore nel servizio');
  expect(screen.getByRole('button', { name: 'Avanti' })).toBeDisabled();
  fireEvent(field, 'blur');
  await screen.findByText('MILANO (MI)');
  expect(screen.getByRole('button', { name: 'Avanti' })).toBeEnabled();
});

test('whoever moves chooses among the towns of the postcode, and sends a proof', async () => {
  const marta = await logIn(bank, 'marta.serra');
  await renderScreen('UserProfileEditAddresses');
  await press('Modifica');
  await screen.findByLabelText('CAP');
  type('CAP', '22070');
  fireEvent.press(await screen.findByRole('combobox', { name: 'Comune e provincia' }));
  expect(screen.queryByRole('button', { name: 'Avanti' })).toBeNull();
  fireEvent.press(await screen.findByText('FENEGRÒ (CO)'));
  fireEvent.press(await screen.findByRole('checkbox', { name: 'Usa come indirizzo di domicilio' }));
  await press('Avanti');
  await press('Aggiungi documento');
  await pick('bolletta.pdf');
  await screen.findByText('Riepilogo');
  await confirm(marta.password);
  const moved = {
    street: 'Via Roma',
    number: '12/B',
    postalCode: '22070',
    city: 'FENEGRÒ',
    province: 'CO',
    nation: 'ITA',
  };
  expect(profileOf(marta)).toMatchObject({ residency: moved, domicile: moved });
});

test('both sides of a new document are sent once, when the customer confirms', async () => {
  const marta = await logIn(bank, 'marta.serra');
  await renderScreen('UserProfileEditIdentificationDocument');
  await press('Modifica');
  await screen.findByLabelText('Numero');
  expect(screen.getByRole('button', { name: 'Avanti' })).toBeDisabled();
  type('Numero', 'CA00001AA');
  await press('Avanti');
  await press('Aggiungi documento');
  await pick('fronte.pdf');
  await screen.findByText('Aggiungi retro \ndocumento');
  await pick('retro.jpeg');
  await screen.findByText('Riepilogo');
  expect(archiveOf(bank).documents).toEqual([]);
  await press('Conferma con PASSWORD');
  await press('Annulla');
  await confirm(marta.password);
  expect(archiveOf(bank).documents.map(({ name, documentType }) => [name, documentType])).toEqual([
    ['fronte.pdf', '84'],
    ['uploaded-file.jpeg', '84'],
  ]);
  expect(profileOf(marta).identityDocuments).toMatchObject([{ type: 4, number: 'CA00001AA', issuePlace: 'CUNEO' }]);
});

test('addresses and documents from abroad are for a branch to change', async () => {
  await logIn(bank, 'olga.ferri');
  await renderScreen('UserProfileEditAddresses');
  expect(await screen.findAllByText('BERLIN')).toHaveLength(2);
  await screen.findByText(/Per aggiornare un indirizzo estero/);
  await renderScreen('UserProfileEditIdentificationDocument');
  await screen.findByText('Stato di emissione');
  expect(await screen.findByText('GERMANIA')).toBeOnTheScreen();
  await press('Modifica');
  expect(await screen.findByLabelText('Numero')).toHaveProp('value', '');
});

test('who comes back from abroad is not scolded for a house number that they haven’t come to', async () => {
  await logIn(bank, 'olga.ferri');
  await renderScreen('UserProfileEditAddresses');
  await press('Modifica');
  fireEvent.press(await screen.findByRole('combobox', { name: 'Nazione' }));
  fireEvent.press(await screen.findByText('ITALIA'));
  await screen.findByLabelText('CAP');
  const number = screen.getByLabelText('Civico');
  expect(number).toHaveProp('aria-invalid', false);
  fireEvent(number, 'focus');
  fireEvent(number, 'blur');
  expect(number).toHaveProp('aria-invalid', true);
});
