/*
 * Runs the photo pickers and the width rule against a mocked photo library and image service. The
 * `launch` mock decides what a pick yields, `manipulate` answers a resize according to the file's
 * name, and the results are read from the callbacks and from the alert spy. The expected numbers
 * of alerts count from the start of a test, so calls must not carry over from one to the next.
 */
import { ImageManipulator } from 'expo-image-manipulator';
import * as ImagePicker from 'expo-image-picker';
import { Alert } from 'react-native';
import { showImagePicker } from './contractOnly/showImagePicker';
import type { PickedImage } from './PickedImage';
import { pickPhotos } from './pickPhotos';
import { uploadWidth } from './resizePhoto';
import { showMultipleImagePicker } from './showMultipleImagePicker';
import { type PictureItem, showNewImagePicker } from './showNewImagePicker';

// The real module stays underneath because pickPhotos reads the representation mode from it as a
// value.
jest.mock('expo-image-picker', () => ({
  ...jest.requireActual('expo-image-picker'),
  getMediaLibraryPermissionsAsync: async () => ({ granted: true }),
  launchImageLibraryAsync: jest.fn(),
}));
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { JPEG: 'jpeg' },
  ImageManipulator: { manipulate: jest.fn() },
}));
// What a phone's picker waits for has a test of its own.
jest.mock('../layers', () => ({ openOverApp: (open: () => unknown) => open() }));

const launch = jest.mocked(ImagePicker.launchImageLibraryAsync);
const manipulate = jest.mocked(ImageManipulator.manipulate);
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
jest.spyOn(console, 'warn').mockImplementation(() => {});

const photo = (name: string, type: string, width = 2000, height = 1500) =>
  ({ uri: `picked/${name}`, fileName: name, mimeType: type, width, height }) as const;

/**
 * Without photos it answers as a cancelled pick, whose null assets pickPhotos turns into an empty
 * list. The answer holds until another is set.
 */
const library = (...photos: ReturnType<typeof photo>[]) =>
  launch.mockResolvedValue(
    photos.length ? { canceled: false, assets: photos } : { canceled: true, assets: null },
  );

/** The phone's image service; it can't read files named "broken". */
beforeEach(() => {
  manipulate.mockImplementation(
    (source) =>
      ({
        // It throws while rendering, so the failure reaches resizePhoto's caller as a rejected
        // promise.
        renderAsync: async () => {
          if (String(source).includes('broken')) throw new Error('Unreadable');
          // picked/a.png becomes resized/a.jpg, so a path tells whether the photo went through the
          // resizing.
          const uri = `${String(source).replace('picked', 'resized').split('.')[0]}.jpg`;
          return { saveAsync: async () => ({ uri }), release: () => {} };
        },
      }) as never,
  );
});

// A size of 0 × 0 takes the fallback of 900 and counts as landscape, so the limit of 1920 leaves
// it at 900.
it.each([
  ['a wide photo', 2000, 1500, 1920],
  ['a tall photo', 1280, 1920, 1000],
  ['a square one as if it were wide', 1500, 1500, 1500],
  ['a small photo stays', 800, 600, 800],
  ['a photo of unknown size', 0, 0, 900],
])('bounds the upload: %s', (_, width, height, expected) => {
  expect(uploadWidth({ width, height })).toBe(expected);
});

// 75,400 ms divided by 1000 gives 75.4. Infinity exceeds the limit of one day, and null becomes 0,
// which is no length either.
it.each([
  [75_400, 75.4],
  [Number.POSITIVE_INFINITY, undefined],
  [null, undefined],
])('knows a film’s length in seconds, or not at all: %s', async (duration, expected) => {
  launch.mockResolvedValue({
    canceled: false,
    assets: [{ ...photo('film.mov', 'video/quicktime'), duration }],
  });
  expect((await pickPhotos())[0]?.duration).toBe(expected);
});

it('takes one PNG or JPEG and refuses others with a word', async () => {
  const picked: PickedImage[] = [];
  library(photo('scan.png', 'image/png'));
  await showImagePicker((image) => picked.push(image));
  library(photo('scan.heic', 'image/heic'));
  await showImagePicker((image) => picked.push(image));
  library();
  await showImagePicker((image) => picked.push(image));

  // The type is still that of the picked PNG, though the resized file is a JPEG.
  expect(picked).toEqual([
    expect.objectContaining({ path: 'resized/scan.jpg', name: 'scan.jpg', type: 'image/png' }),
  ]);
  // The one alert is for the HEIC; the cancelled pick stays silent.
  expect(alert).toHaveBeenCalledTimes(1);
});

