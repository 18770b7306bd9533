/*
 * Runs the document pickers against a simulated file dialog of a browser, and the upload form
 * against React Native's own `FormData`. `choose` prepares the answer of the next dialog, so it
 * has to come before each call of a picker. The picker's web code is real, while the page around
 * it and the alerts are replaced. What the doctor would see is read from the recorded alerts.
 */
import { alert } from '../alert';
import { MAX_FILE_SIZE } from './fileLimits';
import { formDataOf } from './formData';
import { showDocumentPicker } from './showDocumentPicker';
import { showDocumentWithImagePicker } from './showDocumentWithImagePicker';

jest.mock('expo', () => ({ Platform: { isDOMAvailable: true } }));
jest.mock(
  'expo-document-picker',
  () => jest.requireActual('expo-document-picker/src/ExpoDocumentPicker.web').default,
);
jest.mock('../alert');
// What a phone's picker waits for has a test of its own.
jest.mock('../layers', () => ({ openOverApp: (open: () => unknown) => open() }));
jest.spyOn(URL, 'createObjectURL').mockReturnValue('blob:file');

/** The browser's file dialog, in which the doctor chooses a file or none. */
const choose = (file?: File) => {
  const input = Object.assign(new EventTarget(), {
    files: file && [file],
    setAttribute: () => {},
    style: {},
  });
  const answer = new Event(file ? 'change' : 'cancel');
  // The answer comes during the click itself, so it reaches only listeners that were added before
  // it.
  input.addEventListener('click', () => input.dispatchEvent(answer));
  const body = { appendChild: () => {}, removeChild: () => {} };
  Object.assign(globalThis, {
    document: { body, createElement: () => input },
    MouseEvent: Event,
  });
};

const fileOf = (name: string, type = '', size = 10) =>
  new File([new Uint8Array(size)], name, { type });

const PDF = 'application/pdf';
const LARGE = 'Tài liệu của bạn có dung lượng quá lớn (Tối đa 15MB)';
/**
 * Lists `PAPERS` in their order, so a change there must be repeated here.
 */
const UNKNOWN = 'Chỉ hỗ trợ định dạng file DOCX, PDF, DOC, XLSX';

// The last column is the type of the accepted document or the text of the refusal. "scan" has no
// ending but passes by its type; "ĐƠN.DOC" has no type and gets it from its ending, in lower case.
it.each([
  ['a document of the largest size', fileOf('a.pdf', PDF, MAX_FILE_SIZE), PDF],
  ['one byte more', fileOf('a.pdf', PDF, MAX_FILE_SIZE + 1), LARGE],
  ['a type that only the ending tells', fileOf('ĐƠN.DOC'), 'application/msword'],
  ['a type that only the system tells', fileOf('scan', PDF), PDF],
  ['a program', fileOf('a.exe', 'application/octet-stream'), UNKNOWN],
  ['slides, which this picker does not take', fileOf('a.pptx'), UNKNOWN],
])('takes one document: %s', async (_, file, expected) => {
  const onPicked = jest.fn();
  choose(file);
  await showDocumentPicker(onPicked);
  // An alert left from an earlier case would be taken for this one's, so recorded calls must be
  // cleared between cases.
  const refusal = jest.mocked(alert).mock.lastCall?.[1];
  expect(refusal ?? onPicked.mock.lastCall[0].type).toBe(expected);
  expect(onPicked).toHaveBeenCalledTimes(refusal ? 0 : 1);
});

it('adds a document to a copy of the list and always reports that the picker has closed', async () => {
  const list = [{ name: 'photo' }];
  const [onDone, onFinally] = [jest.fn(), jest.fn()];

  choose(fileOf('a.pptx'));
  await showDocumentWithImagePicker(list, onDone, onFinally);
  const picked = expect.objectContaining({ name: 'a.pptx', category: 'document' });
  expect(onDone).toHaveBeenLastCalledWith([list[0], picked]);
  expect(list).toHaveLength(1);
  choose(fileOf('b.pdf'));
  await showDocumentWithImagePicker(undefined, onDone);
  expect(onDone.mock.lastCall[0]).toHaveLength(1);

  // Closing the dialog without a file is no failure: no alert appears and the list isn't handed
  // over, but `onFinally` still runs.
  choose();
  await showDocumentWithImagePicker(list, onDone, onFinally);
  expect(alert).not.toHaveBeenCalled();
  jest.spyOn(console, 'warn').mockImplementationOnce(() => {});
  // The failure arises inside the picker, so it passes through the `catch` of `pickDocument`,
  // which answers with an alert and no document.
  jest.mocked(URL.createObjectURL).mockImplementationOnce(() => {
    throw new Error('Unreadable');
  });
  choose(fileOf('c.pdf'));
  await showDocumentWithImagePicker(list, onDone, onFinally);
  expect(alert).toHaveBeenCalledWith('Thông báo', 'Lỗi khi chọn tài liệu');
  // Two of the four rounds brought a document. `onFinally` was given in three, all but the one
  // with "b.pdf".
  expect(onDone).toHaveBeenCalledTimes(2);
  expect(onFinally).toHaveBeenCalledTimes(3);
});

it('sends a document from a phone under the name that it has there', async () => {
  const { default: PhoneForm } = jest.requireActual('react-native/Libraries/Network/FormData');
  // A constructor that returns an object yields that object, so `formDataOf` fills the phone's
  // form, which has `getParts`.
  jest.spyOn(globalThis, 'FormData').mockImplementationOnce(() => new PhoneForm());
  const file = { uri: 'file:///1.pdf', name: 'Kết quả "1" 25/12.pdf', type: PDF };
  const form = await formDataOf([
    ['content', 'Xem tệp'],
    ['file', file],
  ]);
  // The slash becomes a hyphen and the quotes are encoded, since they would end the name; the
  // Vietnamese letters stay. The text field has no file name and keeps its header.
  expect(form.getParts?.().map(({ headers }) => headers['content-disposition'])).toEqual([
    'form-data; name="content"',
    'form-data; name="file"; filename="Kết quả %221%22 25-12.pdf"',
  ]);
});
