/*
 * Tests the post form through its screen, from touches to the body that reaches the back end. The
 * phone's library, file sizes, resizing and form data are mocked, so an address shows which steps
 * a photo went through. The cases cover the order and size of photos, a save whose answer is lost,
 * what happens to a formatted description, and a phone that refuses access to its photos.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { drafts } from '../../../session/drafts';
import { setAuthStack } from '../../../store/actions';
import { store } from '../../../store/store';
import { openScreen } from '../../../testing/openScreen';
import { press } from '../../../testing/press';
import { MAX_FILE_SIZE } from '../../../utils/files/fileLimits';
import CreateEditCircleTopic from './CreateEditCircleTopic';

/**
 * A library of two photos and a film. `Image 1` in the tests is `a` and `Image 2` is `b`.
 */
const mockGetPhotos = jest.fn(async () => ({
  assets: ['a', 'b', 'film'].map((name) => ({
    uri: `ph://${name}`,
    name: `${name}.HEIC`,
    type: name === 'film' ? 'video' : 'image',
  })),
  hasNextPage: false,
}));
jest.mock('../../../chat-kit/base/device/photoLibrary', () => ({
  photoLibrary: { getPhotos: () => mockGetPhotos(), getLocalAssetUri: async (id: string) => id },
}));
/**
 * Small enough for each photo unless a test sets another size for one call.
 */
const mockSize = jest.fn(() => 5);
jest.mock('../../../utils/files/fileInfo', () => ({
  fileInfo: async () => ({ size: mockSize() }),
}));
jest.mock('../../../utils/pictures/resizePhoto', () => ({
  resizePhoto: async (uri: string) => ({ uri: `${uri}.small`, name: 'x.jpg' }),
}));
// Passes the parts through unchanged, so that `uploadFile` can read the file's address from the
// first pair.
jest.mock('../../../utils/files/formData', () => ({ formDataOf: async (parts: object) => parts }));

/**
 * Presses the last button of each alert at once, so no test stops at a question. The calls stay
 * readable for the test of the size limit.
 */
const alert = jest.spyOn(Alert, 'alert');
// Whoever is asked whether he wants to leave does.
alert.mockImplementation((_title, _text, buttons) => buttons?.at(-1)?.onPress?.());

/**
 * A file in the form in which the back end is expected to receive it.
 */
const stored = (file_url: string) => ({ file_url, title: '', type: 1 });

/**
 * Opens the form for a new post in circle 7 with the photo sheet showing, and returns the mock
 * that records what is posted.
 */
const open = async () => {
  const createCircleTopic = jest.fn(async (_: object) => ({ status: 200, data: { id: 5 } }));
  const uploadFile = async ([[, file]]: [[string, { uri: string }]]) => ({
    status: 200,
    data: { data: { fileUrl: `${file.uri}.jpg` } },
  });
  await openScreen(CreateEditCircleTopic, { createCircleTopic, uploadFile }, { circle_id: 7 });
  await press('button', 'Add photos');
  return createCircleTopic;
};

beforeEach(async () => {
  // Drafts would otherwise carry entries from one test into the next, since several tests use the
  // same circle and post.
  drafts.forget();
  store.dispatch(setAuthStack({ jwtToken: 'token' } as never));
  await changeLanguage('en');
});

it('takes photos of the phone in the order of the touches; a second touch takes one out again', async () => {
  const create = await open();
  await press('checkbox', 'Image 2');
  await press('checkbox', 'Image 1');
  expect(screen.getAllByRole('checkbox', { checked: true })).toHaveLength(2);
  // The list goes from b, a to a alone, and the next touch puts b back at the end. That is why a
  // is expected first, although b was touched first.
  await press('checkbox', 'Image 2');
  await press('checkbox', 'Image 2');
  await press('button', 'Post');
  expect(create.mock.lastCall?.[0]).toMatchObject({
    media: [stored('ph://a.small.jpg'), stored('ph://b.small.jpg')],
  });
});

