import { act, renderHook } from '@testing-library/react-native';
import { saveFile } from '../../utils/files/saveFile';
import type { GalleryPhoto } from './photosOf';
import { usePhotoFile } from './usePhotoFile';

jest.mock('../../utils/files/saveFile');

test.each([
  ['', 'image/png', 'ChatPhoto-m-0.png'],
  ['', undefined, 'ChatPhoto-m-0.jpg'],
  ['IMG_0412.MOV', 'video/quicktime', 'ChatPhoto-m-0.MOV'],
])('%j of type %s is saved under a name that other apps open', async (title, mime_type, name) => {
  const photo = { id: 'm-0', uri: 'a', attachment: { title }, mime_type } as GalleryPhoto;
  const { result } = renderHook(() => usePhotoFile(photo));
  await act(result.current.save);
  expect(saveFile).toHaveBeenLastCalledWith('a', name);
});
