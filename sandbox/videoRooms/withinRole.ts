import { mayPublish } from '../../src/platform/videoRooms/mayPublish.ts';
import type { RoomSignal } from '../../src/platform/videoRooms/protocol.ts';
import type { Role } from '../../src/platform/videoRooms/records.ts';

const sources = ['regular', 'screen'] as const;

const isAllowed = (role: Role, [head = '']: readonly string[]) => {
  const type = (['audio', 'video'] as const).find((kind) => head.startsWith(`m=${kind}`));
  return !type || sources.some((source) => mayPublish(role, { type, source }));
};

const DIRECTION = /^a=(sendrecv|sendonly|recvonly|inactive)\b/;

/** A medium of an offer or answer, in which the sender only listens */
const listening = (medium: readonly string[]) => {
  const [, direction = 'sendrecv'] =
    medium.findLast((line) => DIRECTION.test(line))?.match(DIRECTION) ?? [];
  const isHeard = direction === 'sendrecv' || direction === 'recvonly';
  const others = medium.filter((line) => !DIRECTION.test(line));
  return [...others, isHeard ? 'a=recvonly' : 'a=inactive'];
};

/** The signal without the pictures and sounds that the sender's role forbids. */
export const withinRole = (role: Role, signal: RoomSignal): RoomSignal => {
  if ('wishes' in signal || !signal.description?.sdp) return signal;
  const media: string[][] = [[]];
  for (const line of signal.description.sdp.split(/\r?\n/).filter(Boolean)) {
    if (line.startsWith('m=')) media.push([]);
    media.at(-1)?.push(line);
  }
  const lines = media.flatMap((medium) => (isAllowed(role, medium) ? medium : listening(medium)));
  return { ...signal, description: { ...signal.description, sdp: `${lines.join('\r\n')}\r\n` } };
};
