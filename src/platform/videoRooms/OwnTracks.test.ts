/*
 * Tests how what the doctor wants for his microphone, camera and screen becomes what is really on.
 * Devices, streams and the link between tabs are mocked, while `OwnTracks`, `deviceTurns` and
 * `restDevices` are real. `deviceTurns` is shared by all rooms, so a room that switches a device
 * on takes it from another; the rooms only notice because the tests subscribe and call `settle`. A
 * wish made during a rest is kept and takes effect afterwards.
 */
import { deviceTurns } from '../media/deviceTurns';
import { OwnTracks } from './OwnTracks';
import type { Role, TrackKind } from './records';
import { restDevices } from './restDevices';

/**
 * The tracks that `openDevice` has handed out, the latest last. Jest lifts the mocks above the
 * imports and lets them use outer variables only if their names begin with "mock".
 */
const mockTracks: EventTarget[] = [];
jest.mock('../media/devices', () => ({
  openDevice: () => {
    const track = new EventTarget();
    mockTracks.push(track);
    return { track: Promise.resolve(track), close() {} };
  },
}));
jest.mock('../media/webrtc', () => ({
  MediaStream: class {},
  freeTrack: (track: MediaStreamTrack) => track.stop(),
}));

type Said = { turns: { number: number }[] };
/**
 * Stands for the other tabs: `onChange` plays what they say, and `said` is the last word from this
 * one.
 */
const mockTabs: { onChange?: (others: unknown[], isHidden: boolean) => void; said?: Said } = {};
jest.mock('../tabs/betweenTabs', () => ({
  betweenTabs: (_: string, onChange: () => void) => {
    mockTabs.onChange = onChange;
    return (word: Said) => {
      mockTabs.said = word;
    };
  },
}));

const role = (allowed: string[]) => ({ publishSettings: { allowed } }) as Role;
const nothing = () => {};
const options = {
  onChange: nothing,
  onOpen: nothing,
  onRefuse: nothing,
  onPause: nothing,
  onRemove: nothing,
};

const enter = () => {
  const own = new OwnTracks(options);
  own.follow(role(['audio']));
  return { own, isHeard: () => own.tracks[0]?.isMuted === false };
};

// The columns are what is set before the rest, what is set during it, and whether the microphone
// is heard afterwards. In the third row it is on, then muted while it rests, so it stays off.
test.each([
  ['goes on after a rest', [false], [], true],
  ['stays off when it was off', [], [], false],
  ['does afterwards what it was told meanwhile', [false], [true], false],
  ['may be switched on for afterwards', [], [false], true],
])('a microphone %s', (_, before, meanwhile, isHeardAfter) => {
  const { own, isHeard } = enter();
  for (const isMuted of before) own.setMuted('audio', isMuted);
  own.rest('audio', true);
  for (const isMuted of meanwhile) own.setMuted('audio', isMuted);
  // Holds for the last row too, where the microphone is switched on during the rest.
  expect(isHeard()).toBe(false);
  own.rest('audio', false);
  expect(isHeard()).toBe(isHeardAfter);
});

test('a microphone that is unplugged is off, and the doctor hears of it', async () => {
  const onRefuse = jest.fn();
  const own = new OwnTracks({ ...options, onRefuse });
  own.follow(role(['audio']));
  own.setMuted('audio', false);
  // The track comes by a promise, so the event has to wait until that has been handled.
  await Promise.resolve();
  const track = mockTracks.at(-1);
  track?.dispatchEvent(new Event('ended'));
  expect(own.tracks[0]?.isMuted).toBe(true);
  expect(onRefuse.mock.calls).toEqual([['audio']]);
});

test('what was wanted last outlasts the room, but not the role', () => {
  const { own } = enter();
  own.setMuted('audio', false);
  own.rest('audio', true);
  own.close();
  // `isOff` tells what was wanted, not what is heard: the microphone rests and the room is closed,
  // yet it is still false.
  expect(own.isOff.audio).toBe(false);
  own.follow(role([]));
  expect(own.isOff.audio).toBe(true);
});

test('who comes into a room with the phone at his ear isn’t heard there', () => {
  const own = new OwnTracks(options);
  own.rest('audio', true);
  own.follow(role(['audio']));
  own.setMuted('audio', false);
  expect(own.tracks).toEqual([expect.objectContaining({ isMuted: true })]);
  own.rest('audio', false);
  expect(own.tracks).toEqual([expect.objectContaining({ isMuted: false })]);
});

