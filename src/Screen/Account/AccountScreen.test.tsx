/*
 * Renders the account screen against the real store, with the back end, navigation and sign-out
 * faked. The tests cover where the doctor's name and code come from, what happens on the way to
 * the notices, and the sign-out from its question to its end. As the store and the drafts outlive
 * a single test, each test sets the doctor it needs before it renders.
 */
import { act, screen } from '@testing-library/react-native';
import { changeLanguage } from '../../i18n/i18n';
import { navigate } from '../../navigation/navigationService';
import { AppUserStore } from '../../session/AppUserStore';
import { drafts } from '../../session/drafts';
import { signOut } from '../../session/signOut';
import { SetDoctorInfoReducer } from '../../store/actions';
import { store } from '../../store/store';
import { envelope, openScreen } from '../../testing/openScreen';
import { press } from '../../testing/press';
import AccountScreen from './AccountScreen';

jest.mock('../../navigation/navigationService', () => ({ navigate: jest.fn(), goBack: jest.fn() }));
jest.mock('../../session/signOut', () => ({ signOut: jest.fn() }));
jest.mock('../../session/AppUserStore', () => ({ AppUserStore: { setNotifyBage: jest.fn() } }));

const setBadge0 = jest.fn(async () => envelope(null));
const getMe = jest.fn(async () => ({
  status: 200,
  data: { name: 'Minh Anh', code: 'ZV0501', phone: '0901', user: { avatar: null } },
}));

/**
 * Dispatches before rendering, because the screen decides from the store whether it has to load
 * the profile.
 */
const open = async (doctorInfo: object) => {
  store.dispatch(SetDoctorInfoReducer(doctorInfo));
  await openScreen(AccountScreen, {
    getMe,
    setBadge0,
    getUnreadCount: async () => envelope({ count: 2 }),
  });
};

beforeEach(() => changeLanguage('en'));

it('loads the doctor itself while the store does not know his name', async () => {
  await open({});
  expect(screen.getByText('Minh Anh')).toBeOnTheScreen();
  expect(screen.getByText('ZV0501')).toBeOnTheScreen();
});

// Without a code the screen still asks for the profile. That request fails here, so the name must
// come from the store alone.
it('has no code to show for a doctor without one, and no header where it is a tab', async () => {
  getMe.mockRejectedValueOnce({ message: 'Network Error' });
  await open({ name: 'Quốc Bảo', is_conf_newuser: true });
  expect(screen.getByText('Quốc Bảo')).toBeOnTheScreen();
  expect(screen.queryByText('ID')).toBeNull();
  expect(screen.queryByRole('button', { name: 'Back' })).toBeNull();
});

it('clears the badge on the way to the notices', async () => {
  await open({ name: 'Minh Anh', code: 'ZV0501' });
  // The name and the code are both in the store, so the query stays disabled. As getMe is shared
  // by the tests, this needs its earlier calls cleared.
  expect(getMe).not.toHaveBeenCalled();
  // Matched by its start, so that the label of the unread dot may follow the title.
  await press('button', /^Notification/);
  expect(setBadge0).toHaveBeenCalled();
  expect(AppUserStore.setNotifyBage).toHaveBeenCalledWith(0);
  expect(navigate).toHaveBeenCalledWith('NotificationTypeScreen');
});

it('covers the app while the doctor is being signed out', async () => {
  // The promise below hands its resolve function to this variable at once, so the test can hold
  // the sign-out open and end it when it likes.
  let finish = () => {};
  const isBusy = () => store.getState().SettingReducer.loading;
  jest.mocked(signOut).mockReturnValue(new Promise<void>((resolve) => (finish = resolve)));
  await open({ name: 'Minh Anh', code: 'ZV0501' });

  await press('button', 'Log out');
  await press('button', 'Cancel');
  expect(signOut).not.toHaveBeenCalled();
  await press('button', 'Log out');
  await press('button', 'OK');
  // The dialog must be gone while the sign-out is still running.
  expect(screen.queryByRole('button', { name: 'OK' })).toBeNull();
  expect(isBusy()).toBe(true);
  await act(async () => finish());
  expect(isBusy()).toBe(false);
});

it('says before the sign-out that what waits for another try is lost with it', async () => {
  const warning = /^Something you entered/;
  await open({ name: 'Minh Anh', code: 'ZV0501' });
  await press('button', 'Log out');
  // Without a draft there is no warning, which shows that the later one comes from the draft.
  expect(screen.queryByText(warning)).toBeNull();
  await press('button', 'Cancel');

  drafts.keep(drafts.of('advice for 7001'), 'advice for 7001', { title: 'Ăn nhạt' });
  await press('button', 'Log out');
  expect(screen.getByText(warning)).toBeOnTheScreen();
  // Drafts are shared by the whole module, so one left here would show up in the next dialog.
  drafts.forget();
});
