import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { press, renderInApp } from '../../../Tests/render';
import { CoverHost } from '../CoverHost';
import { ZynOtpConfirmationDrawer } from './index';

const sent = jest.fn();

/** The bank takes a moment to say no. */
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

test('who is asked again after a wrong code finds empty boxes for the next', async () => {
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
