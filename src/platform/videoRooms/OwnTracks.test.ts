import { OwnTracks } from './OwnTracks';
import type { Role } from './records';

jest.mock('../media/devices', () => ({
  openDevice: () => ({ track: Promise.resolve({ addEventListener() {} }), close() {} }),
}));
jest.mock('../media/webrtc', () => ({ MediaStream: class {} }));

const role = (allowed: string[]) => ({ publishSettings: { allowed } }) as Role;
const nothing = () => {};
const options = {
  ...{ onChange: nothing, onOpen: nothing, onRefuse: nothing },
  ...{ onPause: nothing, onRemove: nothing },
};

const enter = () => {
  const own = new OwnTracks(options);
  own.follow(role(['audio']));
  return { own, isHeard: () => own.tracks[0]?.isMuted === false };
};

test.each([
  ['goes on after a rest', [false], [], true],
  ['stays off when it was off', [], [], false],
  ['does afterwards what it was told meanwhile', [false], [true], false],
  ['may be switched on for afterwards', [], [false], true],
])('a microphone %s', (_, before, meanwhile, isHeardAfter) => {
  const { own, isHeard } = enter();
  for (const isMuted of before) own.setMuted('audio', isMuted);
  own.restMicrophone(true);
  for (const isMuted of meanwhile) own.setMuted('audio', isMuted);
  expect(isHeard()).toBe(false);
  own.restMicrophone(false);
  expect(isHeard()).toBe(isHeardAfter);
});

test('what was wanted last outlasts the room, but not the role', () => {
  const { own } = enter();
  own.setMuted('audio', false);
  own.restMicrophone(true);
  own.close();
  expect(own.isOff.audio).toBe(false);
  own.follow(role([]));
  expect(own.isOff.audio).toBe(true);
});

test('who comes into a room with the phone at his ear isn’t heard there', () => {
  const own = new OwnTracks(options);
  own.restMicrophone(true);
  own.follow(role(['audio']));
  own.setMuted('audio', false);
  expect(own.tracks).toEqual([expect.objectContaining({ isMuted: true })]);
  own.restMicrophone(false);
  expect(own.tracks).toEqual([expect.objectContaining({ isMuted: false })]);
});
