/*
 * Checks what the sheet hands to onSendFilesMessage: which photos, in which order and with which
 * HD flag. The photo library, file preparation and camera are replaced, so no device is needed.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { changeLanguage } from '../../../../i18n/i18n';
import { openScreen } from '../../../../testing/openScreen';
import { PhotoPickerSheet } from './PhotoPickerSheet';

jest.mock('../../../../chat-kit/root/device/photoLibrary', () => ({
  photoLibrary: {
    // The third asset is a video, which is why two checkboxes are expected below.
    getPhotos: async () => ({
      assets: ['a', 'b', 'film'].map((uri) => ({ uri, type: uri === 'film' ? 'video' : 'image' })),
      hasNextPage: false,
    }),
  },
}));
jest.mock('../../../../chat-kit/root/device/fileToSend', () => ({
  fileToSend: async (_: string, file: object) => file,
}));
jest.mock('../../../../utils/pictures/chooseImageFromCamera', () => ({
  chooseImageFromCamera: async () => ({ path: 'taken' }),
}));

const press = (role: string, name: string) =>
  act(async () => fireEvent.press(screen.getByRole(role, { name })));
const pass = (time: number) => act(async () => jest.advanceTimersByTimeAsync(time));

beforeEach(() => changeLanguage('vi'));
afterEach(() => jest.useRealTimers());

test('photos are picked one at a time or several, and a taken one goes out at once', async () => {
  const onSend = jest.fn();
  const open = (multiple: boolean) =>
    openScreen(
      () => (
        <PhotoPickerSheet
          {...{ visible: true, multiple }}
          onClose={() => {}}
          onSendFilesMessage={(kind, photos, isHD) =>
            onSend(kind, photos.map(({ uri }) => uri).join(), isHD)
          }
        />
      ),
      {},
    );
  await open(false);
  expect(screen.getAllByRole('checkbox')).toHaveLength(2);
  await press('checkbox', 'Hình ảnh 1');
  await press('checkbox', 'Hình ảnh 2');
  await press('button', 'Gửi tin nhắn (1)');
  // In single mode the second pick replaces the first, so only b is sent.
  expect(onSend).toHaveBeenLastCalledWith('photos', 'b', true);
  screen.unmount();

  await open(true);
  await press('checkbox', 'Hình ảnh 2');
  await press('checkbox', 'Hình ảnh 1');
  await press('checkbox', 'HD');
  await press('button', 'Gửi tin nhắn (2)');
  // The order is that of the taps, not of the grid: photo 2 and then photo 1 give b,a.
  expect(onSend).toHaveBeenLastCalledWith('photos', 'b,a', false);

  jest.useFakeTimers();
  await press('button', 'Chụp ảnh');
  await pass(300);
  // HD was switched off above, yet a photo just taken is sent with true.
  expect(onSend).toHaveBeenLastCalledWith('photos', 'taken', true);
});
