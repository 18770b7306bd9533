/*
 * Fills in and sends the booking form against a made-up server and checks what is sent, what is
 * asked or told, and which screen is open afterwards. Alerts are answered from a queue that a case
 * fills beforehand, and the route "Before" lies under the form, so its return means that the form
 * has closed. Much of it is about bookings that go wrong: a time taken meanwhile, a lost answer, a
 * video room that fails, a draft left behind. The list of upcoming visits is shared, changeable
 * state, since the form looks there for a booking whose answer was lost.
 */
import { type NavigationProp, StackActions, useNavigation } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import type { AppointmentTimeSlot } from '../../../api/records/appointments';
import { changeLanguage } from '../../../i18n/i18n';
import { drafts } from '../../../session/drafts';
import { SetWorkspaceAction, setAuthStack } from '../../../store/actions';
import { store } from '../../../store/store';
import { envelope, openScreen, refusal } from '../../../testing/openScreen';
import { pass } from '../../../testing/pass';
import { press } from '../../../testing/press';
import { localTime } from '../../../utils/dates';
import { tell } from '../../../utils/tell';
import AppointmentCreate from './AppointmentCreate';

jest.mock('../../../utils/tell', () => ({ tell: jest.fn() }));

/** The doctor's answers to the questions to come, by the button's label. */
const answers: string[] = [];
/**
 * An alert with buttons takes the next answer from the queue and presses the button of that label.
 * With an empty queue nothing is pressed, as if the question were left open. An alert without
 * buttons uses up no answer.
 */
const alert = jest.spyOn(Alert, 'alert').mockImplementation((_title, _text, buttons) => {
  const answer = buttons && answers.shift();
  buttons?.find(({ text }) => text === answer)?.onPress?.();
});
const alerts = () => alert.mock.calls.map(([, text]) => text);
const toasts = () => jest.mocked(tell).mock.calls.map(([text]) => text);

/**
 * Half an hour on 5 March 2030, whatever day is asked for: '09' gives id 9 and 09:00 to 09:30. A
 * price of null means that none is set, which is not the same as 0.
 */
const slot = (hour: string, price: number | null): AppointmentTimeSlot => ({
  id: Number(hour),
  start_time: `2030-03-05 ${hour}:00:00`,
  end_time: `2030-03-05 ${hour}:30:00`,
  price,
  start_hour_full: hour,
  start_minute: '00',
  end_hour_full: hour,
  end_minute: '30',
  end_hour: Number(hour),
});
const rooms = [
  { id: 901, name: 'Day room' },
  { id: 902, name: 'Evening room' },
];
const person = { id: 20001, user_id: 3001, name: 'Hoa', phone: '0901234567' };

/**
 * Room 901 has one time with a price and one without, room 902 a single one at 18:00, so the times
 * on the screen tell which room was asked for.
 */
const getTimeslots = jest.fn(async (room: number) =>
  envelope(room === 901 ? [slot('09', 150_000), slot('10', null)] : [slot('18', 0)]),
);
const createAppoinment = jest.fn();
const createRoomCall = jest.fn();
const updateAppoinment = jest.fn();
const deleteAppoinment = jest.fn(async () => envelope(null));
/** The server's list */
let upcoming: object[] = [];

/**
 * Set at each render of the form, so that a case can push, pop and go back as the app around it
 * would.
 */
let navigation: NavigationProp<Record<string, undefined>>;

const Screen = () => {
  navigation = useNavigation();
  return <AppointmentCreate />;
};

/**
 * The default patient has an account and can be seen online. Answers are spread last and replace
 * the standard ones.
 */
const open = (params: object = { person_diseases_id: 4, person }, answers: object = {}) =>
  openScreen(
    Screen,
    {
      getConsultingRoom: async () => envelope({ data: rooms }),
      getTimeslots,
      getUserPerson: async () => envelope({ data: [person] }),
      createAppoinment,
      createRoomCall,
      updateAppoinment,
      deleteAppoinment,
      // Reads the variable at each request, so a list assigned after opening is found by the next
      // one.
      getWorkspaceAppointmentIncomming: async () => envelope(upcoming),
      getAppointmentDetail: async () => envelope({ id: 6100, method: 1, clinic_id: 301, person }),
      ...answers,
    },
    params,
  );

const note = () => screen.getByLabelText('Note');
const schedule = () => press('button', 'Schedule');
const chooseOnline = async () => {
  await press('button', /^Select service type/);
  await press('radio', 'Online');
};

