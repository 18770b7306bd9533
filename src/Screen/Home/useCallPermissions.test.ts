/*
 * Runs the hook against a faked phone that refuses the microphone, with returns to the app
 * replayed by hand. It checks that the system dialog is requested a single time, while the notice
 * comes again on a later return.
 */
import { act, renderHook } from '@testing-library/react-native';
import { getRecordingPermissionsAsync, requestRecordingPermissionsAsync } from 'expo-audio';
import { AppState, Platform } from 'react-native';
import { alert } from '../../utils/alert';
import { useCallPermissions } from './useCallPermissions';

jest.mock('../../utils/alert');
jest.mock('../../session/useSession', () => ({ useSession: () => 'session' }));
jest.mock('expo-audio', () => ({
  getRecordingPermissionsAsync: jest.fn(),
  requestRecordingPermissionsAsync: jest.fn(),
}));

test('who refuses the microphone is asked once and told once, and again only told', async () => {
  Platform.OS = 'android';
  const refused = { granted: false, canAskAgain: true } as never;
  jest.mocked(getRecordingPermissionsAsync).mockResolvedValue(refused);
  const comeBack = () => {
    for (const [, listener] of jest.mocked(AppState.addEventListener).mock.calls)
      listener('active');
  };
  jest.spyOn(AppState, 'addEventListener').mockReturnValue({ remove() {} });
  // The return is replayed while the request is still pending, as when the phone's dialog closes.
  // isChecking has to drop it, or a second check would start and could raise a second alert.
  jest.mocked(requestRecordingPermissionsAsync).mockImplementation(async () => {
    comeBack();
    return refused;
  });

  renderHook(useCallPermissions);
  await act(async () => {});
  expect(alert).toHaveBeenCalledTimes(1);
  const [cancel] = jest.mocked(alert).mock.lastCall?.[2] ?? [];
  cancel?.onPress?.();
  await act(async () => comeBack());
  expect(alert).toHaveBeenCalledTimes(2);
  expect(requestRecordingPermissionsAsync).toHaveBeenCalledTimes(1);
});
