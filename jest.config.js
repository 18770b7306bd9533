const { transformIgnorePatterns } = require('jest-expo/jest-preset');

// Moments that a test names read the same on every machine and at every hour.
process.env.TZ = 'Asia/Ho_Chi_Minh';

/** Packages that come as modules only, beside those that the preset already compiles. */
const modulesOnly = [
  ...['immer', 'mime', '@reduxjs', 'react-redux'],
  ...['stringify-entities', 'character-entities'],
];

module.exports = {
  preset: 'jest-expo',
  testEnvironment: './jest.environment.js',
  // A busy machine is slow.
  testTimeout: 30_000,
  testMatch: ['**/*.test.ts', '**/*.test.tsx'],
  clearMocks: true,
  randomize: true,
  setupFilesAfterEnv: ['./jest.setup.ts'],
  moduleNameMapper: { '^react-native-libsodium$': 'libsodium-wrappers-sumo' },
  transformIgnorePatterns: transformIgnorePatterns.map((pattern) =>
    pattern.replace('(?!', `(?!(${modulesOnly.join('|')})|`),
  ),
};
