// Jest kills a worker, with a warning, that has not exited 500 ms after the last test. How long an exit takes grows
// with the heap, and V8 lets a worker's garbage pile up to over a gigabyte.
const isWorker = process.send !== undefined;
if (isWorker) {
  require('node:v8').setFlagsFromString('--heap-growing-percent=30');
  // `process.exit` does not first take the heap apart. `beforeExit` comes only once nothing is pending, so a timer or
  // socket that a test leaves open is still reported.
  process.once('beforeExit', () => process.exit());
}

module.exports = require('@react-native/jest-preset/jest/react-native-env');
