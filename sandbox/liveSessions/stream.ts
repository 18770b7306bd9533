import { readFileSync } from 'node:fs';
import { type Handler, open, Reply, type Requests, refusal } from '../router.ts';
import { isOpen } from '../sessions.ts';
import { isStreamed } from '../videoRooms/cast.ts';
import { findOpenRoom } from '../videoRooms/OpenRoom.ts';
import { findRoom, mayEnter } from '../videoRooms/rooms.ts';
import { isSigned } from '../videoRooms/streamAddress.ts';

const PIECES = 6;
/** Seconds */
const PIECE_LENGTH = 2;
/** How many pieces a viewer is offered at any time */
const OFFERED = 6;

const clip = (name: string) => readFileSync(new URL(`clip/${name}`, import.meta.url));
const files = new Map([
  ['head.mp4', clip('head.mp4')],
  ...Array.from({ length: PIECES }, (_, index) => {
    const name = `piece-${index}.m4s`;
    return [name, clip(name)] as const;
  }),
]);

/** The clip over and over, as if it were filmed now */
export const playlistAt = (seconds: number) => {
  const first = Math.floor(seconds / PIECE_LENGTH) - OFFERED;
  const pieces = Array.from({ length: OFFERED }, (_, index) => {
    const piece = (first + index) % PIECES;
    // Tells players that the clip's time starts again from 0.
    const isRestart = piece === 0 && index > 0;
    const name = `piece-${piece}.m4s`;
    return `${isRestart ? '#EXT-X-DISCONTINUITY\n' : ''}#EXTINF:${PIECE_LENGTH},\n${name}`;
  });
  return [
    '#EXTM3U',
    '#EXT-X-VERSION:7',
    `#EXT-X-TARGETDURATION:${PIECE_LENGTH}`,
    `#EXT-X-MEDIA-SEQUENCE:${first}`,
    `#EXT-X-DISCONTINUITY-SEQUENCE:${Math.floor(first / PIECES)}`,
    '#EXT-X-MAP:URI="head.mp4"',
    ...pieces,
    '',
  ].join('\n');
};

/** So that the first viewer already finds a full playlist */
const started = Date.now() / 1000 - OFFERED * PIECE_LENGTH;

/** A doctor may watch as long as he may enter the room, and whoever is inside until he is out. */
const mayWatch = (roomId: string, viewer: string) => {
  const room = findRoom(roomId);
  const [accountId, session] = viewer.split('.').map(Number);
  if (findOpenRoom(roomId)?.find(viewer)) return true;
  return !!room && isOpen(session) && mayEnter(room, accountId, 'hls-viewer');
};

const forViewers = (handler: Handler) =>
  open((call) => {
    const { room = '', viewer = '', signature = '' } = call.params;
    if (!isSigned(room, viewer, signature) || !mayWatch(room, viewer))
      throw refusal(403, { message: 'Not for you' });
    return handler(call);
  });

export const streamRequests: Requests = {
  'GET web/streams/:room/:viewer/:signature/live.m3u8': forViewers(({ params: { room = '' } }) => {
    if (!isStreamed(room)) throw refusal(404, { message: 'Not on air' });
    return new Reply(200, Buffer.from(playlistAt(Date.now() / 1000 - started)), {
      'Content-Type': 'application/vnd.apple.mpegurl',
      'Cache-Control': 'no-store',
    });
  }),
  'GET web/streams/:room/:viewer/:signature/:file': forViewers(({ params: { file = '' } }) => {
    const content = files.get(file);
    if (!content) throw refusal(404, { message: `No part ${file}` });
    return new Reply(200, content, { 'Content-Type': 'video/mp4' });
  }),
};
