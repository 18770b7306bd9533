import { useRef } from 'react';
import type { RoomClient } from '../platform/videoRooms/RoomClient';
import { newUUID } from '../utils/newUUID';

/**
 * Writes to everybody in a room, and gives the message's id once they have it. A text keeps its id
 * until then, so that nobody gets it twice when only the answer got lost.
 */
export const useSayOnce = () => {
  const unanswered = useRef<{ text: string; id: string }>(undefined);
  return async (room: RoomClient | undefined, text: string) => {
    const { id } = unanswered.current?.text === text ? unanswered.current : { id: newUUID() };
    unanswered.current = { text, id };
    const arrived = await room?.requests.sendMessage(text, id);
    if (arrived) unanswered.current = undefined;
    return arrived;
  };
};
