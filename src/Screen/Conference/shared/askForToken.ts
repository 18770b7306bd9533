import { backEnd } from '../../../api/backEnd';

type Place = { user_id: number; room_id: string; role: string };

/** Lets the doctor into a video room, in one role. */
export const askForToken = async (place: Place) => {
  const { token } = await backEnd().postTokenLiveCircle(place);
  if (!token) throw new Error('No token for the room');
  return token;
};
