/**
 * What a wish for 80 by 120 points adds at two pixels a point. Addresses of other hosts, or
 * without `oh` and `ow`, must come back unchanged.
 */
const small = '&h=240&w=160&resize=clip';

it.each([
  ['https://cdn.zeva.test/a.jpg?oh=4000&ow=3000', small],
  ['http://localhost:4000/files/a.jpg?oh=4000&ow=3000', small],
  ['https://cdn.zeva.test/a.jpg', ''],
  ['https://cdn.test/a.jpg?oh=4000&ow=3000', ''],
])('asks for %s with “%s”', (url, added) => {
  process.env.EXPO_PUBLIC_FILE_ROOTS = 'files.zeva.test cdn.zeva.test';
  // Requiring everything in one fresh registry lets the module under test see the changed
  // `PixelRatio` and `chatHost`.
  jest.isolateModules(() => {
    const { PixelRatio } = require('react-native');
    jest
      .spyOn(PixelRatio, 'getPixelSizeForLayoutSize')
      .mockImplementation((size) => 2 * Number(size));
    require('../../platform/chat/chatHost').chatHost.address = () => 'http://localhost:4000';
    const { getResizedImageUrl } = require('./getResizedImageUrl');
    expect(getResizedImageUrl({ url, height: 120, width: 80 })).toBe(url + added);
  });
});
