import { backEnd } from '../../../api/backEnd';
import type { Id } from '../../../api/records/values';
import { secretStorage } from '../../../platform/secrets/secretStorage';
import { JsonString } from '../../../utils/text';

type Pass = { roomId: string; token: string };

const KEY = 'LIVE_STREAM_PASS';

/** Lets the doctor watch and chat; he gets no other role here. */
const request = async (roomId: string, user_id: Id) => {
  const place = { user_id, room_id: roomId, role: 'hls-viewer' };
  const { token } = await backEnd().postTokenLiveCircle(place);
  if (!token) throw new Error('No token for the stream');
  return token;
};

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
