import { act, fireEvent, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, Text } from 'react-native';
import { renderInApp } from '../../../Tests/render';
import { ZynContainer } from './index';

const endCoordinates = { screenX: 0, screenY: 900, width: 750, height: 434 };

test('while the keyboard is open, the scroll view ends above the pinned button', () => {
  renderInApp(
    <ZynContainer bottomElement={<Text>Avanti</Text>}>
      <Text>IBAN</Text>
    </ZynContainer>,
  );
  fireEvent(screen.getByText('Avanti'), 'layout', { nativeEvent: { layout: { height: 98 } } });
  const scrollView = screen.UNSAFE_getByType('RCTScrollView' as never);
  expect(scrollView).not.toHaveStyle({ marginBottom: 98 });
  act(() => void DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates, duration: 0 }));
  expect(scrollView).toHaveStyle({ marginBottom: 98 });
  act(() => void DeviceEventEmitter.emit('keyboardDidHide', { endCoordinates, duration: 0 }));
  expect(scrollView).not.toHaveStyle({ marginBottom: 98 });
});
