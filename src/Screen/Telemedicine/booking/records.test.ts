/*
 * Checks the pure helpers that turn a chosen slot into booking and rescheduling bodies, the
 * comparison of slots, and the hook that remembers the picked day. The helper tests vary the
 * shared `slot`, which lasts from 09:30 to 10:00, one field at a time. The hook test runs on a
 * fake clock, since its result depends on midnight passing.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { Appointment, AppointmentTimeSlot } from '../../../api/records/appointments';
import { bookingBodyOf, isSameSlot, methods, rescheduleBodyOf } from './records';
import { usePickedDay } from './useFreeSlots';

const slot: AppointmentTimeSlot = {
  id: 1,
  start_time: '2024-03-05 09:30:00',
  end_time: '2024-03-05 10:00:00',
  price: 150_000,
  start_hour_full: '09',
  start_minute: '30',
  end_hour_full: '10',
  end_minute: '00',
  end_hour: 10,
};
const person = { id: 20001, user_id: 3001, name: 'Hoa' };
const place = { doctorId: 501, workspaceId: 301 };

// The duration is the difference in milliseconds divided by 60,000 and rounded: an end at 09:59:30
// gives 1,770,000 / 60,000 = 29.5, which becomes 30, while 09:59:29 falls just below and becomes
// 29. A price of null is booked as 0, but stays null in `slot_price`, so that it can still be told
// from a price of 0.
test.each([
  ['half an hour', {}, { slot_duration: 30, price: 150_000, slot_price: 150_000 }],
  ['a second more than 29½', { end_time: '2024-03-05 09:59:30' }, { slot_duration: 30 }],
  ['a second less', { end_time: '2024-03-05 09:59:29' }, { slot_duration: 29 }],
  ['a free one', { price: 0 }, { price: 0, slot_price: 0 }],
  ['one without a price', { price: null }, { price: 0, slot_price: null }],
])('%s is booked as it is', (_, change, expected) => {
  const room = { id: 901, name: 'A' };
  const booking = { person, room, method: methods[0], note: '' };
  const body = bookingBodyOf({ ...booking, slot: { ...slot, ...change } }, 4, place);
  expect(body).toMatchObject({ start_time: slot.start_time, ...expected });
});

test.each(['', 'Bring the results'])(
  'an appointment moves within its clinic, with the note %j',
  (note) => {
    // Clinic 302 differs from workspace 301 in `place`, which shows that the clinic is read from
    // the appointment.
    const appointment = { method: 2, person, clinic_id: 302, note: 'Fasting' } as Appointment;
    expect(rescheduleBodyOf(appointment, slot, note, 501)).toMatchObject({
      appt_time: '09:30 05/03/2024',
      appt_time_end: '10:00 05/03/2024',
      clinic_id: 302,
      note,
    });
  },
);

test('a slot is known again in a list loaded anew, whatever its id', () => {
  expect(isSameSlot({ ...slot, id: 2 }, slot)).toBe(true);
  expect(isSameSlot({ ...slot, end_minute: '15' }, slot)).toBe(false);
  expect(isSameSlot(slot, null)).toBe(false);
});

test.each([
  ['goes on to the new day', null, undefined],
  ['stays where a time is chosen', slot, 5],
])('a picker left open overnight %s', (_, chosen, day) => {
  // One minute before midnight, so that the two minutes below end on 6 March.
  jest.useFakeTimers({ now: new Date(2024, 2, 5, 23, 59) });
  const { result } = renderHook(() => usePickedDay(chosen));
  act(() => result.current[1](new Date(2024, 2, 5)));
  expect(result.current[0]?.getDate()).toBe(5);
  // Advancing the timers moves the fake clock as well, and `act` lets the hook render again with
  // the new day.
  act(() => jest.advanceTimersByTime(120_000));
  expect(result.current[0]?.getDate()).toBe(day);
  jest.useRealTimers();
});
