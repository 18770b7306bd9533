/*
 * Checks what `useConferenceStay` tells the room about the doctor, and when it forgets a host's
 * request. `useRoom` is replaced by a mock that keeps the `onChange` it is given, so a test can
 * play the room and send events into the hook.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useRoom } from '../../../meeting/useRoom';
import type { Peer, RoomEvent, Track } from '../../../platform/videoRooms/records';
import { useConferenceStay } from './useConferenceStay';

// Jest's Babel plugin lifts these calls above the imports, so the hook under test already gets the
// mocks.
jest.mock('../../../meeting/useRoom', () => ({ useRoom: jest.fn() }));
jest.mock('../../../meeting/useLeaveQuestion', () => ({ useLeaveQuestion: jest.fn() }));
jest.mock('../../../session/useSession', () => ({
  useSession: () => ({ userID: 9, name: 'Minh Anh', avatar: 'doctors/old.png' }),
}));
// Name and picture differ from those of the session above, so the test can tell which source wins.
jest.mock('../../../session/useDoctorInfo', () => ({
  useDoctorInfo: () => ({ name: 'TS. Minh Anh', user: { avatar: 'doctors/anh.png' } }),
}));

const enter = () => {
  let onChange: Parameters<typeof useRoom>[0]['onChange'];
  jest.mocked(useRoom).mockImplementation((options) => {
    // Taken anew at each render, so `happen` calls the latest handler.
    onChange = options.onChange;
    return { peers: [], notes: {} } as never;
  });
  const place = { room_token: 'pass', room_id: 'hall', role: 'panelist' };
  const { result } = renderHook(() =>
    useConferenceStay({ ...place, circleId: 1, circleName: 'Hall' }),
  );
  // `act` applies the state updates before the test reads `result`.
  const happen = (change: RoomEvent) => act(() => onChange?.(change));
  return { result, happen };
};

const asked: RoomEvent = {
  event: 'trackStateChangeRequest',
  requestedBy: { name: 'Minh' } as Peer,
  track: { type: 'audio' } as Track,
  mute: false,
};
const roleOf = (isLocal: boolean): RoomEvent => ({
  event: 'peerUpdate',
  type: 'roleChanged',
  peer: { isLocal } as Peer,
});

test('others in the room see his present name, and are told the whole address of his picture', () => {
  enter();
  const { name, metadata = '' } = jest.mocked(useRoom).mock.lastCall?.[0] ?? {};
  expect(name).toBe('TS. Minh Anh');
  expect(JSON.parse(metadata).avatar).toMatch(/^https?:.+\/storage\/doctors\/anh\.png$/);
});

test('what a host has asked of a speaker is over once he speaks no more', () => {
  const { result, happen } = enter();
  act(() => result.current.setOpenPart('cabins'));
  happen(asked);
  happen(roleOf(false));
  expect([result.current.request, result.current.openPart]).toEqual([
    { from: 'Minh', device: 'audio' },
    'cabins',
  ]);
  // Only the doctor's own change of role clears the request and closes the interpreters; the other
  // peer's change above left both alone.
  happen(roleOf(true));
  expect([result.current.request, result.current.openPart]).toEqual([undefined, undefined]);
});
