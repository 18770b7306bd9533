/*
 * Checks the order of steps in `callPatient`, with the alert and the microphone request mocked.
 */
import { Platform } from 'react-native';
import { callAccess } from '../../platform/permissions/callAccess';
import { alert } from '../../utils/alert';
import { callPatient } from './callAccount';

jest.mock('../../utils/alert');
jest.mock('../../platform/permissions/callAccess', () => ({
  callAccess: { microphone: jest.fn() },
}));

test('that a patient has no account is said before the phone asks for its microphone', async () => {
  Platform.OS = 'android';
  // The patient has no `id`, so `callAccount` shows the alert and returns before it comes to the
  // permissions.
  await callPatient({ name: 'Hoa' }, 'common.alertContent.alertPatient');
  expect(callAccess.microphone).not.toHaveBeenCalled();
  expect(alert).toHaveBeenCalledTimes(1);
});
