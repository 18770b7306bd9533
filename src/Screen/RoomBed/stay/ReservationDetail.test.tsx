/*
 * Exercises the stay screen from the outside: a test hands `openScreen` fake requests, presses
 * buttons by their accessible names, and then looks at the alerts, the requests sent and what is
 * still visible. Much of it concerns a stay that changes between the first reading and the saving,
 * which the tests bring about by altering what `getReservationDetail` answers before the last
 * press. The `alert` spy is shared by the tests, and drafts can outlive a screen, so some tests
 * use stay IDs of their own. The order of the steps therefore matters: replies and changed answers
 * have to be in place before the press that needs them.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { navigate } from '../../../navigation/navigationService';
import { drafts } from '../../../session/drafts';
import { setAuthStack } from '../../../store/actions';
import { store } from '../../../store/store';
import { openScreen, refusal } from '../../../testing/openScreen';
import { pass } from '../../../testing/pass';
import { serverClock } from '../../../utils/serverClock';
import ReservationDetail from './ReservationDetail';

jest.mock('../../../navigation/navigationService', () => ({ navigate: jest.fn() }));
/**
 * Without an implementation of its own the spy swallows an alert, so a question stays unanswered
 * unless `reply` was called beforehand.
 */
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
const stay = {
  ID: 18,
  status: 2,
  date_in: '2026-12-21T10:00:00',
  date_out: '2026-12-21T14:00:00',
  bed: { ID: 3, name: '305-2', type_bed: 'Giường thường' },
  room: { ID: 30, name: 'Phòng 305' },
  persons: { id: 7, name: 'Nguyễn Thị Hoa' },
  emr_data: { id: 70, ref_id: '2614' },
};
/**
 * Two layers of `data`: the outer one is the body of the response, the inner one the record within
 * that body.
 */
const answer = (data: unknown) => ({ status: 200, data: { data } });
const params = { reservationId: 18 };

/**
 * Waits for the button to appear, then presses it inside an async `act`, so that promises which
 * settle at once and the renders they cause are done before the test goes on.
 */
const press = async (name: string | RegExp) => {
  const button = await screen.findByRole('button', { name });
  await act(async () => void fireEvent.press(button));
};

const chooseInMenu = async (name: string) => {
  await press(/^Options/);
  await press(name);
};

/** What the doctor will say to the next question */
const reply = (choice: string) =>
  alert.mockImplementationOnce((_title, _question, buttons) =>
    buttons?.find(({ text }) => text === choice)?.onPress?.(),
  );

beforeEach(() => changeLanguage('en'));

// Raising the hour five times takes the start from 10:00 to 15:00, past the end at 14:00, so the
// form moves the end to 15:30. Neither the colleague's new end nor the server's refusal may
// replace these times in the form.
it('keeps times that are being changed when the stay is read anew', async () => {
  const getReservationDetail = jest.fn().mockResolvedValue(answer(stay));
  const updateReservation = jest.fn().mockRejectedValue(refusal(400));
  const getReservationNotes = async () => answer([]);
  const requests = { getReservationDetail, getReservationNotes, updateReservation };
  await openScreen(ReservationDetail, requests, params);
  await chooseInMenu('Điều chỉnh Thời gian Vào - Ra');
  await press('Giờ vào viện: 10:00');
  const hour = screen.getByRole('slider', { name: /Hour$/ });
  const later = { nativeEvent: { actionName: 'increment' } };
  for (let at = 10; at < 15; at += 1) fireEvent(hour, 'accessibilityAction', later);
  await press('Confirm');
  expect(screen.getByRole('button', { name: 'Giờ ra viện: 15:30' })).toBeVisible();

  // From here on the stay is read with another end than the form began with, which makes saving
  // raise the question that `reply` answers.
  getReservationDetail.mockResolvedValue(answer({ ...stay, date_out: '2026-12-24T10:00:00' }));
  reply('Use mine');
  await press('Save');
  // A plain reason is the first argument of the alert. For an ended stay a title comes before it,
  // which is why other tests look at index 1.
  expect(alert.mock.lastCall?.[0]).toBe('This time is not available!');
  expect(screen.getByRole('button', { name: 'Giờ ra viện: 15:30' })).toBeVisible();
  const times = { date_in: '2026-12-21 15:00', date_out: '2026-12-21 15:30' };
  expect(updateReservation).toHaveBeenCalledWith(18, expect.objectContaining(times));
});

