module.exports = {
  preset: 'jest-expo/android',
  testEnvironment: '<rootDir>/jest.environment.js',
  roots: ['<rootDir>/src', '<rootDir>/devserver', '<rootDir>/e2e'],
  testMatch: ['**/*.test.ts?(x)'],
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1' },
  setupFiles: ['react-native-gesture-handler/jestSetup', '<rootDir>/src/testing/setup.ts'],
  // The glyph outlines are .mjs files, which the preset leaves alone.
  transform: { '\\.mjs$': 'babel-jest' },
  // Packages that ship only ES modules or Flow.
  transformIgnorePatterns: [
    'node_modules/(?!(.*react-native.*|expo.*|@expo/.*|@react-navigation/.*|standard-navigation|@reduxjs/toolkit|immer|react-redux|lucide-static)/)',
  ],
  clearMocks: true,
  // On a cold cache a first render also compiles the parts of React Native that it loads: half a minute on a busy machine.
  testTimeout: 120_000,
};
