/*
 * Checks the ward and bed screens against made-up answers of the server: failed and repeated
 * loading, refreshing by itself, the remembered filter and a doctor without a workspace. Each test
 * sets its answers first, opens a screen with them, then presses or lets time pass and looks at
 * the texts or at the last request. The storage and the store are shared by the tests, so they are
 * put back before each one.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { onlineManager } from '@tanstack/react-query';
import { act, screen } from '@testing-library/react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { ownChoices } from '../../../session/ownChoices';
import { findWorkspace } from '../../../session/services/workspace';
import { SetWorkspaceAction, setAuthStack } from '../../../store/actions';
import { store } from '../../../store/store';
import { openScreen, refusal } from '../../../testing/openScreen';
import { press } from '../../../testing/press';
import { REFRESH_SOON } from '../../../utils/queryClient';
import BedDetail from '../bed/BedDetail';
import RoomBedScreen from './RoomBedScreen';

jest.mock('../../../session/services/workspace', () => ({ findWorkspace: jest.fn() }));

const answer = (data: unknown) => ({ status: 200, data });
/**
 * A page without rows is a valid answer, unlike a refusal; the tests on empty wards rest on this
 * difference.
 */
const nothing = answer({ data: [], page: { page_num: 1, total_page: 1, total: 0 } });
const getReservationsList = jest.fn();
const requests = {
  getReservationsList,
  getListRoomBed: async () => nothing,
  getRoomBedLocations: async () => answer({ data: [{ id: 41, Name: 'Tầng 2' }] }),
};
const EMPTY = 'There is no data yet';

// Stored filters would otherwise reach the next test. English is set because the tests look for
// translated texts; the Vietnamese ones are fixed in the code or come from the answers.
beforeEach(async () => {
  await AsyncStorage.clear();
  await changeLanguage('en');
  store.dispatch(SetWorkspaceAction(301));
});

it('shows nobody on the ward only when the server says so', async () => {
  // Only the first request fails; the reload below gets the answer set after it.
  getReservationsList.mockRejectedValueOnce(refusal(500));
  await openScreen(RoomBedScreen, requests);
  expect(screen.queryByText(EMPTY)).toBeNull();
  // The total is unknown after a failure, so a dash stands there and not a 0.
  expect(screen.getByText('–')).toBeVisible();
  getReservationsList.mockResolvedValue(nothing);
  await press('button', 'Reload');
  expect(screen.getByText(EMPTY)).toBeVisible();
});

it('shows by itself whom a colleague has given a bed, and asks nothing without a network', async () => {
  jest.useFakeTimers();
  // Moves the fake clock on by one refresh interval, within `act` so that the answers are rendered
  // before the next check.
  const later = () => act(() => jest.advanceTimersByTimeAsync(REFRESH_SOON));
  getReservationsList.mockResolvedValue(nothing);
  await openScreen(RoomBedScreen, requests);
  getReservationsList.mockResolvedValue(
    answer({ data: [{ ID: 18, name: 'Hoa' }], page: { page_num: 1, total_page: 1, total: 1 } }),
  );
  await later();
  expect(screen.getByText('Hoa')).toBeVisible();

  onlineManager.setOnline(false);
  await later();
  // Cleared only after one interval offline, so that a request from before the break isn't
  // counted.
  getReservationsList.mockClear();
  await later();
  expect(getReservationsList).not.toHaveBeenCalled();
  await act(async () => onlineManager.setOnline(true));
  await later();
  // Both requests fall between the return of the network and the end of one more interval.
  expect(getReservationsList).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});