/** Lets the patient come an hour earlier, while a colleague changes the times. */
const comeEarlier = async (id: number, theirs: object) => {
  // No draft is left of a stay that no other test knows.
  const planned = { ...stay, ID: id };
  const getReservationDetail = jest.fn().mockResolvedValue(answer(planned));
  const updateReservation = jest.fn().mockResolvedValue(answer({}));
  const getReservationNotes = async () => answer([]);
  const requests = { getReservationDetail, getReservationNotes, updateReservation };
  // The screen is opened for stay 18, but the fake request answers with the stay under `id`
  // whatever it is asked for. Updates go to the ID in the answer, as the expected 19 further down
  // shows.
  await openScreen(ReservationDetail, requests, params);
  await chooseInMenu('Điều chỉnh Thời gian Vào - Ra');
  await press('Giờ vào viện: 10:00');
  const earlier = { nativeEvent: { actionName: 'decrement' } };
  fireEvent(screen.getByRole('slider', { name: /Hour$/ }), 'accessibilityAction', earlier);
  await press('Confirm');
  // Changed after the doctor has chosen 09:00 and before he saves, so that the form still rests on
  // the old times while the reading at saving brings the new ones.
  getReservationDetail.mockResolvedValue(answer({ ...planned, ...theirs }));
  await press('Save');
  return updateReservation;
};

// Stands in for a restart: the draft is stored, the user signed out, the screen unmounted and the
// drafts given to user 0, before user 1 signs in again. The draft must be stored before the
// sign-out, while it still belongs to him.
it('still has half-changed times after the app has been started anew', async () => {
  const signIn = () => {
    store.dispatch(setAuthStack({ jwtToken: 'token', userID: 1 } as never));
    drafts.belongTo(1);
  };
  const requests = {
    getReservationDetail: async () => answer(stay),
    getReservationNotes: async () => answer([]),
  };
  signIn();
  await openScreen(ReservationDetail, requests, params);
  await chooseInMenu('Điều chỉnh Thời gian Vào - Ra');
  await press('Giờ vào viện: 10:00');
  const earlier = { nativeEvent: { actionName: 'decrement' } };
  fireEvent(screen.getByRole('slider', { name: /Hour$/ }), 'accessibilityAction', earlier);
  await press('Confirm');
  await drafts.store();
  store.dispatch(setAuthStack(null));
  screen.unmount();
  drafts.belongTo(0);

  signIn();
  await pass();
  await openScreen(ReservationDetail, requests, params);
  await chooseInMenu('Điều chỉnh Thời gian Vào - Ra');
  // One step down from 10:00; the end was not touched and remains as planned.
  expect(screen.getByRole('button', { name: 'Giờ vào viện: 09:00' })).toBeVisible();
  expect(screen.getByRole('button', { name: 'Giờ ra viện: 14:00' })).toBeVisible();
  // Other tests open stay 18 as well and expect 10:00, so its draft must not be left behind.
  drafts.forget();
  store.dispatch(setAuthStack(null));
});

it('changes no times while it can’t be known what they are by now', async () => {
  // Spread over the planned stay, these overwrite its ID and end with undefined, as if the reading
  // had brought no usable stay.
  const noStay = { ID: undefined, date_out: undefined };
  expect(await comeEarlier(25, noStay)).not.toHaveBeenCalled();
});

