/*
 * Drives the profile form through a rendered screen with a faked back end. The first test follows
 * one edit through a refusal, an attempt to leave and a second save; the other follows a record
 * that fails to load at first. Navigation and alerts are mocked, so their recorded calls tell what
 * the user would have met.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { changeLanguage } from '../../i18n/i18n';
import { replace } from '../../navigation/navigationService';
import { envelope, openScreen, refusal } from '../../testing/openScreen';
import { press } from '../../testing/press';
import AccountDetail from './AccountDetail';

jest.mock('../../navigation/navigationService', () => ({ replace: jest.fn(), goBack: jest.fn() }));
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});

const me = {
  id: 501,
  address: 'Hà Nội',
  majors: null,
  gioi_thieu: null,
  phone: '0901',
  user: { id: 1001, name: 'Minh Anh', email: 'doctor@zeva.test', avatar: 'a.png' },
};

beforeEach(() => changeLanguage('en'));

it('sends the whole record in its order, and keeps what was typed until the server has it', async () => {
  const updateProfile = jest
    .fn()
    .mockRejectedValueOnce(refusal(422, { phone: ['Too short'] }))
    .mockResolvedValueOnce(envelope(me));
  // getMe reads this variable at each call, so assigning to it later plays a change made
  // elsewhere.
  let stored = me;
  const { goBack, openRoute } = await openScreen(AccountDetail, {
    getMe: async () => ({ status: 200, data: stored }),
    updateProfile,
  });

  fireEvent.changeText(await screen.findByLabelText('Phone Number'), '0902');
  await press('button', 'Update');
  // The second argument of Alert.alert is the message; the first is the title.
  expect(alert.mock.calls[0]?.[1]).toBe('Too short');
  expect(screen.getByLabelText('Phone Number').props.value).toBe('0902');
  expect(replace).not.toHaveBeenCalled();
  await goBack();
  expect(alert.mock.calls[1]?.[1]).toMatch("changes that aren't saved");
  expect(openRoute()).toBe('Screen');

  // He has moved, and told so on another device.
  stored = { ...me, address: 'Đà Lạt' };
  await press('button', 'Update');
  expect(replace).toHaveBeenCalledWith('WorkspaceStack');
  // Comparing the spread entries as a list checks their order too. The phone is the typed one,
  // while the untouched address comes from the newer record. Null fields go out as empty text, and
  // so does the avatar, as no new picture was picked.
  expect([...updateProfile.mock.calls[1][0]]).toEqual([
    ['name', 'Minh Anh'],
    ['email', 'doctor@zeva.test'],
    ['address', 'Đà Lạt'],
    ['majors', ''],
    ['gioi_thieu', ''],
    ['phone', '0902'],
    ['avatar', ''],
  ]);
});

it('offers no saving before the record is there', async () => {
  const getMe = jest
    .fn()
    .mockRejectedValueOnce({ message: 'Network Error' })
    .mockResolvedValue({ status: 200, data: me });
  await openScreen(AccountDetail, { getMe });
  await screen.findByRole('button', { name: 'Reload' });
  expect(screen.queryByRole('button', { name: 'Update' })).toBeNull();
  await press('button', 'Reload');
  expect(screen.getByLabelText('Fullname').props.value).toBe('Minh Anh');
});
