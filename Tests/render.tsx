import { act, configure, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { RenderResult } from '@testing-library/react-native';
import type { PropsWithChildren, ReactElement } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { App } from '../App/App';
import * as start from '../App/Containers/Startup/Loader/startUp';
import { giveConsent } from '../App/Device/consent';
import { ScreensAndCovers } from '../App/RootScreen';
import { navigate } from '../App/Services/navigation';
import type { RouteName } from '../App/Services/navigation';
import { allowTracking } from '../App/Services/tracking';
import { rootReducer, store } from '../App/Store';

// Waiting ends with what is waited for; the limit is for what never comes, on the slowest machine.
configure({ asyncUtilTimeout: 15_000 });

/**
 * Importing this file gives every test the state of a fresh start, and fails it when something writes an error to the
 * console.
 */
let expected: RegExp[] = [];
let errors: string[] = [];

beforeEach(() => {
  store.replaceReducer((_, action) => rootReducer(undefined, action));
  store.replaceReducer(rootReducer);
  // The answered question doesn't cover the screen, and tests can read what analytics are told.
  void giveConsent(false);
  allowTracking(true);
  expected = [
    // The bank's answers come when they come, also while a test does something else.
    /not wrapped in act/,
  ];
  errors = [];
  jest.spyOn(console, 'error').mockImplementation((...parts) => void errors.push(parts.join(' ')));
});

afterEach(() => {
  jest.restoreAllMocks();
  expect(errors.filter((error) => !expected.some((pattern) => pattern.test(error)))).toEqual([]);
});

/** For a test that is about an error. */
export const expectConsoleError = (pattern: RegExp): void => void expected.push(pattern);

const InApp = ({ children }: PropsWithChildren) => (
  <Provider store={store}>
    <SafeAreaProvider>{children}</SafeAreaProvider>
  </Provider>
);

/**
 * An expectation that fails prints what it has got, also each time when somebody waits for it to come true. Of an element
 * that would be all of React behind it, and take seconds.
 */
function withShortPrint(drawn: RenderResult): RenderResult {
  // `root` isn't there when nothing was drawn.
  Object.getPrototypeOf(drawn.UNSAFE_root).toJSON = function toJSON(this: RenderResult['root']) {
    const texts = this.children.filter((child) => typeof child === 'string');
    return { type: this.type, label: this.props.accessibilityLabel, texts };
  };
  return drawn;
}

/** Draws a component as it stands in the app. */
export const renderInApp = (element: ReactElement) => withShortPrint(render(element, { wrapper: InApp }));

/** Lets what is under way without the network, a screen's download for one, come to its end. */
export const settle = () => act(() => new Promise((resolve) => jest.requireActual('timers').setImmediate(resolve)));

/** Opens a screen by its name, with everything that can cover it, and without the start-up before it. */
export async function renderScreen<Name extends RouteName>(...route: Parameters<typeof navigate<Name>>) {
  jest.spyOn(start, 'startUp').mockResolvedValue();
  const drawn = renderInApp(<ScreensAndCovers />);
  act(() => navigate(...route));
  await settle();
  return drawn;
}

async function findEnabled(name: string) {
  await screen.findByRole('button', { name });
  return waitFor(() => {
    // Looked for anew each time: one that is still grey may go with its drawer, and another one come.
    const button = screen.queryByRole('button', { name });
    expect(button).toBeEnabled();
    return button!;
  });
}

/** Presses a button when it is there and not grey: what a customer types is checked a moment later. */
export async function press(name: string): Promise<void> {
  fireEvent.press(await findEnabled(name));
}

async function pressTwice(name: string): Promise<void> {
  const button = await findEnabled(name);
  fireEvent.press(button);
  fireEvent.press(button);
}

/** Confirms an operation with the password, in haste. */
export async function confirmWithPassword(password: string): Promise<void> {
  // The question before may still be leaving, and would take the password with it.
  await waitFor(() => expect(screen.queryByLabelText('Password')).toBeNull());
  await pressTwice('Conferma con PASSWORD');
  fireEvent.changeText(await screen.findByLabelText('Password'), password);
  await pressTwice('Conferma');
}

/** The app from its first picture on. */
export const renderApp = () => withShortPrint(render(<App />));
