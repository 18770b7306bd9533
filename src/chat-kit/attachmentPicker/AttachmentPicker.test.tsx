/*
 * Draws the picker with a real `Composer` and a made-up photo library, touches tiles and looks at
 * what the composer then holds. `open` sets all this up and returns the uploads as pairs of kind
 * and name, along with the mock that tells whether the picker was closed. One test goes through
 * two pages of photos, the other through a library that refuses access.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { ChatContext, type ChatContextValue } from '../base/ChatContext';
import { type PhotosPage, registerNativeHandlers } from '../base/nativeHandlers';
import { Composer } from '../composer/Composer';
import {
  MessageInputContext,
  type MessageInputContextValue,
} from '../messageInput/MessageInputContext';
import AttachmentPicker from './AttachmentPicker';

jest.mock('../../utils/newUUID', () => ({ newUUID: () => crypto.randomUUID() }));

/**
 * The address is made from the name, and a chosen photo is recognised by its address, so two
 * assets in a test need different names.
 */
const asset = (name: string, type = 'image', duration?: number) => ({
  uri: `file:///${name}`,
  name,
  type,
  duration,
  height: 4,
  width: 3,
});

const open = async (getPhotos: (wish: { after?: string }) => Promise<PhotosPage>) => {
  // This has to come before `render`, because the picker looks for `getPhotos` while it is drawn
  // and leaves out the library without it.
  registerNativeHandlers({
    getPhotos,
    oniOS14GalleryLibrarySelectionChange: () => ({ unsubscribe() {} }),
  });
  const upload = async () => ({ file: 'stored' });
  // The channel has just the two upload methods. The cast hides that from TypeScript, so a
  // composer that needs more of it would fail only when the test runs.
  const composer = new Composer({ sendImage: upload, sendFile: upload } as unknown as ChatChannel);
  const onClose = jest.fn();
  render(
    <ChatContext value={{ appSettings: null } as ChatContextValue}>
      <MessageInputContext value={{ composer } as MessageInputContextValue}>
        <AttachmentPicker onClose={onClose} />
      </MessageInputContext>
    </ChatContext>,
  );
  // Lets the promise of the first page settle, so that the tiles or the failure are on the screen
  // when `open` returns.
  await act(async () => {});
  return {
    onClose,
    uploads: () => composer.store.getState().uploads.map(({ kind, file }) => [kind, file.name]),
  };
};

it('shows the phone’s photos page by page; a touch adds one, another takes it out', async () => {
  // Without `after` it gives the first page and says that more follow. With the cursor '2' it
  // gives the last one.
  const getPhotos = jest.fn(async ({ after }: { after?: string }) => ({
    assets: after ? [asset('c.jpg')] : [asset('a.jpg'), asset('b.mp4', 'video', 75)],
    endCursor: '2',
    hasNextPage: !after,
    iOSLimited: false,
  }));
  const { uploads } = await open(getPhotos);
  const tile = (name: RegExp) => screen.getByRole('checkbox', { name });
  await act(async () => fireEvent.press(tile(/a.jpg/)));
  await act(async () => fireEvent.press(tile(/b.mp4/)));
  // A film is uploaded as a file, and a photo as an image.
  expect(uploads()).toEqual([
    ['image', 'a.jpg'],
    ['file', 'b.mp4'],
  ]);
  screen.getByText('01:15');
  await act(async () => fireEvent.press(tile(/a.jpg/)));
  expect(uploads()).toEqual([['file', 'b.mp4']]);

  await act(async () => fireEvent(screen.getByTestId('library'), 'endReached'));
  tile(/c.jpg/);
  // The second page was the last, so reaching the end again must ask for nothing: the calls remain
  // two.
  await act(async () => fireEvent(screen.getByTestId('library'), 'endReached'));
  expect(getPhotos.mock.calls.map(([{ after }]) => after)).toEqual([undefined, '2']);
});

it('gives way to the phone’s settings when the photos may not be shown', async () => {
  const openSettings = jest.spyOn(Linking, 'openSettings').mockResolvedValue();
  const { onClose } = await open(() => Promise.reject(new Error('The photos are not allowed')));
  fireEvent.press(screen.getByText('Allow access to your Gallery'));
  expect(openSettings).toHaveBeenCalled();
  expect(onClose).toHaveBeenCalled();
});