it('takes the photos of an iPhone, which come as JPEG only on request', async () => {
  launch.mockImplementation(async (options) => ({
    canceled: false,
    assets: [
      options?.preferredAssetRepresentationMode === 'compatible'
        ? photo('scan.jpg', 'image/jpeg')
        : photo('scan.heic', 'image/heic'),
    ],
  }));
  const take = jest.fn();
  await showImagePicker(take);
  await showNewImagePicker({ acceptedType: ['image/jpeg'], setResponse: take });
  // One call comes from showImagePicker and two from showNewImagePicker: the previews, then the
  // resized photos.
  expect(take).toHaveBeenCalledTimes(3);
});

it('adds the readable photos to a copy of the list, with a word about the others', async () => {
  const list = [{ name: 'letter.pdf' }];
  const closed = jest.fn();
  library(photo('a.jpg', 'image/jpeg'), photo('broken.jpg', 'image/jpeg'));
  // The list comes only after a pause, so the test waits for the callback itself. Were no photo
  // readable, it would never be called.
  const added = await new Promise<unknown[]>((resolve) => {
    showMultipleImagePicker(list, resolve, closed);
  });
  expect(added).toEqual([list[0], expect.objectContaining({ path: 'resized/a.jpg' })]);
  expect(list).toHaveLength(1);
  expect(closed).toHaveBeenCalledTimes(1);
  expect(alert).toHaveBeenCalledTimes(1);
});

it('shows previews at once and replaces them, without types it does not take', async () => {
  const answers: PictureItem[][] = [];
  const setResponse = (pictures: PictureItem[]) => answers.push(pictures);
  library(photo('a.png', 'image/png'), photo('b.gif', 'image/gif'), photo('c.png', 'image/png'));
  await showNewImagePicker({ multiple: true, width: 500, setResponse });

  expect(alert).toHaveBeenCalledWith(
    'Nhắc nhở',
    'Chỉ hỗ trợ định dạng file PNG, JPG, JPEG, HEIC',
    undefined,
    undefined,
  );
  const shown = answers.map((pictures) => pictures.map((picture) => picture.image.preview));
  expect(shown).toEqual([
    ['picked/a.png', 'picked/c.png'],
    ['resized/a.jpg', 'resized/c.jpg'],
  ]);
  // The given width replaces the 1920 that uploadWidth would allow for this photo.
  expect(manipulate).toHaveBeenCalledWith('picked/a.png', { maxWidth: 500 });

  library(photo('b.gif', 'image/gif'));
  await showNewImagePicker({ setResponse });
  // With no accepted photo it returns before any answer, so there are still the two from the first
  // pick.
  expect(answers).toHaveLength(2);
  library();
  await expect(showNewImagePicker({ setResponse })).rejects.toThrow();
  // The GIF alone brought the second alert; cancelling rejects without one.
  expect(alert).toHaveBeenCalledTimes(2);
  // It lies in the cloud, and there is no network.
  launch.mockRejectedValue(new Error('Unreadable'));
  await expect(showNewImagePicker({ setResponse })).rejects.toThrow();
  expect(alert).toHaveBeenCalledTimes(3);
});

// Two ways lead to the same words: a HEIC passes the check of types but fails in resizing, which
// still resolves, while a pick that fails as "Unsupported" is matched regardless of case and
// rejects.
it('says which photos it takes when the browser can’t read one', async () => {
  library(photo('broken.heic', 'image/heic'));
  await showNewImagePicker({ setResponse: () => {} });
  launch.mockRejectedValue(new Error('Unsupported file type: . Only images are supported.'));
  await expect(showNewImagePicker({ setResponse: () => {} })).rejects.toThrow();
  const words = 'Chỉ hỗ trợ định dạng file JPG, JPEG, PNG';
  expect(alert.mock.calls.slice(-2).map(([, text]) => text)).toEqual([words, words]);
});
