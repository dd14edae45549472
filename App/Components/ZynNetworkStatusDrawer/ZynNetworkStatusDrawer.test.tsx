import { act, fireEvent, screen } from '@testing-library/react-native';
import { setConnected } from '../../../Tests/__mocks__/@react-native-community/netinfo';
import { renderInApp } from '../../../Tests/render';
import { CoverHost } from '../CoverHost';
import { ZynNetworkStatusDrawer } from './index';

const network = (connected: boolean) => act(() => setConnected(connected));
const message = () => screen.queryByRole('heading', { name: 'Ci sono problemi di rete!' });

test('the message appears each time the network is lost', () => {
  renderInApp(
    <CoverHost>
      <ZynNetworkStatusDrawer />
    </CoverHost>,
  );
  expect(message()).toBeNull();
  network(false);
  expect(message()).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('button', { name: 'Ho capito' }));
  network(true);
  network(false);
  expect(message()).toBeOnTheScreen();
});
