/*
 * Opens three homes without a network, checks what they say, then brings the network back and
 * presses Reload. The back end is a proxy whose answers hang on one flag, so the same open screen
 * lives through both states.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { changeLanguage } from '../../i18n/i18n';
import { clearDoctorInfoReducer, setAuthStack } from '../../store/actions';
import type { Session } from '../../store/records';
import { store } from '../../store/store';
import { envelope, openScreen } from '../../testing/openScreen';
import { NETWORK_ERROR } from '../../utils/isNetworkFailure';
import ConferenceHome from './ConferenceHome';
import DefaultHome from './DefaultHome';
import HomeRuxa from './HomeRuxa';

jest.mock('../../navigation/navigationService');
// It asks the phone.
jest.mock('../../platform/permissions/checkAndroidPermissionOnTop', () => ({
  checkAndroidPermissionOnTop() {},
}));

// The figures are kept for a while after the home has gone, which would hold up the tests.
beforeEach(() => jest.useFakeTimers());

/**
 * A list answer carries its rows two levels down, under data.data.
 */
const page = (...data: object[]) => ({ status: 200, headers: {}, data: { data } });

test.each([
  [
    'default',
    DefaultHome,
    {
      getWorkspaceStatistic: async () =>
        envelope({ previewAppt: [{ id: 1, patient_name: 'Hoa' }] }),
    },
  ],
  ['partner', HomeRuxa, { getOrgMember: async () => page({ doctor_id: 502, name: 'Hoa' }) }],
  [
    'conference',
    ConferenceHome,
    { getConferenceCircleList: async () => page({ id: 7, name: 'Hoa' }) },
  ],
])(
  'the %s home says that it could not be loaded, and is there with the network',
  async (...home) => {
    // The first entry only fills the %s in the title of the test.
    const [, Home, answers] = home;
    await changeLanguage('en');
    // The cases share one store, so what the case before left of its doctor is cleared before the
    // new session goes in.
    store.dispatch(clearDoctorInfoReducer());
    store.dispatch(setAuthStack({ doctorID: 501, jwtToken: 'token', name: 'Minh Anh' } as Session));
    let isOnline = false;
    const lost = () => Promise.reject({ message: NETWORK_ERROR });
    // The flag is read each time a method is looked up, so setting it to true changes the next
    // request without opening the screen again. A request that the case doesn't list goes on
    // failing even then.
    const backEnd = new Proxy<Record<string, () => Promise<unknown>>>(answers, {
      get: (known, name) => (isOnline && known[String(name)]) || lost,
    });

    await openScreen(Home, backEnd);
    screen.getByText('Minh Anh');
    screen.getByText('Please check your network');
    // This is the button of an empty appointment list. A load that failed must not pass for a day
    // without visits.
    expect(screen.queryByText('Set up work schedule')).toBeNull();

    isOnline = true;
    await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Reload' })));
    screen.getByText('Hoa');
  },
);
