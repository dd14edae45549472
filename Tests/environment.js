const { setFlagsFromString } = require('node:v8');
const { runInNewContext } = require('node:vm');
const ReactNativeEnvironment = require('@react-native/jest-preset/jest/react-native-env');

// Jest gives a worker 500 ms to end, then kills it and reports a leak. Each file of screen tests leaves some 100 MB of
// garbage, and at a normal end Node.js frees its heap page by page: with several workers that can take 2 seconds.

// After `exit` the operating system frees the heap at once. A timer or socket left open still keeps the worker alive,
// so Jest still reports real leaks.
process.once('beforeExit', () => process.exit());

setFlagsFromString('--expose-gc');
const collectGarbage = runInNewContext('gc');
setFlagsFromString('--no-expose-gc');

module.exports = class ScreenEnvironment extends ReactNativeEnvironment {
  async setup() {
    // Free the previous file's memory here and not in `teardown`: after the last file that would delay the worker's
    // end. Some of the memory becomes free only in a second run.
    collectGarbage();
    collectGarbage();
    await super.setup();
  }
};
