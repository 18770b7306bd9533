/*
 * Checks the room page against a faked back end: which day it names, whose absence it shows, when
 * the doctor can excuse himself, and what happens if an answer fails or the room is gone. One
 * helper opens the page with default answers that a test overrides where it needs to. Tests about
 * the time of day set a fake clock and move it while the page is open, then restore real timers so
 * that later tests aren't affected.
 */
import { act, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { updateDataMeet } from '../../../store/actions';
import { closedMeeting } from '../../../store/closedMeeting';
import { store } from '../../../store/store';
import { openScreen, refusal } from '../../../testing/openScreen';
import { press } from '../../../testing/press';
import { localTime, toServerDay } from '../../../utils/dates';
import DisciplinaryDetailScreen from './DisciplinaryDetailScreen';

// The same id as in the check-ins below, so those with doctor_id 7 are the doctor's own.
jest.mock('../../../session/useDoctorId', () => ({ useDoctorId: () => 7 }));

const reply = (data: unknown) => ({ status: 200, data });
/**
 * A Monday, which the first test expects to read as 'Thứ 2'.
 */
const PAST = '2020-03-09';

/**
 * Opens room 3 with the given schedule and one absence of doctor 7 on the given day. The answers
 * in `more` are spread last and so replace the defaults of the same name.
 */
const openRoom = async (schedule: object, absence: string, more = {}, is_meeting = false) => {
  const room = { id: 3, name: 'Hội chẩn tim mạch', start_time: '08:00:00', ...schedule };
  const checkin = { mdt_room_id: 3, doctor_id: 7, status: 2, reason_not_attend: 'Trực' };
  return openScreen(
    DisciplinaryDetailScreen,
    {
      getMdtRoomDetail: async () => reply(room),
      getMdtStatisticMdtDisease: async () => reply({}),
      // Gives a case for status 1 alone. Other statuses get an empty list, so the case can appear
      // just if the page asks for status 1.
      getMdtRoomDiseases: async ({ status }: { status: number }) =>
        reply(status === 1 ? [{ id: 9, status, patient_diagnostic: 'Hẹp van hai lá' }] : []),
      getMemberDisciplinary: async () => reply([]),
      getDisciplinaryCheckin: async () => reply({ data: [{ ...checkin, date: absence }] }),
      ...more,
    },
    { item: { id: 3 }, is_meeting },
  );
};

// The tests find texts and buttons by their Vietnamese wording.
beforeAll(() => changeLanguage('vi'));

// The meeting doesn't repeat, and both it and the absence lie in the past: the date is still
// shown, the reason isn't.
test('an absence is told until its day is over', async () => {
  await openRoom({ date: PAST, repeat_type: 0 }, PAST);
  screen.getByText('Thứ 2 (09/03/2020 - 08:00)');
  expect(screen.queryByText(/Trực/)).toBeNull();
});

// Doctor 7 comes (status 1) and doctor 8 doesn't (status 2), so the word for absent must appear
// exactly once.
test('the members read who can’t come next time', async () => {
  const member = (doctor_id: number, name: string) => ({
    id: doctor_id,
    doctor_id,
    role: 1,
    status: 1,
    doctor: { id: doctor_id, user_id: doctor_id, name },
  });
  const today = toServerDay(localTime());
  await openRoom({ date: PAST, repeat_type: 1 }, today, {
    getMemberDisciplinary: async () => reply([member(7, 'Minh Anh'), member(8, 'Ngọc Lan')]),
    getDisciplinaryCheckin: async () =>
      reply({
        data: [
          { doctor_id: 7, status: 1, date: today },
          { doctor_id: 8, status: 2, date: today },
        ],
      }),
  });
  expect(screen.getAllByText('Vắng mặt')).toHaveLength(1);
});

test('the case under discussion, which neither waits nor is concluded, is there, too', async () => {
  await openRoom({ date: PAST, repeat_type: 0 }, PAST);
  screen.getByText('Đang hội chẩn: Hẹp van hai lá');
});

// The failed request must show as an error, rather than as an empty list of absences.
test('a doctor whose absence can’t be read isn’t taken for one who comes', async () => {
  const getDisciplinaryCheckin = async () => Promise.reject(refusal(500));
  await openRoom({ date: PAST, repeat_type: 1 }, PAST, { getDisciplinaryCheckin });
  screen.getByText('Có lỗi xảy ra vui lòng thử lại sau');
});

test('the sheet closes once the page shows the excuse whose answer was lost', async () => {
  const absences: object[] = [];
  // Records the excuse and then throws, as if the server had saved it but its answer never
  // arrived. The check-ins are read from the same array, so the next load contains it.
  const updateReasonNotAttend = async ({ reason_not_attend }: { reason_not_attend: string }) => {
    absences.push({ doctor_id: 7, status: 2, date: toServerDay(localTime()), reason_not_attend });
    throw new Error('Network Error');
  };
  const getDisciplinaryCheckin = async () => reply({ data: absences });
  await openRoom({ date: PAST, repeat_type: 1 }, PAST, {
    updateReasonNotAttend,
    getDisciplinaryCheckin,
  });
  await press('button', 'Tôi không thể tham gia');
  await press('radio', 'Có lịch trùng');
  await press('button', 'Gửi');
  expect(screen.queryByRole('button', { name: 'Gửi' })).toBeNull();
});

test('whoever is in the meeting isn’t asked whether he can come', async () => {
  // The same id as the page's room, so the page takes the doctor to be in this very meeting.
  store.dispatch(updateDataMeet({ roomDetail: { id: 3, name: 'Hội chẩn tim mạch' } }));
  await openRoom({ date: PAST, repeat_type: 1 }, PAST);
  screen.getByRole('button', { name: 'Trở lại cuộc họp' });
  expect(screen.queryByRole('button', { name: 'Tôi không thể tham gia' })).toBeNull();
  // The store outlives the test, so the meeting is closed again. The page is still mounted and may
  // render, hence act.
  act(() => void store.dispatch(updateDataMeet(closedMeeting)));
});

/**
 * An hour before the meeting at 08:00, so the next one is still today's.
 */
const MORNING = '2026-12-31T07:00+07:00';

// The meeting starts at 08:00. The last value says whether the button for excusing oneself is
// expected; the one for entering must be there in all three cases.
test.each([
  ['before it begins', '07:55', true],
  ['while it runs', '08:30', false],
  ['once it is over', '14:00', true],
])('whoever has entered a meeting can excuse himself from it %s: %s, %s', async (_, time, can) => {
  const now = new Date(`2026-12-31T${time}+07:00`);
  // queueMicrotask stays real, so that work queued with it still runs while the clock stands
  // still.
  jest.useFakeTimers({ doNotFake: ['queueMicrotask'], now });
  const came = { mdt_room_id: 3, doctor_id: 7, status: 1, date: '2026-12-31' };
  const getDisciplinaryCheckin = async () => reply({ data: [came] });
  await openRoom({ date: '2026-12-31', repeat_type: 0 }, PAST, { getDisciplinaryCheckin });
  screen.getByRole('button', { name: 'Vào Phòng Hội Chẩn' });
  expect(!!screen.queryByRole('button', { name: 'Tôi không thể tham gia' })).toBe(can);
  jest.useRealTimers();
});

test('a daily meeting has the day on which it meets next, also once midnight has passed', async () => {
  jest.useFakeTimers({ doNotFake: ['queueMicrotask'], now: new Date(MORNING) });
  const today = localTime();
  // The brackets are escaped because they are part of the text, as in '(31/12/2026 - 08:00)'.
  const meetsOn = (day: typeof today) =>
    screen.getByText(new RegExp(`\\(${day.format('DD/MM/YYYY')} - 08:00\\)`));
  // The doctor is absent today, so his reason shows at first. It must go when the page moves on to
  // the next day.
  await openRoom({ date: PAST, repeat_type: 1 }, toServerDay(today));
  meetsOn(today);
  screen.getByText(/Trực/);
  jest.setSystemTime(today.add(1, 'day').toDate());
  // Setting the time alone fires no timers. Advancing by twenty seconds lets the page's own timers
  // run and notice the new day.
  await act(() => jest.advanceTimersByTimeAsync(20_000));
  meetsOn(today.add(1, 'day'));
  expect(screen.queryByText(/Trực/)).toBeNull();
  jest.useRealTimers();
});

test('in the evening a doctor excuses himself from tomorrow’s meeting, not from the one that is over', async () => {
  jest.useFakeTimers({ doNotFake: ['queueMicrotask'], now: new Date(MORNING) });
  const absence = { mdt_room_id: 3, doctor_id: 7, status: 2, reason_not_attend: 'Trực' };
  // Answers by day: the absence exists for 31 December and for no other date.
  const getDisciplinaryCheckin = async ({ date }: { date: string }) =>
    reply({ data: date === '2026-12-31' ? [{ ...absence, date }] : [] });
  const updateReasonNotAttend = jest.fn(async () => reply({}));
  const answers = { getDisciplinaryCheckin, updateReasonNotAttend };
  await openRoom({ date: PAST, repeat_type: 1 }, PAST, answers);
  screen.getByText('Thứ 5 (31/12/2026 - 08:00)');
  screen.getByText(/Trực/);

  // At 21:00 the meeting of 08:00 is over, so the page should turn to 1 January, for which no
  // absence is recorded.
  jest.setSystemTime(new Date('2026-12-31T21:00+07:00'));
  await act(() => jest.advanceTimersByTimeAsync(20_000));
  screen.getByText('Thứ 6 (01/01/2027 - 08:00)');
  expect(screen.queryByText(/Trực/)).toBeNull();
  await press('button', 'Tôi không thể tham gia');
  await press('button', 'Gửi');
  // The day sent is the one now shown, and it is written day first, unlike the dates in the
  // check-ins.
  expect(updateReasonNotAttend).toHaveBeenCalledWith(
    expect.objectContaining({ date: '01-01-2027', status: 2 }),
  );
  jest.useRealTimers();
});

// Three ways in which a room can turn out to be gone: an empty string, null, or a refusal with
// 404.
test.each([
  ['', async () => reply('')],
  [null, async () => reply(null)],
  [404, async () => Promise.reject(refusal(404))],
])('the page of a deleted room says so and closes (%j)', async (_, answer) => {
  const tell = jest.spyOn(Alert, 'alert');
  // Both calls get the same answer, so the loop can test case meetings and plain ones alike.
  const rooms = { getMdtRoomDetail: answer, getMeetingDetail: answer };
  for (const isMeeting of [false, true]) {
    // Each pass must count its own alert, not that of the pass before.
    tell.mockClear();
    const { openRoute } = await openRoom({}, PAST, rooms, isMeeting);
    expect(tell).toHaveBeenCalledTimes(1);
    // The second argument of Alert.alert is the message.
    expect(tell.mock.calls[0]?.[1]).toBe('Không tìm thấy phòng');
    // The page has closed and the route below it is open again.
    expect(openRoute()).toBe('Before');
    // Clears the screen, so that the next pass doesn't find anything of this one.
    screen.unmount();
  }
});
