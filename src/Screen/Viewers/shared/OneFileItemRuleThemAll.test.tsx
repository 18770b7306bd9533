/*
 * Taps a file row with various props and checks what opens: a screen through `navigate`, a
 * download, or nothing.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { navigate } from '../../../navigation/navigationService';
import { downloadAndOpenFile } from '../../../utils/files/downloadAndOpenFile';
import { OneFileItemRuleThemAll } from './OneFileItemRuleThemAll';

jest.mock('../../../navigation/navigationService', () => ({ navigate: jest.fn() }));
jest.mock('../../../utils/files/downloadAndOpenFile', () => ({ downloadAndOpenFile: jest.fn() }));

const folder = { isFolder: true, idFolder: 3, personDiseaseId: 7 };
const setIsDownloading = jest.fn();

// Both ids make a folder win over the ending 'png'; without them the ending decides. Case doesn't
// matter, and what follows "?" is ignored, although it ends in ".d" here. A file to download needs
// `setIsDownloading`, and a row with its own `onPress` opens nothing itself.
it.each([
  [{ ...folder, url: 'a.png' }, 'SubDocumentScreen'],
  [{ isFolder: true, url: 'a.png' }, 'ImageViewer'],
  [{ url: 'a b.PDF' }, 'PDFViewer'],
  [{ url: 'https://store.test/a.pdf?Signature=b/c.d' }, 'PDFViewer'],
  [{ url: 'đ.docx', setIsDownloading }, 'đ.docx'],
  [{ url: 'a.GIF', setIsDownloading }, 'a.GIF'],
  [{ url: 'a.docx' }, undefined],
  [{ url: null, setIsDownloading }, undefined],
  [{ url: 'a.png', onPress: () => {} }, undefined],
])('a tap on %p opens %s', (props, opened) => {
  render(<OneFileItemRuleThemAll fileName="Đơn" patient="Hoa" {...props} />);
  fireEvent.press(screen.getByRole('button', { name: /Đơn/ }));
  const downloaded = jest.mocked(downloadAndOpenFile).mock.lastCall;
  // A screen's name if `navigate` was called, else the downloaded address, else undefined.
  expect(jest.mocked(navigate).mock.lastCall?.[0] ?? downloaded?.[0]).toBe(opened);
  // Plays the end of the download, which must switch the overlay off again.
  downloaded?.[1]();
  expect(setIsDownloading.mock.calls).toEqual(downloaded ? [[true], [false]] : []);
});
