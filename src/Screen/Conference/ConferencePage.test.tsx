/*
 * Opens the conference page with canned back-end replies and checks two things: which header
 * buttons a conference without rooms has, and that an open page picks up a changed start time by
 * itself. Only the reply with the rooms differs between the tests.
 */
import { act, screen } from '@testing-library/react-native';
import { openScreen } from '../../testing/openScreen';
import ConferencePage from './ConferencePage';

const MINUTE = 60_000;
const reply = (data: unknown) => ({ status: 200, data });

/**
 * Takes a function and not the data, so that a test can change the reply after the page is open.
 */
const open = (getConferenceCircleList: () => Promise<object>) =>
  openScreen(
    ConferencePage,
    {
      getConferenceInfo: async () => reply({ id: 31, name: 'Diabetes', start_date: 0 }),
      getConferenceCircleGroupsList: async () => reply({ data: [] }),
      getConferenceCircleList,
      checkConferenceRole: async () => reply(false),
    },
    { conferenceId: 31 },
  );

it('has nothing to search for and no members before it has rooms', async () => {
  await open(async () => reply({ data: [] }));
  screen.getByText('Diabetes');
  expect(screen.getAllByRole('button')).toHaveLength(1);
});

it('shows a room that is moved while the page stays open', async () => {
  // Has to come before the page is opened, so that the page's timers run on the fake clock and
  // five minutes can pass at once.
  jest.useFakeTimers();
  // Months count from 0, so this is 5 March 2030, 09:00 in the local time zone.
  const room = { id: 4, name: 'Plenary', start_time: new Date(2030, 2, 5, 9).getTime() };
  const getConferenceCircleList = jest.fn(async () => reply({ data: [room] }));
  await open(getConferenceCircleList);
  expect(screen.getByText('09:00')).toBeOnTheScreen();
  const moved = { ...room, start_time: new Date(2030, 2, 5, 10, 30).getTime() };
  getConferenceCircleList.mockResolvedValue(reply({ data: [moved] }));
  // Inside act, so that the updates which follow from the new reply are drawn before the next
  // check.
  await act(() => jest.advanceTimersByTimeAsync(5 * MINUTE));
  expect(screen.getByText('10:30')).toBeOnTheScreen();
  jest.useRealTimers();
});
