import { createHmac, randomBytes, randomUUID } from 'node:crypto';
import { onTakeBack, type Session } from '../sessions.ts';

const secret = randomBytes(32);

/** New for an account with each new password: somebody else may have its former addresses. */
const marks = new Map<string, string>();

onTakeBack((accountId) => marks.set(String(accountId), randomUUID()));

/** A doctor with the session in which he got the address: both end together. */
export const viewerIn = ({ accountId, id }: Session) => `${accountId}.${id}`;

const signatureOf = (roomId: string, viewer: string) =>
  createHmac('sha256', secret)
    .update(`${roomId} ${viewer} ${marks.get(viewer.split('.')[0] ?? '')}`)
    .digest('base64url');

/**
 * Where a room's stream is for one viewer: see `viewerIn`, or somebody's place in the room. Players send
 * no session along, so the address itself says who watches.
 */
export const streamOf = (roomId: string, viewer: string) =>
  `web/streams/${roomId}/${viewer}/${signatureOf(roomId, viewer)}/live.m3u8`;

export const isSigned = (roomId: string, viewer: string, signature: string) =>
  signature === signatureOf(roomId, viewer);
