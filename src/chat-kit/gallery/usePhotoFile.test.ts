/*
 * Runs the hook with the writing of files and the permission mocked, and looks at the name handed
 * to saveFile and at isSaved afterwards.
 */
import { act, renderHook } from '@testing-library/react-native';
import { checkWritePermisson } from '../../utils/files/checkWritePermisson';
import { saveFile } from '../../utils/files/saveFile';
import type { GalleryPhoto } from '../attachments/photosOf';
import { usePhotoFile } from './usePhotoFile';

jest.mock('../../utils/files/saveFile');
jest.mock('../../utils/files/checkWritePermisson');

/**
 * Allowed unless a test says otherwise; the last one overrides it for a single call.
 */
const isAllowed = jest.mocked(checkWritePermisson).mockResolvedValue(true);

// A film's ending in the title wins over its type, so MOV stays. A picture's type counts only if
// it is a listed one: png is, hta isn't and becomes jpg.
test.each([
  ['', 'image/png', 'ChatPhoto-m-0.png'],
  ['', undefined, 'ChatPhoto-m-0.jpg'],
  ['', 'image/hta', 'ChatPhoto-m-0.jpg'],
  ['IMG_0412.MOV', 'video/quicktime', 'ChatPhoto-m-0.MOV'],
])('%j of type %s is saved under a name that other apps open', async (title, mime_type, name) => {
  const photo = { id: 'm-0', uri: 'a', attachment: { title }, mime_type } as GalleryPhoto;
  const { result } = renderHook(() => usePhotoFile(photo));
  await act(result.current.save);
  expect(saveFile).toHaveBeenLastCalledWith('a', name);
});

test.each([true, false])('counts as saved only with the permission: %s', async (isGiven) => {
  // A refusal makes save resolve with false and not throw, so isSaved has to stay false without an
  // error.
  isAllowed.mockResolvedValueOnce(isGiven);
  const photo = { id: 'm-0', uri: 'a', attachment: {} } as GalleryPhoto;
  const { result } = renderHook(() => usePhotoFile(photo));
  await act(result.current.save);
  expect(result.current.isSaved).toBe(isGiven);
});
