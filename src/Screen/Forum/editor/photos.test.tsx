import { screen } from '@testing-library/react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { openScreen } from '../../../testing/openScreen';
import { press } from '../../../testing/press';
import CreateEditCircleTopic from './CreateEditCircleTopic';

const mockGetPhotos = jest.fn(async () => ({
  assets: ['a', 'b', 'film'].map((name) => ({
    uri: `ph://${name}`,
    name: `${name}.HEIC`,
    type: name === 'film' ? 'video' : 'image',
  })),
  hasNextPage: false,
}));
jest.mock('../../../chat-kit/root/device/photoLibrary', () => ({
  photoLibrary: { getPhotos: () => mockGetPhotos() },
}));
jest.mock('../../../utils/pictures/resizePhoto', () => ({
  resizePhoto: async (uri: string) => ({ uri: `${uri}.small`, name: 'x.jpg' }),
}));
jest.mock('../../../utils/files/formData', () => ({ formDataOf: async (parts: object) => parts }));

const stored = (file_url: string) => ({ file_url, title: '', type: 1 });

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

beforeEach(() => changeLanguage('en'));

it('takes photos of the phone in the order of the touches; a second touch takes one out again', async () => {
  const create = await open();
  await press('checkbox', 'Image 2');
  await press('checkbox', 'Image 1');
  expect(screen.getAllByRole('checkbox', { checked: true })).toHaveLength(2);
  await press('checkbox', 'Image 2');
  await press('checkbox', 'Image 2');
  await press('button', 'Post');
  expect(create.mock.lastCall?.[0]).toMatchObject({
    media: [stored('ph://a.small.jpg'), stored('ph://b.small.jpg')],
  });
});

it('leads to the settings when the photos aren’t allowed, and still lets the phone ask for some', async () => {
  mockGetPhotos.mockRejectedValueOnce(new Error('The photos are not allowed'));
  await open();
  await screen.findByText('You have not granted permission to access photos');
  screen.getByRole('button', { name: 'Add permission' });
  screen.getByRole('button', { name: 'Image' });
});
