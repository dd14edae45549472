jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

// Turns off React Native's deprecation warnings: the library for drawers would cause one in every test.
jest.mock('react-native/Libraries/Utilities/warnOnce', () => ({ __esModule: true, default: () => {} }));

// The Jest preset mocks `performance.now` and records every call. React calls it all the time, which fills the memory.
globalThis.performance.now = Date.now;

// Never reports idle time, so the app preloads no screens: such a download could end after its test and fail.
globalThis.requestIdleCallback = () => 0;
