/*
 * Drives the screen that gives a patient a bed, for a new stay and for a move, against faked
 * requests and a fixed clock. A typical test opens the screen with a list of free beds, picks one
 * by its radio button, presses Select and compares the request sent with what the doctor was told.
 * Several tests change the answers halfway, between opening and pressing, to play a colleague who
 * was faster, an answer that got lost or a doctor who has left.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { SetWorkspaceAction, setAuthStack } from '../../../store/actions';
import { store } from '../../../store/store';
import { openScreen, refusal } from '../../../testing/openScreen';
import { press } from '../../../testing/press';
import { tell } from '../../../utils/tell';
import AssignBed from './AssignBed';

const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
jest.mock('../../../utils/tell', () => ({ tell: jest.fn() }));

const patient = {
  id: 7,
  emr_id: 70,
  name: 'Trần Văn Minh',
  medical_record_code: '2614',
  medical_record_name: 'Tăng huyết áp',
};
const bed = { id: 3, name: '305-2', name_room: 'Phòng 305', room_id: 30 };
const answer = (data: unknown) => ({ status: 200, data });
/**
 * The rows as the first and last page, so there is nothing more to load.
 */
const pageOf = (...rows: unknown[]) =>
  answer({ data: rows, page: { page_num: 1, total_page: 1, total: rows.length } });

beforeEach(async () => {
  // Times in the tests follow from 10:07: a new stay starts at the next half hour, 10:30, and ends
  // four hours later, 14:30. `queueMicrotask` stays real, so what is queued with it runs without
  // the clock being moved.
  jest.useFakeTimers({ now: new Date('2026-12-21T10:07:00+07:00'), doNotFake: ['queueMicrotask'] });
  // The organisation that turns up as `workspace_id` in the request for a bed.
  store.dispatch(SetWorkspaceAction(301));
  await changeLanguage('en');
});

it('never says that no bed is free when nobody could tell', async () => {
  const getListRoomBedToCreate = jest.fn().mockRejectedValueOnce(refusal(500));
  await openScreen(AssignBed, { getListRoomBedToCreate }, { patient });
  // A failed request must not look like an empty list; the text may appear after a reload that
  // really brings no rows.
  expect(screen.queryByText('No empty beds found')).toBeNull();
  getListRoomBedToCreate.mockResolvedValue(pageOf());
  await press('button', 'Reload');
  expect(screen.getByText('No empty beds found')).toBeVisible();
});

it('names the patient above the beds, too, where his card has scrolled away', async () => {
  await openScreen(AssignBed, { getListRoomBedToCreate: async () => pageOf(bed) }, { patient });
  // Once on his card and once above the beds.
  expect(screen.getAllByText(patient.name)).toHaveLength(2);
});

it('keeps the times of who came second, takes the bed away and tells him', async () => {
  const getListRoomBedToCreate = jest.fn().mockResolvedValueOnce(pageOf(bed));
  const createReservation = jest.fn().mockRejectedValueOnce(refusal(400));
  await openScreen(AssignBed, { getListRoomBedToCreate, createReservation }, { patient });
  // The first list has been used up by now. This one answers the reload after the refusal, with
  // bed 3 gone and bed 4 in its place.
  getListRoomBedToCreate.mockResolvedValue(pageOf({ ...bed, id: 4, name: '305-3' }));
  await press('radio', /305-2/);
  await press('button', 'Select');
  expect(alert.mock.calls.map(([title]) => title)).toEqual(['Bed not available!']);
  expect(createReservation).toHaveBeenCalledWith({
    workspace_id: 301,
    room_id: 30,
    bed_id: 3,
    patient_id: 7,
    emr_id: 70,
    status: 2,
    date_in: '2026-12-21 10:30',
    date_out: '2026-12-21 14:30',
  });
  // The times outlast the refusal, but the choice doesn't: without a chosen bed there is no Select
  // button.
  expect(screen.getByRole('button', { name: 'Select time in: 10:30' })).toBeVisible();
  expect(screen.queryByRole('button', { name: 'Select' })).toBeNull();

  // This refusal comes with status 200 and names the bed that the patient already holds, which the
  // alert then quotes.
  const held = { bed: { name: '201-1' }, room: { name: 'Phòng 201' } };
  createReservation.mockResolvedValueOnce(answer({ err: { Reservation: held } }));
  await press('radio', /305-3/);
  await press('button', 'Select');
  expect(alert.mock.lastCall?.[0]).toBe('Bệnh nhân đã đăng ký lịch giường 201-1 - Phòng 201');
  expect(createReservation).toHaveBeenCalledTimes(2);
});

