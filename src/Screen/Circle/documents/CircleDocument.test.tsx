/*
 * Checks that an uploaded file neither vanishes nor shows up twice while the folder is being read
 * again. The picker and the upload to storage are mocked, and the back end is played by the
 * functions given to openScreen.
 */
import { act, screen } from '@testing-library/react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { envelope, openScreen } from '../../../testing/openScreen';
import { press } from '../../../testing/press';
import { showDocumentWithImagePicker } from '../../../utils/files/showDocumentWithImagePicker';
import CircleDocument from './CircleDocument';

jest.mock('../../../utils/files/showDocumentWithImagePicker');
jest.mock('./uploadFileByAwsS3', () => ({ uploadFileByAwsS3: async () => 'resources/a.pdf' }));

const folderOf = (...data: object[]) => envelope({ data, current_page: 1, last_page: 1 });

it('shows a file as on its way until the folder has it', async () => {
  await changeLanguage('en');
  jest.mocked(showDocumentWithImagePicker).mockImplementationOnce(async (_, onDone) => {
    onDone([{ name: 'a.pdf', uri: 'file:1', type: 'application/pdf', category: 'document' }]);
  });
  const getDocumentCircle = jest.fn().mockResolvedValue(folderOf());
  // Resolved by hand near the end, which keeps the second read of the folder open for as long as
  // the test needs.
  const read = Promise.withResolvers();
  const requests = {
    getDocumentCircle,
    getCircleDetail: async () => envelope({ id: 7 }),
    uploadLinkDocumentCircle: async () => {
      // The folder was empty until now; from here on, reading it waits for `read`.
      getDocumentCircle.mockReturnValue(read.promise);
      return envelope({ id: 1 });
    },
  };
  await openScreen(CircleDocument, requests, { circle_id: 7 });
  await press('button', 'Upload resource');
  await press('button', 'Upload');
  await press('button', 'Document');
  // Throws if the name is missing, so this is a check too: the folder hasn't answered yet, and the
  // name can only come from the upload's row.
  screen.getByText('a.pdf');
  await act(async () => read.resolve(folderOf({ file: { id: 1, name: 'a.pdf' } })));
  // The folder's own entry has to replace the upload's row, not join it.
  expect(screen.getAllByText('a.pdf')).toHaveLength(1);
});