it('takes a photo above the limit out again, and says why', async () => {
  const create = await open();
  // Holds for the next size only, so the second photo is measured at 5 again and is accepted.
  mockSize.mockReturnValueOnce(MAX_FILE_SIZE + 1);
  await press('checkbox', 'Image 1');
  expect(alert.mock.lastCall?.[1]).toMatch(/too large/);
  await press('checkbox', 'Image 2');
  await press('button', 'Post');
  expect(create.mock.lastCall?.[0]).toMatchObject({ media: [stored('ph://b.small.jpg')] });
});

it.each([
  ['stored once', false],
  ['taken out of it', true],
])('after a lost answer, a photo of a changed post can be %s', async (_, isRemoved) => {
  // Plays the server's record: an edit overwrites it, and opening the screen again reads it.
  let post = { id: 5, title: 'Gout', circle_topic_media: [stored('old.jpg')] };
  // An answer that stays open until the test rejects it, after the form has been left.
  const { promise, reject } = Promise.withResolvers<object>();
  let answer = promise;
  const editCircleTopic = async (_: number, { media }: { media: ReturnType<typeof stored>[] }) => {
    // The change is stored before the answer is awaited, so the later network error loses only the
    // answer, not the change.
    post = { ...post, circle_topic_media: media };
    return answer;
  };
  let uploads = 0;
  const { goBack, openAnew } = await openScreen(
    CreateEditCircleTopic,
    {
      getCircleTopicDetail: async () => ({ status: 200, data: post }),
      editCircleTopic,
      // Numbers each upload. Had the photo been uploaded again by the second save, its address
      // would be `2.jpg` and not the expected `1.jpg`.
      uploadFile: async () => ({ status: 200, data: { data: { fileUrl: `${++uploads}.jpg` } } }),
    },
    { circle_id: 7, topic_id: 5 },
  );
  await press('button', 'Add photos');
  await press('checkbox', 'Image 1');
  await press('button', 'Update');
  await goBack();
  await act(async () => reject({ message: 'Network Error' }));
  // The old photo and the new one are both on the server, though the form was told of a failure.
  expect(post.circle_topic_media).toHaveLength(2);

  // From here on, edits are answered normally. The reopened form has to bring its draft together
  // with a post that already holds the new photo.
  answer = Promise.resolve({ status: 200, data: post });
  await openAnew();
  if (isRemoved) await press('button', 'Remove photo 2');
  await press('button', 'Update');
  expect(post.circle_topic_media).toEqual([
    stored('old.jpg'),
    ...(isRemoved ? [] : [stored('1.jpg')]),
  ]);
});

// Rows without a third value expect the stored markup back unchanged, because `saved` then falls
// back to `description`.
it.each([
  [
    'keeps the pictures within a text whose words stay',
    '<p>Is it <b>AF</b>?</p><img src="ecg.png">',
  ],
  ['keeps where a link leads', '<p>Is it <a href="https://zeva.test/af">AF</a>?</p>'],
  ['saves a text without pictures as plain text', '<p>Is it <b>AF</b>?</p>', 'Is it AF?'],
])('%s', async (_, description, saved = description) => {
  const post = { id: 5, title: 'ECG', description };
  const editCircleTopic = jest.fn(async (..._: unknown[]) => ({ status: 200, data: post }));
  const getCircleTopicDetail = async () => ({ status: 200, data: post });
  const requests = { getCircleTopicDetail, editCircleTopic };
  await openScreen(CreateEditCircleTopic, requests, { circle_id: 7, topic_id: 5 });
  // The field shows plain words in all three cases, whatever markup is stored.
  expect(screen.getByLabelText('Describe your question').props.value).toBe('Is it AF?');
  // Only the title is changed, so the description's words are the same as those stored.
  fireEvent.changeText(screen.getByLabelText('Title'), 'ECG of today');
  await press('button', 'Update');
  expect(editCircleTopic.mock.lastCall?.[1]).toMatchObject({
    title: 'ECG of today',
    description: saved,
  });
});

it('leads to the settings when the photos aren’t allowed, and still lets the phone ask for some', async () => {
  // Fails the first reading of the library, as when access is refused.
  mockGetPhotos.mockRejectedValueOnce(new Error('The photos are not allowed'));
  await open();
  await screen.findByText('You have not granted permission to access photos');
  screen.getByRole('button', { name: 'Add permission' });
  // The phone's own picker must stay on offer beside the button for the permission.
  screen.getByRole('button', { name: 'Image' });
});
