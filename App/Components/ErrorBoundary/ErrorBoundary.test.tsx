import { screen } from '@testing-library/react-native';
import { expectConsoleError, renderInApp } from '../../../Tests/render';
import { ErrorBoundary } from './index';

function Broken(): null {
  throw new Error('no list');
}

test('when a component throws, a page tells the customer what to do', () => {
  expectConsoleError(/no list|Broken/);
  renderInApp(
    <ErrorBoundary>
      <Broken />
    </ErrorBoundary>,
  );
  expect(screen.getByRole('alert')).toHaveTextContent(/chiudi e riapri l'app/);
});