it('changes nothing twice when only the answer was lost', async () => {
  // The stay already begins at 09:00, just what the doctor chose, so an earlier request must have
  // arrived and there is nothing left to send.
  expect(await comeEarlier(27, { date_in: '2026-12-21T09:00:00' })).not.toHaveBeenCalled();
});

it('gives no bed back to a patient whom a colleague has discharged meanwhile', async () => {
  // Status 4 is shown as “Discharge” in the message. An update of the times would bring the ended
  // stay back to life, so none may be sent.
  expect(await comeEarlier(26, { status: 4 })).not.toHaveBeenCalled();
  expect(alert.mock.lastCall?.[1]).toMatch(/changed this stay \(state: Discharge\)/);
});

it('lets a patient stay as long as a colleague has said meanwhile', async () => {
  const update = await comeEarlier(19, { date_out: '2026-12-24T10:00:00' });
  // The doctor changed the start and the colleague the end. The two don't clash, so they are
  // merged without a question: 09:00 from the one, the 24th at 10:00 from the other.
  const times = { date_in: '2026-12-21 09:00', date_out: '2026-12-24 10:00' };
  expect(alert).not.toHaveBeenCalled();
  expect(update).toHaveBeenCalledWith(19, expect.objectContaining(times));
});

it.each([
  ['Keep these', 20, []],
  ['Use mine', 21, ['2026-12-21 09:00']],
])('asks about a time that a colleague has changed as well: %s', async (choice, id, sent) => {
  // Here both changed the start, from 10:00 to 09:00 and to 08:00, so the doctor has to choose.
  // The two rows have stays of their own, so that the draft of one can't reach the other.
  reply(choice);
  const update = await comeEarlier(id, { date_in: '2026-12-21T08:00:00' });
  // The `$` proves that the start is the last thing listed: an end that nobody changed is not
  // asked about.
  expect(alert.mock.lastCall?.[1]).toMatch(/Nguyễn Thị Hoa:\nTime in: 08:00 Monday, 21\/12\/2026$/);
  // Keeping the colleague's time sends no request at all, rather than one that repeats 08:00.
  expect(update.mock.calls.map(([, { date_in }]) => date_in)).toEqual(sent);
});

it('says why nothing was cancelled, and when the diary is not there', async () => {
  const message = 'You no longer belong to this hospital';
  // Has neither a held bed nor status 400, so `bedRefusalText` finds no reason and `tellFailure`
  // shows the server's own message.
  const forbidden = { response: { status: 403, data: { message } } };
  const updateReservationStatus = jest.fn().mockRejectedValue(forbidden);
  const requests = {
    getReservationDetail: async () => answer(stay),
    getReservationNotes: jest.fn().mockRejectedValue(refusal(500)),
    updateReservationStatus,
  };
  await openScreen(ReservationDetail, requests, params);
  // The diary failed by itself: it offers a reload, while the stay and its menu go on working.
  expect(screen.getByRole('button', { name: 'Reload' })).toBeVisible();

  await chooseInMenu('Hủy lịch xếp giường');
  const reason = screen.getByLabelText('Enter the reason for canceling the bed registration');
  await act(async () => fireEvent.changeText(reason, 'Chuyển viện'));
  await press('Confirm cancellation');
  // Compares the whole list of alerts, so a second one, about the diary for instance, would fail
  // the test.
  expect(alert.mock.calls.map(([, text]) => text)).toEqual([message]);
  // After a refusal the sheet stays open with what was typed, so the doctor can try again.
  expect(reason.props.value).toBe('Chuyển viện');
  const body = { status: 3, discharge_reason: 'Chuyển viện' };
  expect(updateReservationStatus).toHaveBeenCalledWith(18, expect.objectContaining(body));
});