test('the doctor is heard and seen in one room, and each says where he is', () => {
  const enterRoom = (allowed: TrackKind[] = ['audio', 'video']) => {
    const own = new OwnTracks(options);
    // Without this, a room wouldn't learn that another one has taken its device.
    deviceTurns.subscribe(() => own.settle());
    own.follow(role(allowed));
    for (const type of allowed) own.setMuted(type, false);
    return own;
  };
  const on = (own: OwnTracks) =>
    own.tracks.filter(({ isMuted }) => !isMuted).map(({ type }) => type);
  const meeting = enterRoom();
  // A role that allows devices takes none from the meeting until somebody switches them on.
  const hall = enterRoom([]);
  hall.follow(role(['audio', 'video']));
  expect(on(meeting)).toEqual(['audio', 'video']);

  const visit = enterRoom();
  expect([on(meeting), on(visit)]).toEqual([[], ['audio', 'video']]);
  visit.setMuted('audio', true);
  // Muting in the visit doesn't hand the microphone back; the meeting has to switch it on itself.
  expect(on(meeting)).toEqual([]);

  meeting.setMuted('audio', false);
  expect([on(meeting), on(visit)]).toEqual([['audio'], ['video']]);
  expect(deviceTurns.isWaiting('audio', visit)).toBe(true);
  visit.setMuted('audio', false);
  meeting.setMuted('video', true);
  visit.close();
  // Closing the visit does hand the microphone back. The camera stays off, as the meeting has
  // muted it meanwhile.
  expect(on(meeting)).toEqual(['audio']);
});

test('a second shared screen ends the first', () => {
  const own = new OwnTracks(options);
  own.follow(role(['screen']));
  const screens = [0, 1].map(() => ({ stop: jest.fn(), addEventListener() {} }));
  for (const screen of screens) own.shareScreen(screen as never);
  expect(own.tracks).toEqual([expect.objectContaining({ source: 'screen', isMuted: false })]);
  // The first screen is stopped once, the second goes on.
  expect(screens.map(({ stop }) => stop.mock.calls.length)).toEqual([1, 0]);
});

test('the sound of a shared screen is mixed with the voice, and switches no microphone on', () => {
  const heard = new Set<string>();
  const own = new OwnTracks({
    ...options,
    onOpen: (_, { kind }) => heard.add(kind),
    // The callback's arguments are ignored: in this test only sound is paused.
    onPause: () => heard.delete('audio'),
  });
  own.follow(role(['audio', 'screen']));
  const track = (kind: string) =>
    ({ kind, addEventListener() {}, stop() {} }) as unknown as MediaStreamTrack;
  own.shareScreen(track('video'), track('audio'));
  expect([...heard]).toEqual(['video', 'audio']);
  own.mix('TALK_ONLY');
  // The screen's sound is silenced, while its picture stays.
  expect([...heard]).toEqual(['video']);
  own.mix('TALK_AND_MUSIC');
  expect([...heard]).toEqual(['video', 'audio']);
  expect(own.isOff.audio).toBe(true);
  own.setMuted('audio', false);
  own.mix('MUSIC_ONLY');
  // This mix switches off the microphone that was on just before.
  expect(own.isOff.audio).toBe(true);
  own.stopScreen();
  expect(own.tracks).toHaveLength(1);
});

test('a room knows of the doctor’s camera that is on in another one', () => {
  const [visit, meeting] = [new OwnTracks(options), new OwnTracks(options)];
  const end = deviceTurns.subscribe(() => {
    for (const room of [meeting, visit]) room.settle();
  });
  for (const room of [meeting, visit]) {
    room.follow(role(['video']));
    room.setMuted('video', false);
  }
  const isSeen = (room: OwnTracks) => deviceTurns.isOnElsewhere('video', room);
  // The visit came last and so has the camera.
  expect([isSeen(meeting), isSeen(visit)]).toEqual([true, false]);
  visit.setMuted('video', true);
  expect(isSeen(meeting)).toBe(false);
  visit.close();
  // Once the visit is closed, the camera goes back to the meeting, which still wanted it.
  expect([isSeen(meeting), isSeen(visit)]).toEqual([false, true]);
  meeting.close();
  expect(isSeen(visit)).toBe(false);
  end();
});

test('a call or a visit in another tab of the browser silences the meeting in this one', () => {
  deviceTurns.share();
  const { own, isHeard } = enter();
  const end = restDevices(own);
  own.setMuted('audio', false);
  const told = mockTabs.said?.turns.at(-1);
  expect(told).toEqual({ kind: 'audio', number: expect.any(Number), isOn: true });

  // A number higher by one makes the other tab's turn the later one, so it wins: after a 5 here,
  // it would be 6.
  const visit = { ...told, number: (told?.number ?? 0) + 1 };
  mockTabs.onChange?.([{ turns: [visit], isOnPhone: false }], false);
  expect(isHeard()).toBe(false);
  // Unlike during a phone call, switching on again here is enough to take the microphone back.
  own.setMuted('audio', false);
  expect(isHeard()).toBe(true);

  mockTabs.onChange?.([{ turns: [], isOnPhone: true }], false);
  own.setMuted('audio', false);
  // While another tab is on the phone, the wish is only remembered.
  expect(isHeard()).toBe(false);
  // Nobody who looks at another tab expects to be heard in this one again.
  mockTabs.onChange?.([], true);
  expect(isHeard()).toBe(false);
  mockTabs.onChange?.([], false);
  // The call is over and the tab is in view, so the remembered wish takes effect.
  expect(isHeard()).toBe(true);
  end();
});