it('leaves out a filter by floors that it cannot name, and asks for them again', async () => {
  // The key ends with the ID of the workspace set before each test, and 41 is the floor that
  // `getRoomBedLocations` offers.
  await ownChoices.write('LOCATIONS_301', '41');
  getReservationsList.mockResolvedValue(nothing);
  // The single refusal is used up first; later calls get the ordinary answer set on the next line.
  const getRoomBedLocations = jest.fn().mockRejectedValueOnce(refusal(500));
  getRoomBedLocations.mockImplementation(requests.getRoomBedLocations);
  await openScreen(RoomBedScreen, { ...requests, getRoomBedLocations });
  // A filter that the doctor can't see by name must not hide patients from him.
  expect(getReservationsList.mock.lastCall?.[0]).not.toHaveProperty('loc_ids');
  await press('button', 'Tầng');
  await press('button', 'Reload');
  // The stored choice has outlived the failure: once the floors are loaded, 41 is ticked and sent
  // again.
  expect(screen.getByRole('checkbox', { name: 'Tầng 2' })).toBeChecked();
  expect(getReservationsList.mock.lastCall?.[0]).toMatchObject({ loc_ids: '41' });
});

it('remembers the filter of each workspace, without floors that are gone', async () => {
  await ownChoices.write('STATUES_301', '3,4');
  // The server knows no floor 99, so the request is expected to carry 41, the one floor there is.
  await ownChoices.write('LOCATIONS_301', '99');
  getReservationsList.mockResolvedValue(nothing);
  await openScreen(RoomBedScreen, requests);
  // A function, because the last request is a different one after each step.
  const asked = () => getReservationsList.mock.lastCall?.[0];
  expect(asked()).toMatchObject({ ws_id: 301, status: '3,4', loc_ids: '41' });

  await press('tab', 'Sắp ra viện');
  // This tab asks with its own status, whatever statuses are stored for the other one.
  expect(asked()).toMatchObject({ status: '2', near_discharge: 1 });
  await press('tab', 'Tất cả');
  await press('button', /^Status/);
  await press('checkbox', 'Cancelled');
  await press('checkbox', 'Discharge');
  // With both stored statuses unticked, the request must carry no condition on the status at all.
  expect(asked()).not.toHaveProperty('status');
  expect(AsyncStorage.setItem).toHaveBeenCalledWith(expect.stringMatching(/^STATUES_301/), '');

  await act(async () => store.dispatch(SetWorkspaceAction(302)));
  // Nothing is stored for workspace 302, so it starts with status 2 and not with the choice made
  // in 301.
  expect(asked()).toMatchObject({ ws_id: 302, status: '2' });
});

it('shows who has a bed also while nothing else is known of it', async () => {
  const times = { date_in: '2020-01-01T08:00:00', date_out: '2020-01-02T08:00:00' };
  const stay = { ...times, ID: 18, status: 2, name: 'Hoa' };
  await openScreen(
    BedDetail,
    {
      // This promise never settles, which keeps the details of the bed loading for the whole test.
      getBedDetail: () => new Promise(() => {}),
      getReservationInBed: async () => answer({ data: [stay] }),
    },
    { bedInfo: { id: 3, name: '305-2', name_room: 'Phòng 305' } },
  );
  expect(screen.getAllByRole('button', { name: /^Hoa / })).not.toHaveLength(0);
  // A price that isn't known yet must not appear as zero.
  expect(screen.queryByText(/0 VND/)).toBeNull();
});

it('leads a doctor into his first workspace once it is known that he has none', async () => {
  store.dispatch(setAuthStack({ jwtToken: 'token', userID: 1, doctorID: 501 } as never));
  store.dispatch(SetWorkspaceAction(null));
  // A failed search says nothing about whether the doctor has a workspace, so the screen may claim
  // neither an empty ward nor a missing workspace.
  const find = jest.mocked(findWorkspace).mockRejectedValueOnce(refusal(500));
  await openScreen(RoomBedScreen, requests);
  expect(screen.queryByText(EMPTY)).toBeNull();
  // Now the search succeeds without finding one, and only then is joining a workspace offered.
  find.mockResolvedValue();
  await press('button', 'Reload');
  expect(screen.getByRole('button', { name: 'Join Workspace' })).toBeVisible();
});
