import { PermissionsAndroid } from 'react-native';

const ask = (
  permission: Parameters<typeof PermissionsAndroid.request>[0],
  device: 'microphone' | 'camera',
) =>
  PermissionsAndroid.request(permission, {
    title: `Need permission to access ${device}`,
    message: `To run this demo we need permission to access your ${device}`,
    buttonNegative: 'Cancel',
    buttonPositive: 'OK',
  });

/** Android wants to know why, one device after the other. The room is joined whatever it allows. */
export const askForDevices = async () => {
  await ask(PermissionsAndroid.PERMISSIONS.RECORD_AUDIO, 'microphone');
  await ask(PermissionsAndroid.PERMISSIONS.CAMERA, 'camera');
};