it('gives no bed for hours that have passed while the screen was left open', async () => {
  const createReservation = jest.fn().mockResolvedValue(answer({ data: { ID: 9 } }));
  const requests = { getListRoomBedToCreate: async () => pageOf(bed), createReservation };
  await openScreen(AssignBed, requests, { patient });
  await press('radio', /305-2/);
  // Five hours pass at once, but setting the clock fires no timers; the ten seconds after it let
  // them run.
  jest.setSystemTime(new Date('2026-12-21T15:07:00+07:00'));
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  await press('button', 'Select');
  // The bed was picked at 10:07, yet the times follow the clock to the next half hour after 15:07
  // and keep their four hours.
  const times = { date_in: '2026-12-21 15:30', date_out: '2026-12-21 19:30' };
  expect(createReservation).toHaveBeenCalledWith(expect.objectContaining(times));
});

it('asks whether a day is meant that lies a year ahead by a slip on the wheel', async () => {
  await openScreen(AssignBed, { getListRoomBedToCreate: async () => pageOf(bed) }, { patient });
  await press('button', 'Select date out: Monday, 21/12/2026');
  const later = { nativeEvent: { actionName: 'increment' } };
  // One step on the year wheel leads from 21/12/2026 to 21/12/2027, which is the 365 days of the
  // question.
  fireEvent(screen.getByRole('slider', { name: /Year$/ }), 'accessibilityAction', later);
  await press('button', 'Confirm');
  const [title, question, answers] = alert.mock.lastCall ?? [];
  expect([title, question]).toEqual(['Tuesday, 21/12/2027', expect.stringMatching(/365 days/)]);
  // The first answer leads back to the wheels, which are still open and are turned back by a year
  // on the next line.
  await act(async () => answers?.[0]?.onPress?.());
  fireEvent(screen.getByRole('slider', { name: /Year$/ }), 'accessibilityAction', {
    nativeEvent: { actionName: 'decrement' },
  });
  fireEvent(screen.getByRole('slider', { name: /Day$/ }), 'accessibilityAction', later);
  await press('button', 'Confirm');
  // One day ahead is accepted without a question, so the count stays at the one from before.
  expect(alert).toHaveBeenCalledTimes(1);
  expect(screen.getByRole('button', { name: /: Tuesday, 22\/12\/2026$/ })).toBeVisible();
});

it.each(['the doctor who has left', 'another one who has signed in'])(
  'tells %s only what is meant for him: why the patient got no bed',
  async (listener) => {
    // Takes the reject function of the open request, so that the refusal can come after the doctor
    // has left the screen.
    let refuse = (_: unknown) => {};
    const requests = {
      getListRoomBedToCreate: async () => pageOf(bed),
      createReservation: () => new Promise((_, reject) => (refuse = reject)),
    };
    const { openAnew } = await openScreen(AssignBed, requests, { patient });
    await press('radio', /305-2/);
    await press('button', 'Select');
    await openAnew();
    // What was said before he left doesn't count; the comparison below covers late news alone.
    alert.mockClear();
    const isAnother = listener.startsWith('another');
    // Another user signs in before the answer comes. The patient's name must not reach him, so no
    // alert is expected at all.
    if (isAnother) store.dispatch(setAuthStack({ jwtToken: 'another', userID: 2 } as never));
    await act(async () => refuse(refusal(400)));
    const told = ['Bed registration: Trần Văn Minh', 'Bed not available!'];
    expect(alert.mock.calls.map((call) => call.slice(0, 2))).toEqual(isAnother ? [] : [told]);
    // The store is shared by the tests, so the account is taken out again.
    store.dispatch(setAuthStack(null));
  },
);