// Drafts outlive the screen, so one left by an earlier case would fill in the next form. mockReset
// also drops one-time answers that were queued but not used.
beforeEach(async () => {
  answers.length = 0;
  drafts.forget();
  createAppoinment.mockReset().mockResolvedValue(envelope({ id: 6100 }));
  createRoomCall.mockReset().mockResolvedValue(envelope({ id: 1 }));
  updateAppoinment.mockReset().mockResolvedValue(envelope({ id: 6100 }));
  upcoming = [];
  store.dispatch(SetWorkspaceAction(301));
  await changeLanguage('en');
});

it('says in which house the room is if his other workspace has one of that name', async () => {
  const atClinic = { id: 905, name: 'Day room', address: '58 Võ Văn Tần' };
  // The rooms offered by the form have no address; it comes from this second list. "Day room"
  // occurs there twice, as 901 and 905, so the name alone wouldn't tell them apart.
  const atHospital = rooms.map((room) => ({ ...room, address: '201 Nguyễn Chí Thanh' }));
  const getListCRRooms = async () => envelope([...atHospital, atClinic]);
  await open(undefined, { getListCRRooms });
  expect(screen.getByText('Day room, 201 Nguyễn Chí Thanh')).toBeOnTheScreen();
});

it('books a visit once, however often the button is pressed', async () => {
  const { openRoute } = await open();
  // Above the button, the field with his name has scrolled away.
  screen.getByText('Hoa');
  fireEvent.changeText(note(), 'Fasting');
  // The first press, without a time, only brings the alert. The note typed before it must still be
  // sent by the later one.
  await schedule();
  expect(alerts()).toEqual(['Please select time.']);

  await press('radio', '09:00 - 09:30');
  const button = screen.getByRole('button', { name: 'Schedule' });
  // Both presses fall into one act, so no render can disable the button between them.
  await act(async () => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  expect(createAppoinment).toHaveBeenCalledTimes(1);
  expect(createAppoinment).toHaveBeenCalledWith(
    expect.objectContaining({ cr_id: 901, method: 1, note: 'Fasting', person_id: 20001 }),
  );
  // A visit at the clinic, method 1, needs no video room.
  expect(createRoomCall).not.toHaveBeenCalled();
  expect(toasts()).toEqual(['Create appointment successful']);
  expect(openRoute()).toBe('Before');
});

it('says of which day the times are, and keeps the chosen one, while another month is looked at', async () => {
  await open();
  await press('radio', '09:00 - 09:30');
  await press('button', 'Next month');
  // Turning the page of the calendar doesn't choose a day: today is still the one whose times are
  // listed.
  expect(screen.getByText(localTime().format('dddd, DD/MM/YYYY'))).toBeVisible();
  expect(screen.getByRole('radio', { name: '09:00 - 09:30' })).toBeChecked();
  await schedule();
  expect(createAppoinment).toHaveBeenCalledWith(
    expect.objectContaining({ start_time: '2030-03-05 09:00:00' }),
  );
});

it('keeps a booking for its workspace when the next session begins in another one', async () => {
  // Ends the session while the form is still open, and only then unmounts it. The draft has to
  // survive that order, and the new workspace must be set before the form opens again.
  const openIn = async (workspace: number) => {
    act(() => void store.dispatch(setAuthStack(null)));
    screen.unmount();
    store.dispatch(SetWorkspaceAction(workspace));
    store.dispatch(setAuthStack({ doctorID: 501, jwtToken: `of ${workspace}` } as never));
    await open();
  };
  await open();
  fireEvent.changeText(note(), 'Fasting');
  await press('radio', '09:00 - 09:30');
  await openIn(302);
  expect(note().props.value).toBe('');
  // Nothing is booked, because the time chosen in workspace 301 isn't taken over into 302.
  await schedule();
  expect(createAppoinment).not.toHaveBeenCalled();

  // Back in the first workspace, room, time and note are there again, and one press books them.
  await openIn(301);
  await schedule();
  expect(createAppoinment).toHaveBeenCalledWith(
    expect.objectContaining({ clinic_id: 301, cr_id: 901, note: 'Fasting' }),
  );
});

it('asks before it books what has no price', async () => {
  await open();
  await press('radio', '10:00 - 10:30');
  // One answer for each of the two presses below: the first is refused, the second goes through.
  answers.push('Cancel', 'Create');
  await schedule();
  expect(createAppoinment).not.toHaveBeenCalled();
  await schedule();
  expect(createAppoinment).toHaveBeenCalledTimes(1);
});

it('says in the form that a patient can’t be seen online yet, and books his visit unasked', async () => {
  await open({ person_diseases_id: 4, person: { ...person, user_id: null } });
  await press('radio', '09:00 - 09:30');
  expect(screen.queryByText(/no account/)).toBeNull();
  // The hint depends on both the missing account and the online type, so it appears only after
  // this choice.
  await chooseOnline();
  screen.getByText(/no account/);
  await schedule();
  // The hint in the form is enough: no question holds the booking up.
  expect(alerts()).toEqual([]);
  expect(createAppoinment).toHaveBeenCalledTimes(1);
});

it('says that a time was taken meanwhile, and keeps everything else', async () => {
  const { openRoute } = await open();
  await chooseOnline();
  fireEvent.changeText(note(), 'Fasting');
  await press('radio', '09:00 - 09:30');
  // Both one-time answers are queued after the form has loaded. The booking meets the 409, and the
  // times fetched after it hold only 11:00.
  createAppoinment.mockRejectedValueOnce(refusal(409));
  getTimeslots.mockResolvedValueOnce(envelope([slot('11', 150_000)]));
  await schedule();

  expect(alerts()).toEqual(['This time is no longer free. Please choose another one.']);
  expect(screen.queryByRole('radio', { name: '09:00 - 09:30' })).toBeNull();
  expect(note().props.value).toBe('Fasting');
  await press('radio', '11:00 - 11:30');
  await schedule();
  // Only the time differs from the first attempt; the online type and the note were not entered
  // again.
  expect(createAppoinment).toHaveBeenLastCalledWith(
    expect.objectContaining({ start_time: '2030-03-05 11:00:00', method: 2, note: 'Fasting' }),
  );
  expect(openRoute()).toBe('Before');
});

it('keeps a half-filled form while another screen covers it, and asks before it is left', async () => {
  const { openRoute } = await open();
  await chooseOnline();
  fireEvent.changeText(note(), 'Fasting');
  await press('radio', '09:00 - 09:30');
  // Covering the form with another screen is not leaving it, so no question comes and nothing is
  // lost.
  await act(async () => navigation.dispatch(StackActions.push('Before')));
  expect(openRoute()).toBe('Before');
  await act(async () => navigation.dispatch(StackActions.pop()));

  // No answer is queued, so the question stays open and the form remains. The booking below shows
  // that its values do too.
  await act(async () => navigation.goBack());
  expect(alerts()).toEqual([expect.stringContaining('discard them')]);
  await schedule();
  expect(createAppoinment).toHaveBeenCalledWith(
    expect.objectContaining({ start_time: '2030-03-05 09:00:00', method: 2, note: 'Fasting' }),
  );
});

it('keeps the form when the booking fails', async () => {
  const { openRoute } = await open();
  await press('radio', '09:00 - 09:30');
  // An error without a status: nobody knows whether the server has booked, so the form can only
  // promise not to book twice.
  createAppoinment.mockRejectedValueOnce({ message: 'Network Error' });
  await schedule();
  screen.getByText(/won't be booked twice/);
  expect(openRoute()).toBe('Screen');
  expect(screen.getByRole('radio', { name: '09:00 - 09:30' })).toBeChecked();
});

describe('when the answer to a booking was lost', () => {
  // Acts out a booking that arrived although its answer didn't: the visit enters the server's
  // list, then the request throws. Both times are offered by a one-time answer, so 11:00 is there
  // to move to.
  const bookUnanswered = async () => {
    getTimeslots.mockResolvedValueOnce(envelope([slot('09', 150_000), slot('11', 150_000)]));
    const opened = await open();
    await press('radio', '09:00 - 09:30');
    createAppoinment.mockImplementationOnce(async () => {
      upcoming = [
        { id: 6100, method: 1, patient_name: 'Hoa', start_time: slot('09', null).start_time },
      ];
      throw { message: 'Network Error' };
    });
    await schedule();
    return opened;
  };

  it('moves the appointment to the time and the note that the doctor wants by now', async () => {
    const { openRoute } = await bookUnanswered();
    fireEvent.changeText(note(), 'Fasting');
    await press('radio', '11:00 - 11:30');
    await schedule();
    // The count stays at one, since the second press finds visit 6100 in the list and changes it.
    expect(createAppoinment).toHaveBeenCalledTimes(1);
    expect(updateAppoinment).toHaveBeenCalledWith(
      6100,
      expect.objectContaining({ appt_time: '11:00 05/03/2030', note: 'Fasting' }),
    );
    expect(openRoute()).toBe('Before');
  });

  // The number serves as a count. With 0 the first visit stays and nothing more is sent; with 1 it
  // is deleted, a second booking is made (1 + 1 = 2) and one video room is asked for.
  it.each([
    ['Keep the first', 0],
    ['Replace the first', 1],
  ])('says which visit stands where it is to be online now: %s', async (answer, replaced) => {
    await bookUnanswered();
    await chooseOnline();
    answers.push(answer);
    await schedule();
    // Takes the last alert, the one that names the visit already booked by patient and time.
    expect(alerts().at(-1)).toMatch(/arrived.*\n“Hoa, 09:00 - 05\/03\/2030, .*”/);
    expect(deleteAppoinment.mock.calls).toEqual(replaced ? [[6100]] : []);
    expect(createAppoinment).toHaveBeenCalledTimes(1 + replaced);
    expect(createRoomCall).toHaveBeenCalledTimes(replaced);
  });
});

it('asks for a missing video room again without booking again', async () => {
  const { openRoute } = await open();
  await chooseOnline();
  await press('radio', '09:00 - 09:30');
  // The room fails twice and then works. With one alert and one "Reload" for three calls, one of
  // the failures is retried without a question.
  createRoomCall
    .mockReset()
    .mockRejectedValueOnce(refusal(500))
    .mockRejectedValueOnce(refusal(500));
  createRoomCall.mockResolvedValueOnce(envelope({ id: 1 }));
  answers.push('Reload');
  await schedule();
  await act(() => pass());

  expect(alerts()).toEqual([expect.stringContaining('The appointment is booked')]);
  // The appointment itself is sent once; only the request for its room is repeated, with the id
  // 6100 from the first answer.
  expect(createAppoinment).toHaveBeenCalledTimes(1);
  expect(createRoomCall).toHaveBeenCalledTimes(3);
  expect(createRoomCall).toHaveBeenLastCalledWith(
    expect.objectContaining({ appt_id: 6100, status: 1, receiver_phone: '0901234567' }),
  );
  expect(toasts()).toEqual(['Create appointment successful']);
  expect(openRoute()).toBe('Before');
});

it('offers the times of the chosen room only', async () => {
  await open();
  await press('radio', '09:00 - 09:30');
  await press('button', /^Select a consulting room/);
  await press('radio', 'Evening room');
  // The time chosen in the day room is dropped with the room, and no time of the new one is chosen
  // in its place.
  expect(screen.getByRole('radio', { name: '18:00 - 18:30' })).not.toBeChecked();
  await schedule();
  expect(alerts()).toEqual(['Please select time.']);
});

it('says why there are no times in a workspace without consulting rooms', async () => {
  await open(undefined, { getConsultingRoom: async () => envelope({ data: [] }) });
  screen.getByText(/You don't have a Consulting Room yet/);
  // "Not Available" would blame a full day, while the real reason is that there is no room.
  expect(screen.queryByText('Not Available')).toBeNull();
});

it('offers and books every time of the reply, also one that has begun', async () => {
  // Ten minutes into the time from 09:00 to 09:30. The form leaves it to the server which times
  // can still be booked.
  jest.useFakeTimers({ now: new Date('2030-03-05T09:10:00+07:00') });
  await open();
  await press('radio', '09:00 - 09:30');
  await schedule();
  expect(createAppoinment).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

it('shows the new month and its times when it was left open over the end of the last one', async () => {
  // Ten minutes before the end of February, which has 28 days in 2030.
  jest.useFakeTimers({ now: new Date('2030-02-28T23:50:00+07:00') });
  await open();
  // Choosing today and paging away and back leaves a day and a month set by hand, which must not
  // hold the calendar in February.
  await press('radio', /^Hôm nay/);
  await press('button', 'Next month');
  await press('button', 'Previous month');
  // Moving the clock fires no timer by itself. The ten seconds that follow give the form its
  // chance to notice the new day.
  jest.setSystemTime(new Date('2030-03-01T00:01:00+07:00'));
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(screen.getByRole('radio', { name: 'Hôm nay Thứ 6 1 Tháng 3 2030' })).toBeEnabled();
  expect(screen.getByRole('radio', { name: '09:00 - 09:30' })).toBeVisible();
  jest.useRealTimers();
});

it('has nobody to book for without a patient', async () => {
  await open({ person_diseases_id: 4 });
  await press('radio', '09:00 - 09:30');
  await schedule();
  const text = "Can't find the patient. Please try again later.";
  expect(alerts()).toEqual([text, text]);
  expect(createAppoinment).not.toHaveBeenCalled();
});

it('tells a full day from a room in which the doctor has no hours', async () => {
  const slots = [{ original_range: '08:00-12:00' }];
  // The working hours name only room 901. The times are empty in both rooms, so this list alone
  // makes the difference between a full day and a room without hours.
  const list_week_days = [{ week_day: 1, week_day_status: 1, working_slot: slots }];
  await open(undefined, {
    getTimeslots: async () => envelope([]),
    getListDoctorWorkingTime: async () => envelope([{ consulting_room: rooms[0], list_week_days }]),
  });
  screen.getByText('Not Available');
  await press('button', /Day room/);
  await press('radio', 'Evening room');
  screen.getByText(/^You have no working hours in this room yet/);
});
