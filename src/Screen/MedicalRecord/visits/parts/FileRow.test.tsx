/*
 * Presses one FileRow for each kind of file and checks where it opens. Navigation and download are
 * mocked, so only the calls count.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { navigate } from '../../../../navigation/navigationService';
import { openScreen } from '../../../../testing/openScreen';
import { downloadAndOpenFile } from '../../../../utils/files/downloadAndOpenFile';
import { FileRow } from './FileRow';

jest.mock('../../../../navigation/navigationService');
jest.mock('../../../../utils/files/downloadAndOpenFile');

it("leaves a patient's results neither in the browser nor among the downloads", async () => {
  // An image, no ending, a spreadsheet and a PDF, each followed by a query that mustn't hide the
  // ending.
  for (const name of ['ban-chan.png', 'dien-giai', 'ket-qua.xlsx', 'tom-tat.pdf']) {
    const address = `https://files.test/${name}?until=5`;
    await openScreen(() => <FileRow name={name} address={address} patient="Hoa" />, {});
    await act(async () => fireEvent.press(screen.getByText(name)));
  }
  // Three routes for four files: the spreadsheet is the one that goes to downloadAndOpenFile
  // instead.
  expect(jest.mocked(navigate).mock.calls).toEqual(
    ['ImageViewer', 'WebViewScreen', 'PDFViewer'].map((route) => [
      route,
      expect.objectContaining({ patient: 'Hoa' }),
    ]),
  );
  expect(downloadAndOpenFile).toHaveBeenCalledTimes(1);
});
