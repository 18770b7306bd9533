/*
 * Checks what accepting an invitation leads to when the answer holds no membership. In both tests
 * `acceptMemberToCircle` ends with an empty object; they differ in `getMemberCircle`, which gives
 * a member in the first and null in the second. The first must open the circle, the second must
 * say that the invitation is gone.
 */
import { Alert } from 'react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { navigate } from '../../../navigation/navigationService';
import { setAuthStack } from '../../../store/actions';
import { store } from '../../../store/store';
import { envelope, openScreen } from '../../../testing/openScreen';
import { press } from '../../../testing/press';
import CircleInvitation from './CircleInvitation';

// The mock only records calls, so the move to the circle can be checked without that screen.
jest.mock('../../../navigation/navigationService', () => ({ navigate: jest.fn() }));

it('opens the circle, though the answer to the first try got lost', async () => {
  await changeLanguage('en');
  store.dispatch(setAuthStack({ userID: 1001 } as never));
  const circle = { id: 7, name: 'Thyroid', type: 1 };
  const acceptMemberToCircle = jest
    .fn()
    .mockRejectedValueOnce({ message: 'Network Error' })
    // There is nothing to take any more.
    .mockResolvedValue({ status: 200, data: {} });
  await openScreen(CircleInvitation, {
    getMyCircles: async () => ({ status: 200, headers: {}, data: { data: [circle] } }),
    acceptMemberToCircle,
    getMemberCircle: async () => envelope({ id: 5, status: 2 }),
  });
  await press('button', 'Accept');
  // The lost first answer must not open the circle; the second press, whose answer is empty, must.
  expect(navigate).not.toHaveBeenCalled();
  await press('button', 'Accept');
  expect(navigate).toHaveBeenCalledWith(
    'CircleDetail',
    expect.objectContaining({ circle_id: 7, isMember: true }),
  );
});

it('says that an invitation is gone, rather than to try again', async () => {
  await changeLanguage('en');
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  const circle = { id: 7, name: 'Thyroid', type: 1 };
  await openScreen(CircleInvitation, {
    getMyCircles: async () => ({ status: 200, headers: {}, data: { data: [circle] } }),
    acceptMemberToCircle: async () => ({ status: 200, data: {} }),
    getMemberCircle: async () => envelope(null),
  });
  await press('button', 'Accept');
  // The second argument of `Alert.alert` is its message.
  expect(alert.mock.lastCall?.[1]).toBe('This invitation no longer exists.');
});
