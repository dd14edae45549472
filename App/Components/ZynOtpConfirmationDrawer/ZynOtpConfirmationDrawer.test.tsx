import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { press, renderInApp } from '../../../Tests/render';
import { CoverHost } from '../CoverHost';
import { ZynOtpConfirmationDrawer } from './index';

const sent = jest.fn();

/** Rejects every code after 20 ms, like the bank does with a wrong code. */
function Operation() {
  const [isBusy, setIsBusy] = useState(false);
  return (
    <CoverHost>
      <ZynOtpConfirmationDrawer
        visible
        disabled={isBusy}
        onConfirm={({ confirmationCode }) => {
          sent(confirmationCode);
          setIsBusy(true);
          setTimeout(() => setIsBusy(false), 20);
        }}
      />
    </CoverHost>
  );
}

test('a wrong code is cleared, so that the customer can type the next one', async () => {
  renderInApp(<Operation />);
  const field = await screen.findByLabelText('Codice di conferma');
  fireEvent.changeText(field, '000000');
  await press('Conferma con OTP');
  await waitFor(() => expect(sent).toHaveBeenCalledWith('000000'));
  await waitFor(() => expect(field).toHaveProp('value', ''));
  fireEvent.changeText(field, '123456');
  await press('Conferma con OTP');
  await waitFor(() => expect(sent).toHaveBeenLastCalledWith('123456'));
});
