import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useForm } from 'react-hook-form';
import { logIn, startBank } from '../../../../Tests/bank';
import { renderInApp, settle } from '../../../../Tests/render';
import { ZynButton } from '../../../Components/ZynButton';
import { AddCFForm, useBlocks } from './AddCFForm';

const bank = startBank();

function Claimants() {
  const { control } = useForm({ mode: 'onChange', defaultValues: { cfs: [{ cfValue: '' }, { cfValue: '' }] } });
  const { isBlocked, blockOf } = useBlocks();
  return (
    <>
      <AddCFForm control={control} name="cfs.0.cfValue" setButtonCheck={blockOf('0')} />
      <AddCFForm control={control} name="cfs.1.cfValue" setButtonCheck={blockOf('1')} />
      <ZynButton text="Avanti" disabled={isBlocked} />
    </>
  );
}

async function type(line: number, text: string) {
  const field = screen.getAllByLabelText('Codice fiscale del fruitore detrazione')[line]!;
  fireEvent(field, 'focus');
  fireEvent.changeText(field, text);
  await settle();
  fireEvent(field, 'blur');
}

test('a wrong fiscal code disables the button until it is corrected or removed, even if the other codes are valid', async () => {
  const { person } = await logIn(bank, 'bianca.sala');
  renderInApp(<Claimants />);
  const next = screen.getByRole('button', { name: 'Avanti' });
  await type(0, 'RSSMRA80A01F205');
  await screen.findByText('Il valore inserito nel campo Codice fiscale non è corretto');
  await type(1, ` ${person.fiscalCode.toLowerCase()} `);
  await settle();
  expect(next).toBeDisabled();
  await type(0, '');
  await waitFor(() => expect(next).toBeEnabled());
});
