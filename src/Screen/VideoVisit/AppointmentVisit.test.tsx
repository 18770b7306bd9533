/*
 * Runs the visit page against a faked room and server and checks what the doctor sees and what
 * gets recorded. The room is one shared object whose peers a test replaces before opening the page
 * and puts back afterwards. Alerts are answered by a spy, so pressing the leave button also
 * confirms the end. Several tests hold the server's answer back in a promise, to look at the page
 * before and after it arrives.
 */
import { QueryObserver } from '@tanstack/react-query';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Alert } from 'react-native';
import { changeLanguage } from '../../i18n/i18n';
import { callButtons, callsOnScreen } from '../../platform/calls/callsOnScreen';
import type { Peer, Track } from '../../platform/videoRooms/records';
import { setAuthStack } from '../../store/actions';
import type { Session } from '../../store/records';
import { store } from '../../store/store';
import { envelope, openScreen, refusal } from '../../testing/openScreen';
import { queryClient } from '../../utils/queryClient';
import { HOME_STATISTIC } from '../Home/queries';
import AppointmentVisit from './AppointmentVisit';

/**
 * Away and with a muted camera, yet not local: she counts as somebody the doctor has met, so by
 * default the page asks the ordinary question.
 */
const hoa = {
  peerID: 'hoa',
  name: 'Hoa',
  isLocal: false,
  isAway: true,
  videoTrack: { trackId: 'h', type: 'video', source: 'regular', isMuted: true } as Track,
  auxiliaryTracks: [] as Track[],
} as Peer;
/**
 * Jest moves jest.mock calls above the imports and lets their factories use outer variables only
 * if the name begins with "mock". The room is read at each render, so changed peers count from the
 * next one on.
 */
const mockRoom = {
  localPeer: { audioTrack: { isMuted: false }, videoTrack: { isMuted: false } },
  peers: [hoa],
  leave: jest.fn(),
};
jest.mock('../../meeting/useRoom', () => ({ useRoom: () => mockRoom }));
jest.mock('./useDeviceQuestion', () => ({ useDeviceQuestion: () => true }));
jest.mock('../../platform/videoRooms/TrackView', () => ({ TrackView: () => null }));

/**
 * Confirms as soon as the question appears. Alerts without a "Kết thúc" button are only noted
 * down, and a test presses their buttons itself.
 */
const alert = jest.spyOn(Alert, 'alert').mockImplementation((_title, _text, buttons) => {
  buttons?.find(({ text }) => text === 'Kết thúc')?.onPress?.();
});

const visit = { cr_id: 1, doctor_id: 2, person_id: 3, clinic_id: 4, appt_id: 5, status: 1 };
/**
 * Ties the visit to its appointment: the page is opened with 77, the id of the visit, while the
 * appointment itself is number 5.
 */
const booked = {
  id: 5,
  start_time: '2030-03-05 09:00:00',
  appt_patient_visit: { id: 77 },
  person: { name: 'Bảo' },
};
const getPatientVisits = jest.fn();
const postPatientVisits = jest.fn(async () => envelope(null));

const open = () =>
  openScreen(
    AppointmentVisit,
    { getPatientVisits, postPatientVisits },
    { id: 77, room_code: 'doc' },
  );
/**
 * The async act also lets the promises started by the press settle, unless a test holds them back.
 */
const end = () =>
  act(async () => fireEvent.press(screen.getByRole('button', { name: 'Rời phòng' })));

const signIn = (userID: number) => store.dispatch(setAuthStack({ userID } as Session));

beforeEach(async () => {
  // Only translated texts turn English; those written into the page itself, such as "Rời phòng",
  // stay Vietnamese.
  await changeLanguage('en');
  signIn(1001);
});

it('finishes the visit with what a colleague has written into it meanwhile', async () => {
  getPatientVisits.mockResolvedValue(envelope({ ...visit, visit_reason: null }));
  const { openRoute } = await open();
  // Changed after the page has opened: the recorded visit must come from a fresh reading, or the
  // colleague's "Fever" would be overwritten with null.
  getPatientVisits.mockResolvedValue(envelope({ ...visit, visit_reason: 'Fever' }));
  await end();
  expect(postPatientVisits).toHaveBeenCalledWith(77, {
    ...visit,
    visit_reason: 'Fever',
    status: 5,
  });
  expect(openRoute()).toBe('Before');
});

it('leaves at once however long the server takes, and records an end later that it couldn’t', async () => {
  const { promise, reject } = Promise.withResolvers();
  getPatientVisits.mockReturnValue(promise);
  const { openRoute } = await open();
  await end();
  expect(mockRoom.leave).toHaveBeenCalled();
  expect(openRoute()).toBe('Before');
  // So far only the question has been asked; the failure brings the second alert.
  expect(alert).toHaveBeenCalledTimes(1);
  await act(async () => reject(refusal(500)));
  const [, text, buttons] = alert.mock.lastCall ?? [];
  expect(text).toContain('could not be saved');

  getPatientVisits.mockResolvedValue(envelope(visit));
  postPatientVisits.mockClear();
  // The last button of the failure's alert tries again. The count was cleared just before, so
  // exactly one recording belongs to this press.
  await act(async () => buttons?.at(-1)?.onPress?.());
  expect(postPatientVisits).toHaveBeenCalledTimes(1);
});

