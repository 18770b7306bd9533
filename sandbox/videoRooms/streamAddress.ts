import { createHmac, randomBytes } from 'node:crypto';

const secret = randomBytes(32);

const signatureOf = (roomId: string, viewer: string) =>
  createHmac('sha256', secret).update(`${roomId} ${viewer}`).digest('base64url');

/**
 * Where a room's stream is for one viewer: an account, or somebody's place in the room. Players send
 * no session along, so the address itself says who watches.
 */
export const streamOf = (roomId: string, viewer: string) =>
  `web/streams/${roomId}/${viewer}/${signatureOf(roomId, viewer)}/live.m3u8`;

export const isSigned = (roomId: string, viewer: string, signature: string) =>
  signature === signatureOf(roomId, viewer);
