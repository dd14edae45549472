jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

// The library behind the drawers still uses what React Native will drop one day, and would say so in every test.
jest.mock('react-native/Libraries/Utilities/warnOnce', () => ({ __esModule: true, default: () => {} }));

// The preset's clock remembers each time it was asked, and React asks without end.
globalThis.performance.now = Date.now;

// Never idle: what the app downloads ahead would arrive after the test's end, and fail there.
globalThis.requestIdleCallback = () => 0;
