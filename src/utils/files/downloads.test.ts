import { Linking } from 'react-native';
import { alert } from '../alert';
import { tell } from '../tell';
import { downloadAndOpenFile } from './downloadAndOpenFile';
import { downloadFile } from './downloadFile';

jest.mock('../alert');
jest.mock('../tell');
jest.spyOn(console, 'warn').mockImplementation(() => {});

const told = () => jest.mocked(tell).mock.calls.map(([text]) => text);

const mockDisk = new Map<string, string>();
const mockViewer = jest.fn((_file: string) => {});

/** A phone's disk, on which a transfer that breaks off leaves what has arrived. */
jest.mock('expo-file-system', () => {
  class File {
    path: string;
    constructor(...parts: (string & { uri?: string })[]) {
      const address = parts.map((part) => part.uri ?? part).join('/');
      if (/[[\]^`{|}]/.test(address)) throw new Error('No address for Android');
      this.path = decodeURIComponent(address);
    }
    get exists() {
      return mockDisk.has(this.path);
    }
    delete() {
      mockDisk.delete(this.path);
    }
    async move(target: File) {
      mockDisk.set(target.path, mockDisk.get(this.path) ?? '');
      this.delete();
      this.path = target.path;
    }
    /** As Android tells it */
    get type() {
      return this.path.match(/\/[\w.()%-]+\.(pdf|docx)$/)?.[1] ?? null;
    }
    async preview({ mimeType = this.type }: { mimeType?: string | null } = {}) {
      if (!mimeType) throw new Error('No viewer');
      mockViewer(this.path);
    }
    static async downloadFileAsync(url: string, target: File) {
      mockDisk.set(target.path, 'half');
      if (url.includes('broken')) throw new Error('The connection was lost');
      mockDisk.set(target.path, url);
    }
  }
  return { File, Paths: { document: { uri: 'documents' }, cache: { uri: 'cache' } } };
});

const openUrl = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
const open = (url: string, options?: Parameters<typeof downloadAndOpenFile>[2]) =>
  new Promise<void>((done) => {
    downloadAndOpenFile(url, done, options);
  });

beforeEach(() => mockDisk.clear());

it('opens a file by its name and keeps what the doctor saves', async () => {
  await open('https://zeva.vn/Đơn thuốc.pdf?a=1#2');
  await open('https://zeva.vn/%C4%90.pdf');
  expect([...mockDisk]).toEqual([['cache/TaiLieu.pdf', 'https://zeva.vn/%C4%90.pdf']]);
  expect(mockViewer).toHaveBeenCalledWith('cache/TaiLieu.pdf');

  await open('https://zeva.vn/a.docx', { name: 'Kết quả [1]', isKept: true });
  expect(mockViewer).toHaveBeenCalledWith('documents/Kết quả [1].docx');

  await open('https://zeva.vn/a b.dwg', { name: 'Bản vẽ', isKept: true });
  await open('https://zeva.vn/pacs/7');
  expect(mockDisk.has('documents/Bản vẽ.dwg')).toBe(true);
  expect(openUrl.mock.calls).toEqual([['https://zeva.vn/a%20b.dwg'], ['https://zeva.vn/pacs/7']]);
});

it('saves also what the doctor has just picked in a browser', async () => {
  await open('blob:https://zeva.vn/7f3a', { ending: 'pdf', isKept: true });
  expect([...mockDisk.keys()]).toEqual(['documents/TaiLieu.pdf']);
});

it('leaves the earlier file and a word when a transfer breaks off', async () => {
  await open('https://zeva.vn/a.pdf');
  await open('https://zeva.vn/broken.pdf');
  await downloadFile('https://zeva.vn/broken.pdf');
  expect([...mockDisk]).toEqual([['cache/TaiLieu.pdf', 'https://zeva.vn/a.pdf']]);
  expect(alert).toHaveBeenCalledTimes(2);
  expect(told()).not.toContain('Tải xuống thành công!');
});

it('opens, says and leaves nothing for a doctor who has gone on to another patient', async () => {
  const isAwaited = () => false;
  for (const url of ['https://zeva.vn/a.pdf', 'https://zeva.vn/broken.pdf']) {
    await open(url, { isAwaited });
    await downloadFile(url, true, null, { isAwaited });
  }
  expect(told()).not.toContain('Tải xuống thành công!');
  expect(alert).not.toHaveBeenCalled();

  await open('https://zeva.vn/saved.pdf', { isKept: true, isAwaited });
  expect([...mockDisk.keys()]).toEqual(['documents/TaiLieu.pdf']);
  expect(mockViewer).not.toHaveBeenCalled();
});

it('refuses what is no web address', async () => {
  for (const url of ['file:///data/secret.pdf', 'javascript:alert(1).pdf', 'a.pdf', '']) {
    await open(url);
    await downloadFile(url);
  }
  expect(alert).toHaveBeenCalledTimes(8);
  expect(alert).toHaveBeenCalledWith('Đường dẫn không hợp lệ');
  expect(mockDisk.size + openUrl.mock.calls.length).toBe(0);
});

it('saves under the given name or one of its own, and says so', async () => {
  await downloadFile('https://zeva.vn/a.pdf', false, '../Kết \u202equả.pdf');
  await downloadFile('https://zeva.vn/a.pdf');
  await downloadFile('https://zeva.vn/seen.pdf', true, 'seen');
  const names = [...mockDisk.keys()];
  expect(names).toEqual([
    'documents/-Kết quả.pdf',
    expect.stringMatching(/^documents\/zeva_document_\d+\.pdf$/),
    'cache/seen.pdf',
  ]);
  expect(told().slice(0, 2)).toEqual(['Đang tải xuống ...', 'Tải xuống thành công!']);
});
