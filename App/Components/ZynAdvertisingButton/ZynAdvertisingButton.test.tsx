import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderInApp } from '../../../Tests/render';
import { CoverHost } from '../CoverHost';
import { ZynAdvertisingButton } from './index';

const go = jest.fn();
const offer = {
  title: 'Prestito',
  text: 'In 48 ore',
  linkText: 'Scopri',
  linkModalText: 'Prima rata a marzo',
  onPress: go,
};

beforeEach(() => {
  jest.useFakeTimers();
  go.mockClear();
});
afterEach(() => jest.useRealTimers());

const press = async (name: string) => {
  fireEvent.press(screen.getByRole('button', { name }));
  await act(() => jest.advanceTimersByTimeAsync(600));
};

test.each([
  ['opens the promotion', {}, 'Vai alla promozione', 1],
  ['only closes the drawer', { textConfirmButton: 'Ok, ho capito' }, 'Ok, ho capito', 0],
])('the link opens a drawer whose button %s', async (_, more, confirm, times) => {
  renderInApp(
    <CoverHost>
      <ZynAdvertisingButton {...offer} {...more} />
    </CoverHost>,
  );
  await press('Scopri');
  expect(screen.getByText('Prima rata a marzo')).toBeTruthy();
  expect(go).not.toHaveBeenCalled();
  await press(confirm);
  expect(screen.queryByText('Prima rata a marzo')).toBeNull();
  expect(go).toHaveBeenCalledTimes(times);
});

test('without a drawer the link opens the promotion', async () => {
  renderInApp(<ZynAdvertisingButton {...offer} linkModalEnabled={false} />);
  await press('Scopri');
  expect(go).toHaveBeenCalledTimes(1);
});
