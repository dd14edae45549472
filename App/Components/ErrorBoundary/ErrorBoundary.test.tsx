import { screen } from '@testing-library/react-native';
import { expectConsoleError, renderInApp } from '../../../Tests/render';
import { ErrorBoundary } from './index';

function Broken(): null {
  throw new Error('no list');
}

test('what can be drawn no more gives way to a page that says what to do', () => {
  expectConsoleError(/no list|Broken/);
  renderInApp(
    <ErrorBoundary>
      <Broken />
    </ErrorBoundary>,
  );
  expect(screen.getByRole('alert')).toHaveTextContent(/chiudi e riapri l'app/);
});
