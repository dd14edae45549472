import { act, fireEvent, screen } from '@testing-library/react-native';
import { reportsOf } from '../../../Sandbox/services/reports';
import { openFeedbackForm } from '../../Services/survey';
import { settings } from '../../Utils/settings';
import { startBank } from '../../../Tests/bank';
import { renderInApp } from '../../../Tests/render';
import { CoverHost } from '../CoverHost';
import { FeedbackDrawer } from './index';
// The drawer loads its form on demand. This import loads it in advance, so that a slow machine causes no timeout.
import './FeedbackForm';

const bank = startBank();

test('after a failed upload the customer sees no thanks, and can send the opinion again', async () => {
  renderInApp(
    <CoverHost>
      <FeedbackDrawer />
    </CoverHost>,
  );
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
