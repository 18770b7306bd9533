import { clearTemporaryFiles } from './clearTemporaryFiles.web';
import { viewFile } from './viewFile.web';

jest.mock('./fetchBlob', () => ({ fetchBlob: async () => ({ type: 'application/pdf' }) }));
jest.mock('./saveBlob', () => ({ temporaryUrl: () => 'blob:1' }));

test('the next doctor at a computer finds no paper open that the last one has looked at', async () => {
  const tab = { close: jest.fn() };
  Object.assign(window, { open: () => tab });
  await viewFile('https://zeva.test/1.pdf', '1.pdf');
  expect(tab.close).not.toHaveBeenCalled();
  await clearTemporaryFiles();
  expect(tab.close).toHaveBeenCalledTimes(1);
});
