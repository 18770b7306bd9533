import { viewerGuard } from '../../../meeting/RoomGuard';
import { useRoom } from '../../../meeting/useRoom';
import { useRoomChat } from '../../../meeting/useRoomChat';
import { useDoctor } from '../../../session/useDoctor';
import { useSession } from '../../../session/useSession';
import { takePass } from './streamPass';

/** The role in which the platform itself takes part while it streams the room */
const RECORDER = '__internal_recorder';

/** The room behind a stream: who watches, what they write, and whether there is something to see. */
export const useStreamRoom = (roomId: string) => {
  const { userID = 0 } = useSession() ?? {};
  const { name = '', user } = useDoctor();
  const room = useRoom({
    findPass: () => takePass(roomId, userID),
    name,
    metadata: JSON.stringify({ avatar: user.avatar ?? '', isHandRaised: false }),
    guard: viewerGuard,
  });
  return {
    ...room,
    chat: useRoomChat(room),
    viewers: room.peers.filter(({ role }) => role.name !== RECORDER).length,
    isStreamed: !!room.notes.streamUrl,
  };
};

export type StreamRoom = ReturnType<typeof useStreamRoom>;
