// Checks which addresses count as the platform's own files. The roots are worked out once, on
// loading, so each case sets the variable before it requires the module.
it.each(['cdn.zeva.test', 'https://cdn.zeva.test/'])('loads files from the host %s', (root) => {
  process.env.EXPO_PUBLIC_FILE_ROOTS = `https://other.test ${root}`;
  jest.isolateModules(() => {
    const { isOwnFile } = require('./isOwnFile');
    expect(isOwnFile('https://cdn.zeva.test/a.jpg?Signature=b')).toBe(true);
    // The slash that ends each root keeps a longer host from matching.
    expect(isOwnFile('https://cdn.zeva.test.evil.test/a.jpg')).toBe(false);
  });
});

it.each(['../evil', '%2E%2e/evil', '..\\evil', '.\t./evil'])(
  'loads none from somebody else’s folder on that host by “%s”',
  (way) => {
    process.env.EXPO_PUBLIC_FILE_ROOTS = 'https://store.test:443/zeva';
    jest.isolateModules(() => {
      const { isOwnFile } = require('./isOwnFile');
      expect(isOwnFile('https://store.test:443/zeva/Phim phổi.jpg')).toBe(true);
      // Each of these begins with the root as written, but once parsed it leads to “/evil/a.jpg”.
      expect(isOwnFile(`https://store.test:443/zeva/${way}/a.jpg`)).toBe(false);
    });
  },
);
