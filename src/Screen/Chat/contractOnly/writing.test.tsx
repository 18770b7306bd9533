/*
 * Tests the two places where a doctor writes or picks something to send: the text composer and the
 * photo sheet. Device access is replaced by small mocks, so the tests press buttons by their
 * Vietnamese labels and look at what the callbacks receive. Fake timers are switched on only
 * midway through each test, for the steps that wait.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { openScreen } from '../../../testing/openScreen';
import { press } from '../../../testing/press';
import { PhotoPickerSheet } from './PhotoPickerSheet';
import { RoomComposer } from './RoomComposer';

// Two images and one film on a single page. The film is there to be left out: the sheet is
// expected to show two checkboxes, not three.
jest.mock('../../../chat-kit/base/device/photoLibrary', () => ({
  photoLibrary: {
    getPhotos: async () => ({
      assets: ['a', 'b', 'film'].map((uri) => ({ uri, type: uri === 'film' ? 'video' : 'image' })),
      hasNextPage: false,
    }),
  },
}));
// Hands the file back unchanged, so the uri that reaches onSend can be compared with the one
// picked.
jest.mock('../../../chat-kit/base/device/prepareFile', () => ({
  prepareFile: async (_: string, file: object) => file,
}));
jest.mock('../../../utils/pictures/chooseImageFromCamera', () => ({
  chooseImageFromCamera: async () => ({ path: 'taken' }),
}));

/**
 * Moves the fake clock inside act, so that state changes set off by timers are rendered before the
 * next expectation. It needs jest.useFakeTimers() first.
 */
const pass = (time: number) => act(async () => jest.advanceTimersByTimeAsync(time));

beforeEach(() => changeLanguage('vi'));

test('the composer sends trimmed text, and names who is typing in a group', async () => {
  const calls = { onSendTextMessage: jest.fn(), onSelectPhoto: jest.fn(), onSelectFile: jest.fn() };
  // The typing id is 'BS1002' while the list holds the number 1002; the expected line proves that
  // the two are matched and give the name Lan.
  const listDoctor = [{ user_id: 1002, user: { name: 'Lan' } }];
  await openScreen(
    () => (
      <RoomComposer
        {...calls}
        {...{ typing: true, useIdTyping: 'BS1002', listDoctor, onTyping() {} }}
      />
    ),
    {},
  );
  screen.getByText('Lan đang soạn tin nhắn...');
  const box = screen.getByLabelText('Tin nhắn');
  // Spaces and line breaks at both ends go, the space between the words stays.
  fireEvent.changeText(box, ' \n Chào em \n');
  await press('button', 'Gửi tin nhắn');
  expect(calls.onSendTextMessage).toHaveBeenCalledWith('Chào em');

  jest.useFakeTimers();
  // Text of blanks only must not stay in the box once a file is chosen.
  fireEvent.changeText(screen.getByLabelText('Tin nhắn'), '  ');
  await press('button', 'Tệp');
  await pass(150);
  expect(calls.onSelectFile).toHaveBeenCalled();
  expect(screen.getByLabelText('Tin nhắn').props.value).toBe('');
});

test('photos are picked one at a time or several, and a taken one goes out at once', async () => {
  const onSend = jest.fn();
  const open = (multiple: boolean) =>
    openScreen(
      () => (
        <PhotoPickerSheet
          visible={true}
          multiple={multiple}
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
  // With multiple off, the second choice replaces the first: the button counts 1 and only 'b' is
  // sent.
  await press('checkbox', 'Hình ảnh 1');
  await press('checkbox', 'Hình ảnh 2');
  await press('button', 'Gửi tin nhắn (1)');
  expect(onSend).toHaveBeenLastCalledWith('photos', 'b', true);
  screen.unmount();

  await open(true);
  // Photos go out in the order of picking, not of the list: image 2 and then image 1 give 'b,a'.
  // Pressing HD turns it off, hence the false.
  await press('checkbox', 'Hình ảnh 2');
  await press('checkbox', 'Hình ảnh 1');
  await press('checkbox', 'HD');
  await press('button', 'Gửi tin nhắn (2)');
  expect(onSend).toHaveBeenLastCalledWith('photos', 'b,a', false);

  jest.useFakeTimers();
  // No send button is pressed here. The path from the camera arrives as the uri, and with HD true
  // although the sending before had it off.
  await press('button', 'Chụp ảnh');
  await pass(300);
  expect(onSend).toHaveBeenLastCalledWith('photos', 'taken', true);
});
