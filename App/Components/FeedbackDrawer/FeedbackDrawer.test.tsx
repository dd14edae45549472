import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { reportsOf } from '../../../Sandbox/services/reports';
import { openFeedbackForm } from '../../Services/survey';
import { actions, store } from '../../Store';
import { settings } from '../../Utils/settings';
import { startBank } from '../../../Tests/bank';
import { renderInApp } from '../../../Tests/render';
import { CoverHost } from '../CoverHost';
import { FeedbackDrawer } from './index';
// The drawer loads its form on demand. This import loads it in advance, so that a slow machine causes no timeout.
import './FeedbackForm';

const bank = startBank();

const renderDrawer = () =>
  renderInApp(
    <CoverHost>
      <FeedbackDrawer />
    </CoverHost>,
  );

test('after a failed upload the customer sees no thanks, and can send the opinion again', async () => {
  renderDrawer();
  act(openFeedbackForm);
  fireEvent.press(await screen.findByRole('radio', { name: 'Benissimo' }));
  fireEvent.changeText(screen.getByLabelText('Vuoi dirci di più?'), ' Tutto chiaro ');

  const { sandboxURL } = settings;
  settings.sandboxURL = '';
  fireEvent.press(screen.getByRole('button', { name: 'Invia' }));
  await screen.findByRole('alert');
  settings.sandboxURL = sandboxURL;
  fireEvent.press(screen.getByRole('button', { name: 'Invia' }));
  await screen.findByText('Grazie!');
  expect(reportsOf(bank)).toMatchObject([{ kind: 'survey', content: { rating: 5, comment: 'Tutto chiaro' } }]);
});

test('the form closes with the session, so that the next customer doesn’t find it', async () => {
  store.dispatch(actions.setLogged(true));
  renderDrawer();
  act(openFeedbackForm);
  await screen.findByText('Come ti trovi con l’app?');
  act(() => void store.dispatch(actions.setLogged(false)));
  await waitFor(() => expect(screen.queryByText('Come ti trovi con l’app?')).toBeNull());
});
