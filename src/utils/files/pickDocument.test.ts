import { getDocumentAsync } from 'expo-document-picker';
import { alert } from '../alert';
import { limitSize } from './limitSize';
import { showDocumentPicker } from './showDocumentPicker';
import { showDocumentWithImagePicker } from './showDocumentWithImagePicker';

jest.mock('expo-document-picker', () => ({ getDocumentAsync: jest.fn() }));
jest.mock('../alert');

const picker = jest.mocked(getDocumentAsync);
const pick = (name: string, size?: number, mimeType?: string) => {
  const file = { name, size, mimeType, uri: `file:///${name}`, lastModified: 0 };
  picker.mockResolvedValueOnce({ canceled: false, assets: [file] });
};

beforeEach(() => jest.clearAllMocks());

const LARGE = 'Tài liệu của bạn có dung lượng quá lớn (Tối đa 15MB)';
const UNKNOWN = 'Lỗi khi chọn tài liệu';

it.each([
  ['a.pdf', limitSize, 'application/pdf', undefined],
  ['a.pdf', undefined, 'application/pdf', undefined],
  ['a.DOCX', 10, undefined, undefined],
  ['scan', 10, 'application/pdf', undefined],
  ['a.pdf', limitSize + 1, 'application/pdf', LARGE],
  ['a.exe', 10, 'application/octet-stream', UNKNOWN],
  ['a.pptx', 10, undefined, UNKNOWN],
])('%s of %s bytes and type %s: %s', async (name, size, type, refusal) => {
  const onPicked = jest.fn();
  pick(name, size, type);
  await showDocumentPicker(onPicked);
  if (refusal) expect(alert).toHaveBeenCalledWith('Thông báo', refusal);
  expect(onPicked).toHaveBeenCalledTimes(refusal ? 0 : 1);
});

it('adds a document to a copy of the list and always reports that the picker has closed', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const list = [{ name: 'photo' }];
  const [onDone, onFinally] = [jest.fn(), jest.fn()];

  pick('a.pptx', 10, 'application/x');
  await showDocumentWithImagePicker(list, onDone, onFinally);
  const picked = expect.objectContaining({ name: 'a.pptx', category: 'document' });
  expect(onDone).toHaveBeenLastCalledWith([list[0], picked]);
  expect(list).toHaveLength(1);
  pick('b.pdf');
  await showDocumentWithImagePicker(undefined, onDone);
  expect(onDone.mock.lastCall[0]).toHaveLength(1);

  picker.mockResolvedValueOnce({ canceled: true, assets: null });
  await showDocumentWithImagePicker(list, onDone, onFinally);
  picker.mockRejectedValueOnce(new Error('No picker'));
  await showDocumentWithImagePicker(list, onDone, onFinally);
  expect(onDone).toHaveBeenCalledTimes(2);
  expect(onFinally).toHaveBeenCalledTimes(3);
});
