// Checks that the site's subdomains count as its own, except hosts that store files.
it('leaves out pages that anybody may have uploaded, also beside the site itself', () => {
  process.env.EXPO_PUBLIC_SITE_ROOT = 'https://www.zeva.test/';
  process.env.EXPO_PUBLIC_TERMS_URL = 'https://docs.test/d/1';
  process.env.EXPO_PUBLIC_FILE_ROOTS = 'files.zeva.test https://cdn.zeva.test/chat/';
  process.env.EXPO_PUBLIC_OBJECT_STORE_ROOT = 'https://store.zeva.test';
  jest.isolateModules(() => {
    const { isOwnAddress } = require('./isOwnAddress');
    // “%63hat” is “chat” in disguise: the file host must be refused by its name, whatever the
    // path.
    const pages = ['www', 'pacs', 'files', 'cdn', 'store'].filter((host) =>
      isOwnAddress(`https://${host}.zeva.test/%63hat/dang-nhap.html`),
    );
    expect(pages).toEqual(['www', 'pacs']);
    expect(isOwnAddress('https://docs.test/d/2')).toBe(false);
  });
});