it('notes when a patient left by the hospital’s clock, not by a phone that is slow', async () => {
  // Lets the server's `Date` header run the given minutes ahead of the phone, and returns that
  // time in seconds, the unit of `actual_out`.
  const clockIs = (minutes: number) => {
    const date = new Date(Date.now() + minutes * 60_000);
    serverClock.hear({ headers: { date: date.toUTCString() } });
    return date.getTime() / 1000;
  };
  const updateReservationStatus = jest.fn().mockResolvedValue(answer({}));
  const requests = {
    getReservationDetail: async () => answer(stay),
    getReservationNotes: async () => answer([]),
    updateReservationStatus,
  };
  const now = clockIs(20);
  await openScreen(ReservationDetail, requests, params);
  await press('Discharge');
  await press('Confirm discharge');
  // Set back before the expectations, so that a failing one doesn't leave the clock shifted for
  // the tests that follow.
  clockIs(0);
  const { actual_out } = updateReservationStatus.mock.lastCall?.[1] ?? {};
  // The phone's own time would be 20 minutes, or 1200 seconds, off. The 60 seconds allow for the
  // running of the test and for the header, which has no milliseconds.
  expect(Math.abs(actual_out - now)).toBeLessThan(60);
});

it('closes the question when the discharge has arrived without an answer', async () => {
  let status = 2;
  const requests = {
    getReservationDetail: async () => answer({ ...stay, status }),
    getReservationNotes: async () => answer([]),
    updateReservationStatus: async () => {
      // The change takes effect before the error is thrown: the server has discharged the patient,
      // but the gateway's 502 hides it. Reading the stay again shows status 4, so the failure is
      // not told.
      status = 4;
      throw refusal(502);
    },
  };
  await openScreen(ReservationDetail, requests, params);
  await press('Discharge');
  await press('Confirm discharge');
  expect(alert).not.toHaveBeenCalled();
  expect(screen.queryByRole('button', { name: 'Confirm discharge' })).toBeNull();
});

it.each([
  ['discharge', 'Discharge', 'Confirm discharge'],
  ['note', 'Create note', 'Save'],
])(
  'says that a colleague has ended the stay, which no second %s can change',
  async (_, open, save) => {
    let status = 2;
    const refuse = async () => {
      throw refusal(400);
    };
    const requests = {
      getReservationDetail: async () => answer({ ...stay, status }),
      getReservationNotes: async () => answer([]),
      updateReservationStatus: refuse,
      createNote: refuse,
    };
    await openScreen(ReservationDetail, requests, params);
    await press(open);
    // The field exists in the row about notes; the discharge row goes on without typing.
    const note = screen.queryByLabelText(/^Content of note/);
    if (note) await act(async () => fireEvent.changeText(note, 'Chuyển viện'));
    // The colleague cancels while the sheet is open. The 400 alone gives no reason; the state in
    // the message comes from reading the stay again.
    status = 3;
    await press(save);
    expect(alert.mock.calls.map(([, message]) => message)).toEqual([
      'Somebody else has just changed this stay (state: Cancelled), so your change was not made.',
    ]);
    expect(screen.queryByRole('button', { name: 'Confirm discharge' })).toBeNull();
  },
);

it('takes a note along to the bed that the patient was moved to while it was written', async () => {
  const stays: Record<number, object> = { 18: stay, 30: { ...stay, ID: 30 } };
  // The refusal is used up by the first call, and later calls succeed, so a second attempt for the
  // new bed gets through.
  const createNote = jest.fn().mockResolvedValue(answer({})).mockRejectedValueOnce(refusal(400));
  const requests = {
    getReservationDetail: async (id: number) => answer(stays[id]),
    // `type_able_id` names the stay in the other bed, which is how the note finds its way from
    // stay 18 to stay 30.
    getReservationNotes: async () => answer([{ ID: 2, status: 7, type_able_id: 30 }]),
    createNote,
  };
  await openScreen(ReservationDetail, requests, params);
  await press('Create note');
  const note = screen.getByLabelText(/^Content of note/);
  await act(async () => fireEvent.changeText(note, 'Đau ngực'));
  // Stay 18 is over once the note is being saved. Unlike a cancelled stay this has a successor, so
  // the doctor is taken there instead of being alerted.
  stays[18] = { ...stay, status: 6 };
  await press('Save');
  const body = { reservation_id: 30, content: 'Đau ngực', status: 5 };
  expect(createNote).toHaveBeenLastCalledWith(body);
  expect(alert).not.toHaveBeenCalled();
  expect(navigate).toHaveBeenCalledWith('ReservationDetail', { reservationId: 30 });
});

