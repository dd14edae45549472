import { fireEvent, screen } from '@testing-library/react-native';
import { expectConsoleError, renderInApp } from '../../../Tests/render';
import * as navigation from '../../Services/navigation';
import { useRead } from '../../Services/reads';
import { ZynText } from '../ZynText';
import { lazyScreen } from './index';

const ask = jest.fn<Promise<{ name: string }>, []>();

function Card() {
  const { data } = useRead(['card'], ask);
  return <ZynText>{data ? data.name.toUpperCase() : 'Attendi'}</ZynText>;
}

const Screen = lazyScreen(async () => Card);

const renderBeside = () =>
  renderInApp(
    <>
      <ZynText>Saldo</ZynText>
      <Screen />
    </>,
  );

test('a screen that breaks takes only itself down, and reads its data anew for the next try', async () => {
  expectConsoleError(/toUpperCase|Card/);
  ask.mockResolvedValueOnce({ name: 12 as never }).mockResolvedValue({ name: 'Carta' });
  renderBeside();
  expect(await screen.findByRole('alert')).toHaveTextContent(/controlla se è andata a buon fine/);
  expect(screen.getByText('Saldo')).toBeOnTheScreen();
  expect(screen.queryByText('Indietro')).toBeNull();
  fireEvent.press(screen.getByText('Riprova'));
  expect(await screen.findByText('CARTA')).toBeOnTheScreen();
});

test('a screen that breaks leads back to the screen before it', async () => {
  expectConsoleError(/toUpperCase|Card/);
  jest.spyOn(navigation, 'canNavigateBack').mockReturnValue(true);
  const back = jest.spyOn(navigation, 'navigateBack').mockReturnValue();
  ask.mockResolvedValue({ name: 12 as never });
  renderBeside();
  fireEvent.press(await screen.findByText('Indietro'));
  expect(back).toHaveBeenCalledTimes(1);
});
