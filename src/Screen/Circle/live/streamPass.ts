import { backEnd } from '../../../api/backEnd';
import type { Id } from '../../../api/records/values';
import { secretStorage } from '../../../platform/secrets/secretStorage';
import { JsonString } from '../../../utils/text';

type Pass = { roomId: string; token: string };

const KEY = 'LIVE_STREAM_PASS';

/** Lets the doctor watch and chat; he gets no other role here. */
export const askForPass = async (roomId: string, user_id: Id) => {
  const place = { user_id, room_id: roomId, role: 'hls-viewer' };
  const { token } = await backEnd().postTokenLiveCircle(place);
  if (!token) throw new Error('No token for the stream');
  await secretStorage.setItem(KEY, JSON.stringify({ roomId, token } satisfies Pass));
  return token;
};

/** The one that he came with, or a new one. */
export const findPass = async (roomId: string, userId: Id) => {
  const kept = JsonString<Pass>(await secretStorage.getItem(KEY));
  return kept?.roomId === roomId ? kept.token : askForPass(roomId, userId);
};

export const dropPass = () => secretStorage.removeItem(KEY);
