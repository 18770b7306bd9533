// The doctors' clock, whatever the hour and the machine's own.
process.env.TZ = 'Asia/Ho_Chi_Minh';

const { transformIgnorePatterns } = require('jest-expo/jest-preset');

/** Packages that come as modules only, beside those that the preset already compiles. */
const modulesOnly = ['immer', '@reduxjs', 'react-redux'];

module.exports = {
  preset: 'jest-expo',
  testMatch: ['**/*.test.ts', '**/*.test.tsx'],
  setupFilesAfterEnv: ['./jest.setup.ts'],
  moduleNameMapper: { '^react-native-libsodium$': 'libsodium-wrappers-sumo' },
  transformIgnorePatterns: transformIgnorePatterns.map((pattern) =>
    pattern.replace('(?!', `(?!(${modulesOnly.join('|')})|`),
  ),
};
