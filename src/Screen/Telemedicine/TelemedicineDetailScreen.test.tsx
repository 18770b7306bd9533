/*
 * Opens the detail screen on a visit that can be joined, changes one thing at a time, and checks
 * what is shown, where taps lead and what is said when joining fails. Requests are answered by
 * functions handed to openScreen, while navigation, toasts, alerts and permissions are mocks. Some
 * cases hold an answer back or replace it after the first load, to act out news that arrives while
 * the screen is open.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import type { Appointment } from '../../api/records/appointments';
import { changeLanguage } from '../../i18n/i18n';
import { navigate } from '../../navigation/navigationService';
import { videoAccess } from '../../platform/permissions/videoAccess';
import { setAuthStack } from '../../store/actions';
import { store } from '../../store/store';
import { envelope, openScreen, refusal } from '../../testing/openScreen';
import { press } from '../../testing/press';
import { REFRESH } from '../../utils/queryClient';
import { tell } from '../../utils/tell';
import TelemedicineDetailScreen from './TelemedicineDetailScreen';

jest.mock('../../navigation/navigationService', () => ({ navigate: jest.fn(), goBack: jest.fn() }));
jest.mock('../../utils/tell', () => ({ tell: jest.fn() }));
jest.mock('../../platform/permissions/videoAccess', () => ({
  videoAccess: { request: jest.fn(), openSettings: jest.fn() },
}));
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
/**
 * Keeps the second argument of each alert, its text, and drops the title.
 */
const alerts = () => alert.mock.calls.map(([, text]) => text);

const DOCTOR = 501;

/**
 * Has all that joining needs: online method, own doctor, patient with an account, invoice and
 * room. The ids all differ, so a mixed-up one shows in the expectations.
 */
const online = {
  id: 6001,
  method: 2,
  start_time: '2030-03-05 09:00:00',
  person_id: 20001,
  person: { id: 20001, name: 'Hoa', phone: '0901', user: { id: 3001 } },
  person_diseases_id: 7001,
  doctor_id: DOCTOR,
  doctor: { id: DOCTOR, name: 'Minh Anh' },
  consulting_room: { name: 'Room 1', address: '1 Lê Lợi' },
  clinic: { name: 'Clinic' },
  invoice: { id: 6501, token: 'secret', code: 'HD1', price: 150_000, status: 1 },
  room_call: { room100ms_id: 'room' },
  appt_patient_visit: { id: 77 },
} as unknown as Appointment;

const getRoomCode = jest.fn();
const row = (doctor_id: number, is_accepted: number) => ({ doctor_id, is_accepted });
/**
 * The plan belongs to person 20001, the same as the appointment's, and the button to the plan
 * depends on that match.
 */
const planWith = (team: object[]) =>
  envelope({ person_id: 20001, care_team: { care_team_doctor: team } });

/**
 * The changes are merged at the top level only, so a changed person or doctor replaces the whole
 * object. Passing undefined as the team keeps the default one, and requests come last so that they
 * win over the standard answers.
 */
const open = (changes: object = {}, team = [row(DOCTOR, 1)], requests: object = {}) =>
  openScreen(
    TelemedicineDetailScreen,
    {
      getAppointmentDetail: async () => envelope({ ...online, ...changes }),
      getCarePlanDetail: async () => planWith(team),
      getPatientVisits: async () => envelope({ id: 77, status: 1 }),
      getRoomCode,
      ...requests,
    },
    { id: 6001 },
  );

const button = (name: string) => screen.queryByRole('button', { name });

beforeEach(async () => {
  await changeLanguage('en');
  store.dispatch(setAuthStack({ doctorID: DOCTOR } as never));
  jest.mocked(videoAccess.request).mockResolvedValue({ camera: 'granted', microphone: 'granted' });
  // The patient's code comes first, so code that simply took the first entry would fail below.
  getRoomCode.mockResolvedValue({
    status: 200,
    data: {
      data: [
        { role: 'patient', code: 'pat' },
        { role: 'doctor', code: 'doc' },
      ],
    },
  });
});

it('shows by itself that a colleague has moved the appointment', async () => {
  jest.useFakeTimers();
  // Answers with the old time until it is told otherwise, so the first load and the refresh can
  // differ.
  const getAppointmentDetail = jest.fn(async () => envelope(online));
  await open({}, [], { getAppointmentDetail });
  expect(screen.getByText('09:00 - 05/03/2030')).toBeOnTheScreen();
  const moved = { ...online, start_time: '2030-03-05 10:30:00' };
  getAppointmentDetail.mockResolvedValue(envelope(moved));
  // Nobody touches the screen here. The clock alone brings the refresh, and act lets its answer be
  // drawn before the next check.
  await act(() => jest.advanceTimersByTimeAsync(REFRESH));
  expect(screen.getByText('10:30 - 05/03/2030')).toBeOnTheScreen();
  jest.useRealTimers();
});

