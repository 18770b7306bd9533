/*
 * Drives `useRoom` through a mocked `RoomClient` whose instances collect in `mockClients`, so a
 * test can count the attempts that got as far as a client and send events into each with `happen`.
 * `findPass` decides when an attempt gets its pass. Two tests go through a real screen with
 * `useLeaveQuestion` as the guard, the others render the hook with a plain guard.
 */
import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';
import { Button } from 'react-native';
import { navigate, navigationRef } from '../navigation/navigationService';
import type { Peer, RoomEvent, Track } from '../platform/videoRooms/records';
import { openScreen } from '../testing/openScreen';
import { useLeaveQuestion } from './useLeaveQuestion';
import { useRoom } from './useRoom';

const mockClients: { happen(change: RoomEvent): void; entry?: object }[] = [];

// Jest lifts this call above the imports and lets the factory name outer variables only if they
// begin with `mock`. `mockClients` is read in the constructor, long after it has been set.
jest.mock('../platform/videoRooms/RoomClient', () => ({
  RoomClient: class {
    peers: Peer[] = [];
    notes = {};
    choice = { isAudioEnabled: false, isVideoEnabled: true };
    entry?: object;
    listener?: (change: RoomEvent) => void;
    constructor() {
      mockClients.push(this);
    }
    subscribe(listener: (change: RoomEvent) => void) {
      this.listener = listener;
    }
    join(entry: object) {
      this.entry = entry;
    }
    leave() {
      this.peers = [];
    }
    happen(change: RoomEvent) {
      if ('reason' in change) this.peers = [];
      else if (change.event === 'join') this.peers = [change.localPeer];
      else if (change.event === 'peerUpdate') this.peers = [...this.peers, change.peer];
      // The listener comes last because `useRoom` reads `peers` from the client while it handles
      // the event.
      this.listener?.(change);
    }
  },
}));

const findPass = jest.fn();
const ask = jest.fn();

/**
 * The button's title shows the trouble and its press joins again, so finding it by name checks the
 * state too.
 */
const Room = () => {
  const room = useRoom({ findPass, name: 'Anh', guard: useLeaveQuestion(ask) });
  return <Button title={room.trouble ?? 'none'} onPress={room.joinAgain} />;
};

const joins = (): RoomEvent => ({ event: 'join', localPeer: { isLocal: true } as Peer });
const trouble = (name: string) => screen.getByRole('button', { name });

beforeEach(() => {
  // Emptied in place, since the mocked class pushes to this same array; index 0 is then the first
  // client of the running test.
  mockClients.length = 0;
});

test('a start that gets no answer can be repeated, and the first answer counts no more', async () => {
  jest.useFakeTimers();
  const late = Promise.withResolvers<string>();
  findPass.mockReturnValueOnce(late.promise).mockResolvedValue('second');
  await openScreen(Room, {});
  // Longer than the 8000 ms of `PATIENCE`, so the trouble becomes `slow` while the first pass is
  // still awaited.
  act(() => jest.advanceTimersByTime(10_000));
  await act(async () => fireEvent.press(trouble('slow')));
  // The press has already closed the first attempt, so its late pass creates no client and only
  // `second` is used.
  await act(async () => late.resolve('first'));
  expect(mockClients.map(({ entry }) => entry)).toEqual([{ name: 'Anh', pass: 'second' }]);

  act(() => mockClients[0]?.happen(joins()));
  act(() => mockClients[0]?.happen({ event: 'error', reason: 'lost' }));
  await act(async () => fireEvent.press(trouble('lost')));
  // The new attempt takes over the `choice` that the cleanup read from the former client.
  expect(mockClients[1]?.entry).toMatchObject({ isAudioEnabled: false, isVideoEnabled: true });
});

test('nothing covers a room from the first attempt on, and whoever is inside is asked before he goes back', async () => {
  findPass.mockResolvedValue('pass');
  const { openRoute, goBack } = await openScreen(Room, {});
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  const open = jest.spyOn(navigationRef, 'dispatch').mockImplementation(() => {});
  // Asked for before the join: the guard already counts `entering` as live, so nothing may be
  // dispatched yet.
  navigate('ChatStack');
  act(() => mockClients[0]?.happen(joins()));
  await goBack();
  expect([openRoute(), ask.mock.calls.length]).toEqual(['Screen', 1]);
  expect(open).not.toHaveBeenCalled();

  // A `reason` puts the doctor outside: going back no longer asks, and the held navigation goes
  // through once.
  act(() => mockClients[0]?.happen({ event: 'removedFromRoom', reason: 'removed' }));
  await goBack();
  expect([openRoute(), ask.mock.calls.length]).toEqual(['Before', 1]);
  await act(async () => new Promise((resolve) => setTimeout(resolve)));
  expect(open).toHaveBeenCalledTimes(1);
});

test('nobody goes into a room that he doesn’t see', async () => {
  findPass.mockResolvedValue('pass');
  // Created outside the hook's callback because it is an effect dependency: a new function per
  // render would start another attempt.
  const setWhereabouts = jest.fn();
  const options = { findPass, name: 'Anh' };
  const { rerender } = renderHook(
    ({ isInSight }: { isInSight: boolean }) =>
      useRoom({ ...options, guard: { isInSight, setWhereabouts } }),
    { initialProps: { isInSight: false } },
  );
  await act(async () => {});
  expect(mockClients).toHaveLength(0);
  // Once inside, he isn't thrown out by what he opens himself.
  for (const isInSight of [true, false]) await act(async () => rerender({ isInSight }));
  expect(mockClients).toHaveLength(1);
  // No `outside` follows, because being ready lasts once it was reached; hiding the room doesn't
  // run the cleanup.
  expect(setWhereabouts.mock.calls).toEqual([['entering']]);
});

test('a full hall is drawn seldom, but whoever shows himself is seen at once', async () => {
  jest.useFakeTimers();
  findPass.mockResolvedValue('pass');
  const guard = { isInSight: true, setWhereabouts() {} };
  const { result } = renderHook(() => useRoom({ findPass, name: 'Anh', guard }));
  await act(async () => {});
  const happen = (change: RoomEvent) => {
    act(() => mockClients[0]?.happen(change));
    return result.current.peers.length;
  };
  const comes = (name: string) => {
    const peer = { name, isLocal: false } as Peer;
    return { event: 'peerUpdate', type: 'joined', peer } as const;
  };
  const speaker = comes('Vân');
  // The first frequent change is drawn at once, giving 2. Vân comes within the same `ROOM_PAUSE`,
  // so the client has 3 peers while 2 are still shown.
  expect([joins(), comes('Hà'), speaker].map(happen)).toEqual([1, 2, 2]);
  // A track change isn't frequent, so it draws all 3 without waiting.
  expect(happen({ ...speaker, event: 'trackUpdate', type: 'added', track: {} as Track })).toBe(3);
});
