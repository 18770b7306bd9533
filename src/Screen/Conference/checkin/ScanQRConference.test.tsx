/*
 * Checks that an outcome still reaches the staff when they leave the scanner before the check-in
 * is answered.
 */
import { useNavigation } from '@react-navigation/native';
import { act } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { showCode } from '../../../testing/fakeCamera';
import { envelope, openScreen } from '../../../testing/openScreen';
import ScanQRConference from './ScanQRConference';

jest.mock('expo-camera', () => jest.requireActual('../../../testing/fakeCamera'));
jest.mock('../../../platform/permissions/videoAccess', () => ({ videoAccess: {} }));
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});

/**
 * Set while the screen renders, so the test can leave it from outside the component.
 */
let goBack = () => {};
const ScannerToLeave = () => {
  ({ goBack } = useNavigation());
  return <ScanQRConference />;
};

const ticket = {
  code: 'ZV0508',
  User: { name: 'Đức' },
  org_service_trans: [{ id: 1, payment_status: 2 }],
};

// The first answer holds an arrival of today, the second no entry at all, and `undefined` stands
// for a request that fails.
it.each([
  [{ data: [{ checkin_time: Date.now() }] }, 'Check-In thành công'],
  [{ data: [] }, 'Check-In thất bại'],
  [undefined, 'Lỗi hệ thống'],
])('tells who left the scanner what has become of the attendee', async (answer, outcome) => {
  // Keeps the answer back until the test has gone back, so it arrives after the scanner has
  // closed.
  const { promise, resolve, reject } = Promise.withResolvers<object>();
  const requests = {
    getTicketInfor: async () => envelope(ticket),
    checkInWithTicket: () => promise,
  };
  await openScreen(ScannerToLeave, requests, { conferenceID: 31 });
  await showCode('ZV0508');
  await act(async () => goBack());
  await act(async () => (answer ? resolve(envelope(answer.data)) : reject({ message: 'Lost' })));
  expect(alert.mock.lastCall?.slice(0, 2)).toEqual([outcome, 'Đức - ZV0508']);
});
