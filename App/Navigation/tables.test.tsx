import { screen } from '@testing-library/react-native';
import { logIn, startBank } from '../../Tests/bank';
import { renderScreen } from '../../Tests/render';
import { missing } from './missing';
import { tables } from './tables';

const bank = startBank();

const absent: readonly string[] = missing.Auth;
const built = Object.keys(tables.Auth).filter((name) => !absent.includes(name));

// Links from outside can name any screen, and say nothing of what it is about.
test.each(built)('%s opens by its name alone, and leads on', async (name) => {
  await logIn(bank, 'giulia.conti');
  await renderScreen(name as 'Home');
  expect((await screen.findAllByRole('button')).length).toBeGreaterThan(0);
});
