/*
 * Checks the way of a picture from the phone's library to the file that is sent, and when the
 * doctor is asked for access. The library, the file system and the resizing are mocked, and the
 * addresses they return show which step a file went through.
 */
import { getPermissionsAsync, requestPermissionsAsync } from 'expo-media-library';
import type { PickedPicture } from '../nativeHandlers';
import { photoLibrary } from './photoLibrary';
import { prepareFile } from './prepareFile';

const mockOriginals = jest.fn(async (id: string) => `file:///originals/${id.slice(5)}`);
const mockResize = jest.fn(async (uri: string) => ({
  uri: `file:///cache/${uri.slice(5)}.jpg`,
  width: 4,
  height: 3,
  name: 'unused',
}));

jest.mock('../../../utils/pictures/resizePhoto', () => ({
  // The extra function delays the use of mockResize until a call: Jest moves the mocks above the
  // constants.
  resizePhoto: (uri: string) => mockResize(uri),
}));
jest.mock('../../../utils/newUUID', () => ({ newUUID: () => 'copy' }));
jest.mock('expo-file-system', () => ({
  Paths: { cache: 'file:///cache' },
  File: class {
    size = 5;
    extension = '.MOV';
    uri: string;
    constructor(...parts: string[]) {
      this.uri = parts.join('/');
    }
    copy = async () => {};
    open = () => ({ size: 0, close() {} });
  },
}));
jest.mock('expo-media-library', () => {
  const found = [
    { id: 'ph://a', mediaType: 'image', filename: 'IMG_1.HEIC', width: 4, height: 3 },
    { id: 'ph://b', mediaType: 'video', filename: 'IMG_2.MOV', duration: 75_400 },
  ];
  class Query {
    exeForMetadata = async () => found;
  }
  for (const step of ['within', 'orderBy', 'offset', 'limit'])
    Object.assign(Query.prototype, {
      // Each step returns the query itself, so the calls chain as in the library; offset and limit
      // cut nothing off here.
      [step]() {
        return this;
      },
    });
  return {
    Query,
    AssetField: {},
    MediaType: {},
    Asset: class {
      getUri: () => Promise<string>;
      constructor(id: string) {
        this.getUri = () => mockOriginals(id);
      }
    },
    getPermissionsAsync: jest.fn(async () => ({ granted: true, accessPrivileges: 'limited' })),
    requestPermissionsAsync: jest.fn(async () => ({ granted: true, accessPrivileges: 'all' })),
  };
});

test('the photos show without their originals; what goes out is a JPEG of the photo, and the film', async () => {
  const { assets } = (await photoLibrary.getPhotos?.({ first: 60 })) ?? {};
  expect(assets?.map(({ uri, duration }) => [uri, duration])).toEqual([
    ['ph://a', undefined],
    ['ph://b', 75.4],
  ]);
  // Listing uses the id as the address. Fetching originals here could mean a download for every
  // photo shown.
  expect(mockOriginals).not.toHaveBeenCalled();

  const sent = async (kind: 'image' | 'file', file: PickedPicture) => {
    const { uri, name, mimeType } = await prepareFile(kind, file);
    return [uri, name, mimeType];
  };
  expect(
    await sent('image', {
      uri: 'ph://a',
      name: 'IMG_1.HEIC',
      mimeType: 'image/heic',
      isInLibrary: true,
    }),
  ).toEqual(['file:///cache/a.jpg', 'IMG_1.jpg', 'image/jpeg']);
  // The film is not converted: it goes out as a copy of its original and keeps its name and type.
  const film = { uri: 'ph://b', name: 'IMG_2.MOV', mimeType: 'video/quicktime', isInLibrary: true };
  expect(await sent('file', film)).toEqual(['file:///cache/copy.MOV', film.name, film.mimeType]);
  // Not from the library and not resized, so all three values come back unchanged. The comparison
  // relies on their order: uri, name, mimeType.
  const drawing = { uri: 'file:///cat.gif', name: 'cat.gif', mimeType: 'image/gif' };
  expect(await sent('image', drawing)).toEqual(Object.values(drawing));
});

test('only photos and films are asked for, and only while none are allowed', async () => {
  // Limited access counts as granted, so no question follows.
  expect(await photoLibrary.getPhotos?.({ first: 60 })).toMatchObject({ iOSLimited: true });
  expect(requestPermissionsAsync).not.toHaveBeenCalled();
  // Refuses only the next check, which leads to exactly one request, for reading photos and
  // videos.
  jest.mocked(getPermissionsAsync).mockResolvedValueOnce({ granted: false } as never);
  await photoLibrary.getPhotos?.({ first: 60 });
  expect(jest.mocked(requestPermissionsAsync).mock.calls).toEqual([[false, ['photo', 'video']]]);
});
