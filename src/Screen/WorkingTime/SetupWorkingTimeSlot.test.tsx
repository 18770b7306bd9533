/*
 * Opens the working time screen against mocked server calls and checks what the doctor reads and
 * what is sent on saving. Each test passes its own answers to `openScreen`, works the switches and
 * buttons by their accessible names, and then looks at the texts or at the first request. Between
 * them the tests cover rooms that vanish while the week is being edited, visits on a day switched
 * off, days without hours, rooms of the same name and rooms with a switch of their own.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { changeLanguage } from '../../i18n/i18n';
import { drafts } from '../../session/drafts';
import { setAuthStack } from '../../store/actions';
import { store } from '../../store/store';
import { envelope, openScreen } from '../../testing/openScreen';
import SetupWorkingTimeSlot from './SetupWorkingTimeSlot';

// The week editor gives its form a draft name, so changes that one test leaves unsaved must not
// reach the next.
afterEach(() => drafts.forget());

it('leaves the doctor at his week when a colleague closes his only room meanwhile', async () => {
  // Comes before the screen is opened, so that timers set while it mounts are already under the
  // test's control.
  jest.useFakeTimers();
  const getListCRRooms = jest.fn().mockResolvedValue(envelope([]));
  // The one-time answer is used up first: the first request finds one room, and every later one
  // finds an empty list.
  getListCRRooms.mockResolvedValueOnce(envelope([{ id: 1, name: 'Phòng 1' }]));
  const getListDoctorWorkingTime = async () => envelope([]);
  await openScreen(SetupWorkingTimeSlot, { getListCRRooms, getListDoctorWorkingTime });
  // The async variant also lets promises settle between timers, so an answer that comes within
  // this minute is rendered before the check.
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  // The save button belongs to the week editor. Finding it shows that the notice for a doctor
  // without rooms has not taken the editor's place.
  expect(screen.getByRole('button', { name: 'Lưu' })).toBeOnTheScreen();
});

it('tells of the visits that are booked on a day when the doctor switches it off', async () => {
  await changeLanguage('en');
  store.dispatch(setAuthStack({ jwtToken: 'token', userID: 1, doctorID: 501 } as never));
  // Two on Fridays, one of them late in the evening; one on a Saturday
  const times = ['2026-12-25T09:00:00Z', '2027-01-01T23:30:00Z', '2026-12-26T09:00:00Z'];
  // 23:30 UTC on Friday, 1 January is already Saturday in a zone one hour ahead. The counts of 2
  // for Friday and 1 for Saturday therefore hold only if the weekday is taken from the time as it
  // is written.
  const visits = times.map((time, id) => ({ id, time }));
  const getWorkspaceAppointmentIncomming = jest.fn().mockResolvedValue(envelope(visits));
  // Both days must be stored as on, because visits are only counted for a day that was on in the
  // stored week and is off now.
  const list_week_days = [5, 6].map((week_day) => ({ week_day, week_day_status: 1 }));
  await openScreen(SetupWorkingTimeSlot, {
    getListCRRooms: async () => envelope([{ id: 1, name: 'Phòng 1' }]),
    getListDoctorWorkingTime: async () =>
      envelope([{ consulting_room: { id: 1, name: 'Phòng 1' }, list_week_days }]),
    getWorkspaceAppointmentIncomming,
  });
  // While no stored day has been switched off, the visits aren't asked for at all.
  expect(getWorkspaceAppointmentIncomming).not.toHaveBeenCalled();
  // The async `act` waits for the promises that a flip sets off, so the visits have arrived before
  // the next line looks for their count.
  const flip = (name: string, isOn: boolean) =>
    act(async () => fireEvent(screen.getByRole('switch', { name }), 'valueChange', isOn));
  await flip('Friday', false);
  screen.getByText('Visits still booked on this day: 2');
  // Switching Friday on again takes its line away, which is why exactly one such line is left at
  // the end, that of Saturday.
  await flip('Friday', true);
  await flip('Saturday', false);
  screen.getByText('Visits still booked on this day: 1');
  expect(screen.getAllByText(/^Visits still booked/)).toHaveLength(1);
  // One request serves both days: switching Saturday off counts in the visits that were fetched
  // for Friday.
  expect(getWorkspaceAppointmentIncomming).toHaveBeenCalledTimes(1);
});

it('says that nobody can be booked on a day that is on but has no hours', async () => {
  await changeLanguage('en');
  await openScreen(SetupWorkingTimeSlot, {
    getListCRRooms: async () => envelope([{ id: 1, name: 'Phòng 1' }]),
    getListDoctorWorkingTime: async () => envelope([]),
  });
  // In an empty week every day is off, and a day that is off doesn't show the hint. Only Monday
  // gets it below.
  expect(screen.queryByText(/^No hours yet/)).toBeNull();
  fireEvent(screen.getByRole('switch', { name: 'Monday' }), 'valueChange', true);
  expect(screen.getAllByText(/^No hours yet/)).toHaveLength(1);
});

it('says in which house a room is if the other one has one of that name', async () => {
  await changeLanguage('en');
  // Puts all rooms on Monday with hours that don't overlap, so that their names appear in one day
  // in the order of their hours.
  const inRoom = (id: number, name: string, original_range: string) => ({
    consulting_room: { id, name },
    list_week_days: [{ week_day: 1, week_day_status: 1, working_slot: [{ original_range }] }],
  });
  await openScreen(SetupWorkingTimeSlot, {
    getListCRRooms: async () =>
      envelope([
        { id: 1, name: 'Phòng khám Nhi', address: '201 Nguyễn Chí Thanh' },
        { id: 2, name: 'Phòng khám Nhi', address: '58 Võ Văn Tần' },
        { id: 3, name: 'Phòng tiêm', address: '58 Võ Văn Tần' },
      ]),
    getListDoctorWorkingTime: async () =>
      envelope([
        inRoom(1, 'Phòng khám Nhi', '07:00-11:00'),
        inRoom(2, 'Phòng khám Nhi', '13:00-17:00'),
        inRoom(3, 'Phòng tiêm', '17:00-18:00'),
      ]),
  });
  // Only the shared name gets an address. The last room stands at the same address as the second,
  // but its name is unique and stays bare.
  const rooms = [
    'Phòng khám Nhi, 201 Nguyễn Chí Thanh',
    'Phòng khám Nhi, 58 Võ Văn Tần',
    'Phòng tiêm',
  ];
  expect(screen.getAllByText(/^Phòng/).map(({ props }) => props.children)).toEqual(rooms);
  // Pressing the room of a slot opens the choice of rooms, whose options must carry the same texts
  // as the week.
  fireEvent.press(screen.getByText('Phòng tiêm'));
  for (const name of rooms) expect(screen.getByRole('radio', { name })).toBeOnTheScreen();
});

it('leaves a house closed on its day off when the doctor changes his hours in the other', async () => {
  await changeLanguage('en');
  // The id makes the hours differ: room 7 gets 07:00-07:45 and room 8 gets 08:00-08:45.
  const room = (id: number, name: string, week_day_status: 0 | 1) => ({
    consulting_room: { id, name },
    list_week_days: [
      { week_day: 1, week_day_status, working_slot: [{ original_range: `0${id}:00-0${id}:45` }] },
    ],
  });
  const postListDoctorWorkingTime = jest.fn().mockResolvedValue(envelope([]));
  await openScreen(SetupWorkingTimeSlot, {
    getListCRRooms: async () =>
      envelope([
        { id: 7, name: 'Minh Tâm' },
        { id: 8, name: 'Bình An' },
      ]),
    getListDoctorWorkingTime: async () => envelope([room(7, 'Minh Tâm', 1), room(8, 'Bình An', 0)]),
    postListDoctorWorkingTime,
  });
  // The day counts as on because one room is open. The closed room differs from the day and so has
  // a switch of its own, named after both.
  expect(screen.getByRole('switch', { name: 'Monday' })).toBeChecked();
  expect(screen.getByRole('switch', { name: 'Monday, Bình An' })).not.toBeChecked();
  // This was the only slot in an open room. The one at 08:00 remains, but its room is off on
  // Mondays, so the hint about missing hours appears all the same.
  fireEvent.press(screen.getByRole('button', { name: 'Delete: 07:00 - 07:45' }));
  expect(screen.getByText(/^No hours yet/)).toBeOnTheScreen();
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Lưu' })));
  const [{ list_dr_wt }] = postListDoctorWorkingTime.mock.calls[0];
  // Index 1 is Monday, as the week starts with Sunday at 0. The open room is sent without slots
  // but still on, and the closed one keeps both its status 0 and its hours.
  expect(list_dr_wt.map((sent: { week_days: object[] }) => sent.week_days[1])).toEqual([
    { week_day: 1, status: 1, slots: [] },
    { week_day: 1, status: 0, slots: [{ start: '08:00', end: '08:45' }] },
  ]);
});

it('saves the hours in one house when the doctor was taken out of the other meanwhile', async () => {
  await changeLanguage('en');
  const rooms = [
    { id: 7, name: 'Minh Tâm' },
    { id: 8, name: 'Bình An' },
  ];
  // The first request finds both rooms and any later one only room 8, as if the doctor had been
  // taken out of room 7 while he was editing.
  const getListCRRooms = jest.fn().mockResolvedValue(envelope(rooms.slice(1)));
  getListCRRooms.mockResolvedValueOnce(envelope(rooms));
  const postListDoctorWorkingTime = jest.fn().mockResolvedValue(envelope([]));
  await openScreen(SetupWorkingTimeSlot, {
    getListCRRooms,
    getListDoctorWorkingTime: async () => envelope([]),
    postListDoctorWorkingTime,
  });
  fireEvent(screen.getByRole('switch', { name: 'Monday' }), 'valueChange', true);
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Lưu' })));
  const [{ list_dr_wt }] = postListDoctorWorkingTime.mock.calls[0];
  // The editor was opened with both rooms, so sending room 8 alone shows that saving goes by the
  // later answer.
  expect(list_dr_wt.map(({ cr_id }: { cr_id: number }) => cr_id)).toEqual([8]);
});