it('sends a note again that never arrived, though a colleague has just written the same', async () => {
  store.dispatch(setAuthStack({ name: 'An' } as never));
  // Has no `response`, so it can't be told from the error alone whether the note arrived.
  const lost = { message: 'Network Error' };
  const createNote = jest.fn().mockResolvedValue(answer({})).mockRejectedValueOnce(lost);
  const notes: object[] = [];
  const requests = {
    getReservationDetail: async () => answer(stay),
    // Copied for each answer, so that a later `push` doesn't alter a list that the screen already
    // holds.
    getReservationNotes: async () => answer([...notes]),
    createNote,
  };
  await openScreen(ReservationDetail, requests, params);
  await press('Create note');
  const note = screen.getByLabelText(/^Content of note/);
  await act(async () => fireEvent.changeText(note, 'Đã thay băng'));
  await press('Save');
  const [created_at, created_user] = [new Date().toISOString(), { name: 'Ba' }];
  // Same text and about the same time, but written by Ba while An is signed in. It must not be
  // taken for An's lost note, or his would never be sent.
  notes.push({ ID: 2, status: 5, content: 'Đã thay băng', created_at, created_user });
  await press('Save');
  expect(createNote).toHaveBeenCalledTimes(2);
});

it('tells who has left why a patient wasn’t discharged, and speaks of no entries', async () => {
  let status = 2;
  // Becomes the `reject` of the pending request once the discharge is sent, so the test decides
  // when the refusal arrives.
  let refuse = (_: unknown) => {};
  const { openAnew } = await openScreen(
    ReservationDetail,
    {
      getReservationDetail: async () => answer({ ...stay, status }),
      getReservationNotes: async () => answer([]),
      updateReservationStatus: () => new Promise((_, reject) => (refuse = reject)),
    },
    params,
  );
  await press('Discharge');
  const confirm = screen.getByRole('button', { name: 'Confirm discharge' });
  await act(async () => void fireEvent.press(confirm));
  // The screen is left while the request is still under way, so the sheet can no longer show the
  // outcome. The alert must then name the matter and the patient itself.
  await openAnew();
  status = 3;
  await act(async () => refuse(refusal(400)));
  expect(alert.mock.lastCall?.slice(0, 2)).toEqual([
    'Discharge: Nguyễn Thị Hoa',
    'Somebody else has just changed this stay (state: Cancelled), so your change was not made.\nNot saved',
  ]);
});

it('counts a discharge as done once the stay shows it', async () => {
  const getReservationDetail = jest.fn().mockResolvedValue(answer(stay));
  const requests = {
    getReservationDetail,
    getReservationNotes: async () => answer([]),
    updateReservationStatus: async () => answer({}),
  };
  await openScreen(ReservationDetail, requests, params);
  const read = Promise.withResolvers();
  // The next readings hang until `resolve` is called. The sheet has to stay open that long, or the
  // screen would still offer “Discharge” for a patient who has left.
  getReservationDetail.mockReturnValue(read.promise);
  await press('Discharge');
  await press('Confirm discharge');
  const isOpen = () => !!screen.queryByLabelText(/^Confirm discharge/);
  expect(isOpen()).toBe(true);
  await act(async () => read.resolve(answer({ ...stay, status: 4 })));
  expect(isOpen()).toBe(false);
  expect(screen.queryByRole('button', { name: 'Discharge' })).toBeNull();
});
