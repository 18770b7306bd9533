/*
 * Checks how the kind of a file is told from its name, its MIME type or its web address, and under
 * which name a download is stored. The cases are mostly tables of input and expected answer. Those
 * for stored names run in two steps, as the ending that `endingOf` finds in the address is handed
 * to `remoteFileName`.
 */
import { getExtention } from '../contractOnly';
import {
  checkFile,
  endingOf,
  getExtensionFromLocalFile,
  getExtensionFromRemoteFile,
  getFileExtention,
  getFileName,
  isDocFile,
  isDocument,
  isImage,
  isPdf,
  videoExtRegex,
} from './fileTypes';
import { remoteFileName } from './remoteFileName';

const isVideo = (name?: string | null) => videoExtRegex.test(name ?? '');

// Each row holds a test, names it accepts and names it refuses. "a.Pdf" is refused because stored
// names count in two spellings only, while "remov" passes because the pattern for videos asks for
// no dot.
it.each([
  [isPdf, ['a.pdf', 'A.PDF', 'https://zeva.vn/a.pdf?x=b/c.d'], ['a.Pdf', 'pdf']],
  [isDocFile, ['a.doc', 'a.docs', 'a.DOC'], ['a.docx', 'doc']],
  [isImage, ['a.jpeg', 'a.gif', 'a.heic', 'Ảnh #2?.PNG'], ['a.GIF', 'a.Jpg', 'png', 'a.webp']],
  [isDocument, ['a.DOCX', 'a.odt', 'a.csv', 'a.dcm', 'a.pdf'], ['a.html', 'a.mp4', 'csv']],
  [isVideo, ['a.MOV', 'a.3gpp2', 'remov', 'a.mp4\nsecond line'], ['a.mp4 ', 'a.pdf']],
])('%p knows its files by their names', (test, files, others) => {
  // Filtering keeps the names that were judged wrongly, so a failure shows them.
  expect(files.filter((name) => !test(name))).toEqual([]);
  expect([...others, '', null, undefined].filter((name) => test(name))).toEqual([]);
});

it('tells the kind of a picked file and of a link', () => {
  const office = 'application/vnd.openxmlformats-officedocument';
  const types = [
    `${office}.wordprocessingml.document`,
    `${office}.spreadsheetml.sheet`,
    'application/msword',
    'application/pdf',
    'image/png',
    null,
  ];
  // The dot in ".document" matters: "officedocument" stands in the spreadsheet's type too, which
  // would otherwise come out as docx.
  expect(types.map(getExtensionFromLocalFile)).toEqual(['docx', 'xlsx', 'doc', 'pdf', null, null]);

  const links = {
    'https://zeva.vn/a.pdf.docx?x=b.pdf': 'docx',
    'A.XLS': 'xlsx',
    'a.doc': 'doc',
    'a.pptx': 'ppt',
    'a.zip': 'zip',
    'http://zeva.vn/a': 'url',
    letter: null,
  };
  expect(Object.keys(links).map(getExtensionFromRemoteFile)).toEqual(Object.values(links));
});

it.each([
  ['a.b.PDF', 'pdf'],
  ['https://zeva.vn/a.pdf?x=1', 'pdf'],
  ['https://zeva.vn/a?x=1.pdf', 'pdf'],
  ['https://zeva.vn/Print.do?x=1.pdf', 'pdf'],
  ['pdf', 'link'],
  ['a.docx', 'link'],
])('opens %s as a %s', (name, kind) => {
  expect(checkFile(name)).toBe(kind);
});

// The path's own ending wins if it is a known kind, so "/a.docx?name=b.pdf" gives docx. Otherwise
// the query is searched, where "1.pdf.2" doesn't count because a dot follows the ending.
it.each([
  ['/download?file=Phim%201.JPG&expires=9&signature=x.y', 'JPG'],
  ['/GetResult.aspx?name=CT.pdf', 'pdf'],
  ['/o/1?response-content-disposition=filename%3D%22a.pdf%22&sig=x', 'pdf'],
  ['/a.docx?name=b.pdf', 'docx'],
  ['/view?token=x.y', ''],
  ['/view?study=1.pdf.2', ''],
  ['/view#a.pdf', ''],
])('the file behind %s ends in "%s"', (address, ending) => {
  expect(endingOf(`https://zeva.vn${address}`)).toBe(ending);
});

it('takes names apart', () => {
  expect(['a.b.pdf', 'letter', 'a.'].map(getFileExtention)).toEqual(['pdf', 'letter', '']);
  expect(['a.b.pdf', 'letter'].map((name) => getExtention(name)?.[0])).toEqual(['pdf', undefined]);
  expect(['/a/b.pdf', 'C:\\a\\b.pdf', 'b.pdf'].map(getFileName)).toEqual(Array(3).fill('b.pdf'));
});

// For "../../databases/chat" the slashes become hyphens, then the leading dots go, and ".pdf" is
// added last. The program check comes after that, so it also sees an ending taken from the
// address, such as "scr".
it.each([
  ['https://zeva.vn/a/b.pdf?token=x.y#page.2', 'Đơn thuốc', 'Đơn thuốc.pdf'],
  ['https://zeva.vn/b.PDF', 'b.pdf', 'b.pdf'],
  ['https://zeva.vn/view', 'Bàn chân', 'Bàn chân'],
  ['https://zeva.vn', 'Trang chủ', 'Trang chủ'],
  ['https://zeva.vn/b.pdf', '../../databases/chat', '-..-databases-chat.pdf'],
  ['https://zeva.vn/b.scr', 'Lịch trực.pdf', 'Lịch trực.pdf.scr.txt'],
  ['https://zeva.vn/view', 'Lịch trực.EXE.', 'Lịch trực.EXE..txt'],
])('stores %s, called "%s", as %s', (url, name, expected) => {
  expect(remoteFileName(name, endingOf(url))).toBe(expected);
});
