// biome-ignore lint/correctness/useReactNativePlatformComponents: the test plays an Android
import { PermissionsAndroid, Platform } from 'react-native';
import { alert } from '../alert';
import { checkWritePermisson } from './checkWritePermisson.android';

jest.mock('../alert');

it.each([
  [28, 'granted', true, 0],
  [28, 'denied', false, 0],
  [28, 'never_ask_again', false, 1],
  [34, 'never_ask_again', true, 0],
] as const)('Android %i that answers "%s"', async (version, answer, isAllowed, alerts) => {
  Object.defineProperty(Platform, 'Version', { get: () => version, configurable: true });
  jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue(answer);
  expect(await checkWritePermisson()).toBe(isAllowed);
  expect(alert).toHaveBeenCalledTimes(alerts);
});
