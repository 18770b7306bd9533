import type { Id } from '../../../api/records/values';
import { secretStorage } from '../../../platform/secrets/secretStorage';
import { JsonString } from '../../../utils/text';
import { askForToken } from '../../Conference/shared/askForToken';

type Pass = { roomId: string; token: string };

const KEY = 'LIVE_STREAM_PASS';

/** Viewers can watch and chat, but are neither seen nor heard. */
const request = (room_id: string, user_id: Id) =>
  askForToken({ user_id, room_id, role: 'hls-viewer' });

/** Requests a token ahead, for the screen that is about to open. */
export const askForPass = async (roomId: string, userId: Id) => {
  const token = await request(roomId, userId);
  await secretStorage.setItem(KEY, JSON.stringify({ roomId, token } satisfies Pass));
};

/** Returns the token requested by `askForPass` and forgets it, or requests a new one. */
export const takePass = async (roomId: string, userId: Id) => {
  const kept = JsonString<Pass>(await secretStorage.getItem(KEY));
  await secretStorage.removeItem(KEY);
  return kept?.roomId === roomId ? kept.token : request(roomId, userId);
};