it('names the colleague whose visit it is, such as one who has taken it over', async () => {
  await open();
  // Minh Anh is the signed-in doctor, and his own name isn't worth a line.
  expect(screen.queryByText('Minh Anh')).toBeNull();
  screen.unmount();
  await open({ doctor_id: 7, doctor: { id: 7, name: 'Ngọc Lan' } });
  expect(screen.getByText('Ngọc Lan')).toBeOnTheScreen();
  expect(button('Join Call')).toBeNull();
});

it('leads to the invoice and, by the place in the care team, to the plan', async () => {
  await open();
  expect(screen.getByText('150.000VND')).toBeOnTheScreen();
  await press('button', 'Invoice');
  expect(navigate).toHaveBeenLastCalledWith('InvoiceScreen', { id: 6501, token: 'secret' });
  await press('button', 'Care-plan');
  expect(navigate).toHaveBeenLastCalledWith('CareplanParticipatingDetail', {
    person_diseases_id: 7001,
  });

  screen.unmount();
  // The same doctor with is_accepted 0 is only invited, so the button leads to the other plan
  // screen.
  await open({}, [row(DOCTOR, 0)]);
  await press('button', 'Care-plan');
  expect(navigate).toHaveBeenLastCalledWith('CareplanNewDetail', { person_diseases_id: 7001 });

  screen.unmount();
  // Only doctor 7 is in the team, so there is no plan that this doctor could open.
  await open({}, [row(7, 1)]);
  expect(button('Care-plan')).toBeNull();

  // Booked from her brother's plan
  screen.unmount();
  // The team would let him in, but the plan's person is 20001 and the appointment's is 20002.
  await open({ person_id: 20002, person: { id: 20002, name: 'Hân' } });
  expect(button('Care-plan')).toBeNull();
});

it('says that a visit is over, also before its hour', async () => {
  await open();
  // The start lies in 2030, so the time left is shown as long as the visit isn't over.
  expect(screen.getByText(/^in /)).toBeOnTheScreen();
  screen.unmount();
  // Only id 77, from appt_patient_visit, gets status 5. Asking with the appointment's own id 6001
  // would give status 1 and no "Finished".
  const getPatientVisits = async (id: number) => envelope({ id, status: id === 77 ? 5 : 1 });
  await open({}, undefined, { getPatientVisits });
  expect(screen.getByText('Finished')).toBeOnTheScreen();
  expect(screen.queryByText(/^in /)).toBeNull();
});

it('opens the plan as soon as it can, if the doctor taps before it is known', async () => {
  // Keeps the resolve function, so the plan arrives exactly when the case calls answer.
  let answer = (_: object) => {};
  const getCarePlanDetail = () => new Promise<object>((resolve) => (answer = resolve));
  await open({}, undefined, { getCarePlanDetail });
  await press('button', 'Care-plan');
  expect(navigate).not.toHaveBeenCalled();
  // The early tap is remembered: no second press follows, yet the plan opens once the answer is
  // there.
  await act(async () => answer(planWith([row(DOCTOR, 1)])));
  expect(navigate).toHaveBeenCalledWith('CareplanParticipatingDetail', {
    person_diseases_id: 7001,
  });
});

// The last column tells whether the invoice button is left. Another doctor or a lacking room
// blocks only the call, while method 1 hides the invoice too, although the record still has one.
it.each([
  ['another doctor’s', { doctor_id: 502 }, 'Invoice'],
  ['without a room', { room_call: null }, 'Invoice'],
  ['without an invoice', { invoice: null }, undefined],
  ['at the clinic', { method: 1 }, undefined],
])('an appointment %s can’t be joined', async (_, changes, other) => {
  await open(changes);
  expect(screen.getByText('Hoa')).toBeOnTheScreen();
  expect(button('Join Call')).toBeNull();
  expect(button('Invoice') !== null).toBe(other === 'Invoice');
});

it('joins with the doctor’s code, once however often he taps', async () => {
  await open();
  const join = screen.getByRole('button', { name: 'Join Call' });
  // Both presses share one act, so the second comes before the screen is drawn anew. A button that
  // is merely disabled by the next render wouldn't stop it.
  await act(async () => {
    fireEvent.press(join);
    fireEvent.press(join);
  });
  expect(navigate).toHaveBeenCalledTimes(1);
  // The call gets the visit's id 77, not the appointment's 6001.
  expect(navigate).toHaveBeenCalledWith('MeetingCall', {
    room_code: 'doc',
    username: 'Minh Anh',
    id: 77,
  });
});