it('says that a visit is recorded as held before it is ended although nobody came', async () => {
  getPatientVisits.mockResolvedValue(envelope(visit));
  mockRoom.peers = [];
  await open();
  await end();
  // Put back before the expectations, so that a failing one doesn't leave the room empty for later
  // tests.
  mockRoom.peers = [hoa];
  expect(alert.mock.calls[0]?.[1]).toContain('Đã khám xong');
  screen.unmount();
  alert.mockClear();
  await open();
  await end();
  expect(alert.mock.calls[0]?.[1]).toBe('Bạn có muốn kết thúc phiên khám này không?');
});

const Entered = () => {
  // The initialiser runs during the first render of this parent, so the appointment is in the
  // cache before the page below looks for it.
  useState(() => queryClient.setQueryData(['appointment', '5'], booked));
  return <AppointmentVisit />;
};

it.each([
  ['cancelled', () => Promise.reject(refusal(404)), /no longer exists/],
  [
    'moved',
    async () => envelope({ ...booked, start_time: '2030-03-05 10:30:00' }),
    /moved to 10:30/,
  ],
])('says to whoever waits alone that the visit was %s', async (_, getAppointmentDetail, news) => {
  // The notice of a changed visit is shown only until somebody else has been in the room, so the
  // room has to be empty from the first render.
  mockRoom.peers = [];
  await openScreen(Entered, { getAppointmentDetail }, { id: 77, room_code: 'doc' });
  mockRoom.peers = [hoa];
  expect(screen.getByText(news)).toBeOnTheScreen();
});

it('names whom the visit is for, whoever sits before the camera', async () => {
  await openScreen(Entered, {}, { id: 77, room_code: 'doc' });
  // getByText throws when nothing matches, so it needs no expectation. The peer is called Hoa,
  // which shows that the name comes from the appointment.
  screen.getByText('Bảo');
});

it('names the patient to no doctor who has signed in since', async () => {
  const { promise, reject } = Promise.withResolvers();
  getPatientVisits.mockReturnValue(promise);
  await open();
  await end();
  alert.mockClear();
  // The account changes while the request is still open; its failure then belongs to the doctor
  // who has left.
  await act(async () => void signIn(1002));
  await act(async () => reject(refusal(500)));
  expect(alert).not.toHaveBeenCalled();
});

it('is gone from the home once its end is recorded, also when the doctor was back there first', async () => {
  const { promise, resolve } = Promise.withResolvers();
  getPatientVisits.mockReturnValue(promise);
  await open();
  const queryFn = jest.fn(async () => ({}));
  // Stands in for the open home page. Its first fetch comes from subscribing, the second must
  // follow the recorded end: the first may still have counted the visit.
  const home = new QueryObserver(queryClient, { queryKey: [HOME_STATISTIC, 501], queryFn });
  const close = home.subscribe(() => {});
  await end();
  expect(queryFn).toHaveBeenCalledTimes(1);
  await act(async () => resolve(envelope(visit)));
  expect(queryFn).toHaveBeenCalledTimes(2);
  close();
});

it('shows everybody who listens, also without a camera', async () => {
  // Without a video track there is no picture to find her by, so the label of her tile is looked
  // up.
  const listener = { ...hoa, peerID: 'other', name: 'Hoa (Khanh)', videoTrack: undefined };
  mockRoom.peers = [hoa, listener];
  await open();
  expect(screen.getByLabelText('Hoa (Khanh)')).toBeOnTheScreen();
  mockRoom.peers = [hoa];
});

it('says who is out of reach, and that the doctor isn’t heard while he is on the phone', async () => {
  await open();
  expect(screen.getByText('Reconnecting…')).toBeOnTheScreen();
  // A function, because the screen has to be searched anew after each step of the call.
  const notice = () => screen.queryByText('You are on the phone. Nobody in the visit hears you.');

  // A call that only rings, or is on hold, leaves the doctor audible in the visit. The notice
  // belongs to an answered call that isn't held.
  const ring = () => callsOnScreen.add({ uuid: 'u', handle: '1', name: 'Minh', isIncoming: true });
  await act(async () => ring());
  expect(notice()).toBeNull();
  await act(async () => callButtons.answer('u'));
  expect(notice()).toBeOnTheScreen();
  expect(screen.getByRole('switch', { name: 'Micro' })).toBeDisabled();
  await act(async () => callButtons.hold('u', true));
  expect(notice()).toBeNull();
  await act(async () => callButtons.hold('u', false));
  await act(async () => callButtons.end('u'));
  expect(notice()).toBeNull();
});
