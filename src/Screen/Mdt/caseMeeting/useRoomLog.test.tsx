/*
 * Checks which day and start the attendance log settles on, with a room that does nothing but run
 * the hook and show the elapsed time. The clock is faked before the room opens, because the hook
 * reads the time on its first render.
 */
import { screen } from '@testing-library/react-native';
import { ElapsedTime } from '../../../meeting/ElapsedTime';
import { envelope, openScreen } from '../../../testing/openScreen';
import { toServerTime } from '../../../utils/dates';
import { serverClock } from '../../../utils/serverClock';
import { useRoomLog } from './useRoomLog';

jest.mock('../../../session/useDoctorId', () => ({ useDoctorId: () => 7 }));

/**
 * Lets the tests read what the hook returned on the latest render.
 */
let log: ReturnType<typeof useRoomLog> | undefined;
const Room = () => {
  log = useRoomLog(9001, true);
  return <ElapsedTime start={log.start} />;
};

afterEach(() => jest.useRealTimers());

// Each row gives the time now on the 24th, the beginning by day and time, and the day expected.
// From 23:10 to 00:20 are 70 minutes, below the limit of six hours, so the 23rd counts. The next
// two logs are almost 24 and 11.5 hours old, and the last begins in the future, so all three are
// ignored.
test.each([
  ['whoever comes after midnight belongs to the meeting of the evening', '00:20', '23T23:10', 23],
  ['a log that nobody closed yesterday begins no meeting of today', '13:25', '23T13:30', 24],
  ['a look into the room the evening before begins no meeting of today', '07:30', '23T20:00', 24],
  ['a meeting counts from now where its beginning would lie ahead', '20:00', '25T07:50', 24],
])('%s', async (_, now, began, expected) => {
  jest.useFakeTimers({ now: new Date(`2026-12-24T${now}:00`), doNotFake: ['queueMicrotask'] });
  const updateReasonNotAttend = jest.fn(async () => envelope(null));
  await openScreen(Room, {
    startConference: async () =>
      envelope({ start_time: toServerTime(new Date(`2026-12-${began}:00`)) }),
    endConference: async () => envelope(null),
    updateReasonNotAttend,
  });
  for (const time of [log?.day, log?.start]) expect(new Date(time ?? 0).getDate()).toBe(expected);
  // Attendance waits until the day is settled; otherwise the first row would send the 24th and
  // then the 23rd.
  expect(updateReasonNotAttend).toHaveBeenCalledTimes(1);
  expect(updateReasonNotAttend).toHaveBeenCalledWith(
    expect.objectContaining({ date: `${expected}-12-2026`, status: 1 }),
  );
});

test('a meeting has lasted equally long for all, whatever the clocks of their phones say', async () => {
  jest.useFakeTimers({ now: new Date('2026-12-24T13:25:00'), doNotFake: ['queueMicrotask'] });
  // The server is 20 minutes ahead of the phone. A start at 13:40 is therefore five minutes ago,
  // not 15 minutes ahead.
  serverClock.hear({ headers: { date: new Date('2026-12-24T13:45:00').toUTCString() } });
  await openScreen(Room, {
    startConference: async () => envelope({ start_time: '2026-12-24 13:40:00' }),
    endConference: async () => envelope(null),
    updateReasonNotAttend: async () => envelope(null),
  });
  expect(screen.getByRole('timer')).toHaveTextContent('00:05:00');
  // The clock outlives the test, so it hears the phone's own time to lose the 20 minutes again.
  serverClock.hear({ headers: { date: new Date().toUTCString() } });
});