it('finds the stay whose answer got lost, though its bed is offered no more', async () => {
  const createReservation = jest.fn().mockRejectedValueOnce({ message: 'timeout' });
  // The same patient, record code and hours as in the lost request; this is what the search by bed
  // finds later.
  const stay = {
    ID: 18,
    name: patient.name,
    ref_id: '2614',
    status: 2,
    date_in: '2026-12-21T10:30:00',
    date_out: '2026-12-21T14:30:00',
  };
  const getListRoomBedToCreate = jest.fn().mockResolvedValueOnce(pageOf(bed));
  // The search for the lost stay fails once too, so after the first Select nobody can say whether
  // the bed was taken.
  const getReservationInBed = jest.fn().mockRejectedValueOnce({ message: 'timeout' });
  const requests = { getListRoomBedToCreate, createReservation, getReservationInBed };
  await openScreen(AssignBed, requests, { patient });
  getListRoomBedToCreate.mockResolvedValue(pageOf({ ...bed, id: 4, name: '305-3' }));
  getReservationInBed.mockResolvedValue(answer({ data: [stay] }));
  await press('radio', /305-2/);
  await press('button', 'Select');
  // Success must not be announced while the outcome is unknown.
  expect(tell).not.toHaveBeenCalled();
  // The navigator of this test knows no screen of a stay.
  jest.spyOn(console, 'error').mockImplementationOnce(() => {});
  await press('radio', /305-3/);
  await press('button', 'Select');
  // The search is for bed 3 of the first attempt, although bed 4 has been chosen now.
  expect(getReservationInBed).toHaveBeenLastCalledWith(expect.objectContaining({ bed_ids: 3 }));
  // He chose another bed this time: success would be told of the wrong one.
  expect(tell).not.toHaveBeenCalled();
  expect(alert.mock.lastCall?.[0]).toBe('Bệnh nhân đã đăng ký lịch giường 305-2 - Phòng 305');
  // The stay was found, so no second one is made for the same patient.
  expect(createReservation).toHaveBeenCalledTimes(1);
});

it('moves a patient for as long as a colleague has said meanwhile, unless he was discharged', async () => {
  const stay = {
    ID: 18,
    status: 2,
    date_in: '2026-12-20T10:00:00',
    date_out: '2026-12-24T10:00:00',
    bed: { ID: 9, name: '201-2' },
    room: { ID: 20, name: 'Phòng 201' },
  };
  // A colleague has moved the end from the 24th to the 29th since the stay in the route's
  // parameters was loaded; the screen has to show the later day.
  const getReservationDetail = jest
    .fn()
    .mockResolvedValue(answer({ data: { ...stay, date_out: '2026-12-29T10:00:00' } }));
  const requests = {
    getListRoomBedToCreate: async () => pageOf(bed),
    switchBed: jest.fn().mockRejectedValue(refusal(400)),
    getReservationDetail,
  };
  const params = { patient, reservation: stay, isSwitchBedAction: true };
  await openScreen(AssignBed, requests, params);
  expect(screen.getByRole('button', { name: /: Tuesday, 29\/12\/2026$/ })).toBeVisible();

  // No bed would help him.
  getReservationDetail.mockResolvedValue(answer({ data: { ...stay, status: 4 } }));
  await press('radio', /305-2/);
  await press('button', 'Select');
  // The second argument is the text: it gives the discharge as the reason instead of blaming the
  // bed for the refused move.
  expect(alert.mock.lastCall?.[1]).toMatch(/changed this stay \(state: Discharge\)/);
});

it('keeps the bed of a patient who is still to come free for others when he gets another one', async () => {
  // The stay begins three days after the fixed clock, so the patient isn't in his bed yet.
  const stay = {
    ID: 18,
    status: 2,
    date_in: '2026-12-24T09:00:00',
    date_out: '2026-12-26T10:00:00',
    bed: { ID: 9, name: '201-2' },
    room: { ID: 20, name: 'Phòng 201' },
  };
  const getListRoomBedToCreate = jest.fn().mockResolvedValue(pageOf(bed));
  const switchBed = jest.fn().mockResolvedValue(answer({ data: { ID: 19 } }));
  const getReservationDetail = async () => answer({ data: stay });
  const requests = { getListRoomBedToCreate, switchBed, getReservationDetail };
  const params = { patient, reservation: stay, isSwitchBedAction: true };
  await openScreen(AssignBed, requests, params);
  const span = { from: '2026-12-24 09:00', to: '2026-12-26 10:00' };
  // Free beds are sought for the hours of the stay itself, 24th 09:00 to 26th 10:00, not from the
  // present half hour. The last call is compared, as the list may have been asked for earlier with
  // other hours.
  expect(getListRoomBedToCreate).toHaveBeenLastCalledWith(expect.objectContaining(span));
  await press('radio', /305-2/);
  await press('button', 'Select');
  const times = { date_in: '2026-12-24 09:00', date_out: '2026-12-26 10:00' };
  // The move starts with the stay as well; starting it now would block the new bed for three days
  // in which nobody lies there.
  expect(switchBed).toHaveBeenCalledWith(expect.objectContaining(times));
});
