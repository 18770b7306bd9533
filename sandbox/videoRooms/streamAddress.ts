import { createHmac, randomBytes } from 'node:crypto';
import { findRoom, mayEnter } from './rooms.ts';

const secret = randomBytes(32);

const signatureOf = (roomId: string, viewer: string) =>
  createHmac('sha256', secret).update(`${roomId} ${viewer}`).digest('base64url');

const EVERYBODY = 'all';

/**
 * Where a room's stream is for one account, or for everybody who is inside. Players send no session
 * along, so the address itself says who watches.
 */
export const streamOf = (roomId: string, accountId?: number) => {
  const viewer = String(accountId ?? EVERYBODY);
  return `web/streams/${roomId}/${viewer}/${signatureOf(roomId, viewer)}/live.m3u8`;
};

/** An account may watch as long as it may enter the room. */
export const mayWatch = (roomId = '', viewer = '', signature = '') => {
  const room = findRoom(roomId);
  if (!room || signature !== signatureOf(roomId, viewer)) return false;
  return viewer === EVERYBODY || mayEnter(room, Number(viewer), 'hls-viewer');
};
