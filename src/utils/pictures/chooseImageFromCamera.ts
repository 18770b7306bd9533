/*
 * Asks for the camera, waits for the picture and hands back a resized JPEG with its measures; a
 * missing permission or photo ends it with an error.
 */
import { launchCameraAsync, requestCameraPermissionsAsync } from 'expo-image-picker';
import { alert } from '../alert';
import { fileInfo } from '../files/fileInfo';
import { preparing } from '../files/preparing';
import { openOverApp } from '../layers';
import { resizePhoto } from './resizePhoto';

/** Takes one photo. Fails when the doctor cancels, too. */
export const chooseImageFromCamera = async (cropping = false) => {
  const { granted } = await requestCameraPermissionsAsync();
  if (!granted) {
    alert('Err', 'Chưa cấp quyền');
    throw new Error('The camera is not allowed');
  }
  const { assets } = await preparing(
    openOverApp(() => launchCameraAsync({ allowsEditing: cropping })),
  );
  const photo = assets?.[0];
  if (!photo) throw new Error('No photo was taken');
  // Without bounds given, both sides are held to 1280.
  const { uri, name, width, height } = await resizePhoto(photo.uri);
  // The size is that of the resized file, not of the camera's.
  const { size } = await fileInfo(uri);
  return { path: uri, mime: 'image/jpeg', filename: name, size, width, height };
};
