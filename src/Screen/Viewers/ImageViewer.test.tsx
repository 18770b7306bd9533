/*
 * Opens the image screen with a downloadable photo, presses the download button and checks what is
 * handed to the mocked `downloadAndOpenFile`.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { openScreen } from '../../testing/openScreen';
import { downloadAndOpenFile } from '../../utils/files/downloadAndOpenFile';
import ImageViewer from './ImageViewer';

jest.mock('../../utils/files/downloadAndOpenFile', () => ({ downloadAndOpenFile: jest.fn() }));
jest.mock('../../Components/pictures/ZoomArea', () => ({ ZoomArea: () => null }));

it('a photo is saved as one, also if its address doesn’t tell that', async () => {
  // This address has no file ending, so 'jpg' below must come from the screen's fallback; the
  // title's ending isn't consulted.
  const url = 'https://store.test/files/81';
  await openScreen(ImageViewer, {}, { title: 'Bàn chân.jpg', url, canDownload: true });
  fireEvent.press(screen.getByRole('button', { name: 'Tải xuống' }));
  const saved = expect.objectContaining({ ending: 'jpg', isKept: true });
  expect(downloadAndOpenFile).toHaveBeenCalledWith(url, expect.any(Function), saved);
});
