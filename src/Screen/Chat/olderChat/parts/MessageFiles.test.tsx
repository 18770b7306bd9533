/*
 * Opens a message with one document through a faked query and checks how the file is handed to the
 * download helper when its button is pressed.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { TwilioChatMessage } from '../../../../platform/olderChat/records';
import { openScreen } from '../../../../testing/openScreen';
import { downloadAndOpenFile } from '../../../../utils/files/downloadAndOpenFile';
import { MessageFiles } from './MessageFiles';

// Replaced by an automatic mock, so nothing is fetched and the call can be inspected.
jest.mock('../../../../utils/files/downloadAndOpenFile');

jest.mock('../queries', () => ({
  filesQuery: () => ({
    queryKey: ['files'],
    // The address ends in a query and doesn't contain "docx", so the ending expected below has to
    // come from the filename.
    queryFn: async () => ({
      photos: [],
      others: [{ filename: 'Tóm tắt.docx', uri: 'https://media.test/ME1?until=5' }],
    }),
  }),
}));

it('looks at a document without leaving it among the downloads of a lent phone', async () => {
  const none = () => {};
  const message = {} as TwilioChatMessage;
  await openScreen(
    () => <MessageFiles message={message} onOpenPhotos={none} onLongPress={none} />,
    {},
  );
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Tóm tắt.docx' })));
  expect(downloadAndOpenFile).toHaveBeenLastCalledWith(
    'https://media.test/ME1?until=5',
    expect.anything(),
    expect.objectContaining({ ending: 'docx' }),
  );
});
