it.each(['cdn.zeva.test', 'https://cdn.zeva.test/'])('loads files from the host %s', (root) => {
  process.env.EXPO_PUBLIC_FILE_ROOTS = `https://other.test ${root}`;
  jest.isolateModules(() => {
    const { isOwnFile } = require('./isOwnFile');
    expect(isOwnFile('https://cdn.zeva.test/a.jpg?Signature=b')).toBe(true);
    expect(isOwnFile('https://cdn.zeva.test.evil.test/a.jpg')).toBe(false);
  });
});
