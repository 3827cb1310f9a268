// A phone in Vietnam, whatever the machine's zone; tests of other zones say so (tests/zone.ts).
process.env.TZ = 'Asia/Ho_Chi_Minh';

const loose = [
  '(jest-)?react-native',
  '@react-native',
  'expo',
  '@expo',
  '@react-navigation',
  'immer',
  '@reduxjs',
  'react-redux',
  'redux',
  'reselect',
  '@noble',
  'uqr',
  '@jsamr',
  'marked',
  'github-slugger',
].join('|');

module.exports = {
  preset: 'jest-expo/web',
  testMatch: ['**/*.test.{ts,tsx}'],
  setupFiles: ['<rootDir>/tests/port.js', '<rootDir>/tests/setup.ts'],
  setupFilesAfterEnv: ['<rootDir>/tests/patience.ts'],
  transformIgnorePatterns: [`node_modules/(?!(${loose}))`],
  // The tests' page counts as a browser, whose sockets this package leaves alone; the back end runs on it.
  moduleNameMapper: { '^ws$': require.resolve('ws') },
  testTimeout: 180000,
};