it('says so when the room has no place for the doctor', async () => {
  getRoomCode.mockResolvedValue({
    status: 200,
    data: { data: [{ role: 'patient', code: 'pat' }] },
  });
  await open();
  await press('button', 'Join Call');
  expect(tell).toHaveBeenCalledTimes(1);
  expect(navigate).not.toHaveBeenCalled();
});

describe('an appointment that the patient has changed meanwhile', () => {
  const getAppointmentDetail = jest.fn();
  // Loads the visit as it was, swaps the answer, lets ten seconds go by and only then taps. The
  // first load must be over before the swap, or the screen would start with the news.
  const joinAfter = async (news: () => unknown) => {
    jest.useFakeTimers();
    getAppointmentDetail.mockResolvedValue(envelope(online));
    await open({}, undefined, { getAppointmentDetail });
    getAppointmentDetail.mockImplementation(news);
    await act(() => jest.advanceTimersByTimeAsync(10_000));
    await press('button', 'Join Call');
  };
  // Runs after a failed case too, so fake timers can't leak into the next one.
  afterEach(() => jest.useRealTimers());

  it('isn’t waited for once it is cancelled', async () => {
    // The 404 ends the attempt before a room code is asked for.
    await joinAfter(async () => Promise.reject(refusal(404)));
    expect(alerts()).toEqual(['This appointment no longer exists.']);
    expect(getRoomCode).not.toHaveBeenCalled();
  });

  it('opens, and its new time is told', async () => {
    await joinAfter(async () => envelope({ ...online, start_time: '2030-03-06 10:30:00' }));
    expect(tell).toHaveBeenCalledWith(expect.stringMatching(/moved to 10:30 - 06\/03\/2030/));
    expect(navigate).toHaveBeenCalledWith('MeetingCall', expect.anything());
  });

  it('opens after a second if the server doesn’t say so', async () => {
    // This answer never comes. The check before joining is bounded, so the call opens with what is
    // known after 1000 ms.
    await joinAfter(() => new Promise(() => {}));
    expect(navigate).not.toHaveBeenCalled();
    await act(() => jest.advanceTimersByTimeAsync(1000));
    expect(navigate).toHaveBeenCalledWith('MeetingCall', expect.anything());
  });
});

it('says what the phone lacks or forbids', async () => {
  // Two different troubles at once: the unavailable microphone gives an alert, the blocked camera
  // opens the box that leads to the settings.
  jest
    .mocked(videoAccess.request)
    .mockResolvedValue({ camera: 'blocked', microphone: 'unavailable' });
  await open();
  await press('button', 'Join Call');
  expect(alerts()).toEqual(['Micro not available']);
  // The box keeps its Vietnamese labels although the language is English. It also stays open after
  // the settings were opened, until it is closed.
  await press('button', 'Mở cài đặt');
  expect(videoAccess.openSettings).toHaveBeenCalled();
  await press('button', 'Đóng');
  expect(button('Mở cài đặt')).toBeNull();
  expect(getRoomCode).not.toHaveBeenCalled();
});

it('can’t meet a patient who has no account, and says so before it asks for the camera', async () => {
  // The spread keeps name and phone, so only the account is lacking.
  await open({ person: { ...online.person, user: null } });
  await press('button', 'Join Call');
  expect(alerts()).toEqual(["Can't find the patient. Please try again later."]);
  expect(videoAccess.request).not.toHaveBeenCalled();
});

it('says nothing of a visit that the doctor has left meanwhile', async () => {
  let fail = (_: object) => {};
  // The room code is still pending when the doctor leaves, and fails only afterwards.
  getRoomCode.mockReturnValue(new Promise((_, reject) => (fail = reject)));
  const { goBack } = await open();
  await press('button', 'Join Call');
  await goBack();
  await act(async () => fail(refusal(500)));
  expect(tell).not.toHaveBeenCalled();
});

it('offers another try when the appointment doesn’t load', async () => {
  // Fails once. The answer set on the next line serves the reload and whatever follows.
  const getAppointmentDetail = jest.fn().mockRejectedValueOnce(refusal(500));
  getAppointmentDetail.mockResolvedValue(envelope({ ...online, person_diseases_id: null }));
  await openScreen(TelemedicineDetailScreen, { getAppointmentDetail }, { id: 6001 });
  await press('button', 'Reload');
  expect(screen.getByText('09:00 - 05/03/2030')).toBeOnTheScreen();
});

it.each([
  ['empty', async () => envelope(null)],
  ['404', async () => Promise.reject(refusal(404))],
])('says so when the appointment was deleted meanwhile (%s)', async (_, getAppointmentDetail) => {
  await openScreen(TelemedicineDetailScreen, { getAppointmentDetail }, { id: 6001 });
  // getByText throws if the text isn't there, so the line is a check by itself.
  screen.getByText('This appointment no longer exists.');
});
