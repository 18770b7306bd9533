import { useCallback, useEffect, useState } from 'react';
import type { RoomTrouble } from '../../../meeting/useRoomTiles';
import { useSayOnce } from '../../../meeting/useSayOnce';
import { RoomClient } from '../../../platform/videoRooms/RoomClient';
import type { ChatMessage, Peer } from '../../../platform/videoRooms/records';
import { useSession } from '../../../session/useSession';
import { store } from '../../../store/store';
import { JsonString } from '../../../utils/text';
import { dropPass, findPass } from './streamPass';

/** What everybody in the room tells of himself */
type About = { avatar?: string; isHandRaised?: boolean };

export type ChatLine = { id: string; text: string; time: Date; name: string; avatar?: string };

/** The platform itself, while it streams the room */
const RECORDER = '__internal_recorder';
/** Above the doctor's own messages, in every language */
const SELF = 'Bạn';

const aboutOf = (peer?: Peer) => JsonString<About>(peer?.metadata) ?? {};

const lineOf = ({ messageId, message, time, sender }: ChatMessage): ChatLine => ({
  ...{ id: messageId, text: message, time, name: sender?.name ?? '' },
  avatar: aboutOf(sender).avatar,
});

type Inside = { localPeer?: Peer; viewers: number; isStreamed: boolean };

const outside: Inside = { viewers: 0, isStreamed: false };

const insideOf = ({ localPeer, peers, notes }: RoomClient): Inside => ({
  localPeer,
  viewers: peers.filter(({ role }) => role.name !== RECORDER).length,
  isStreamed: !!notes.streamUrl,
});

/** The room behind a stream: who watches, what they write, and whether there is something to see. */
export const useStreamRoom = (roomId: string) => {
  const { userID = 0, name = '', avatar } = useSession() ?? {};
  const [attempt, setAttempt] = useState(0);
  const [room, setRoom] = useState<RoomClient>();
  const [inside, setInside] = useState(outside);
  const [lines, setLines] = useState<ChatLine[]>([]);
  const [trouble, setTrouble] = useState<RoomTrouble>();
  const say = useSayOnce();
  const metadataWith = useCallback(
    (isHandRaised: boolean) => JSON.stringify({ avatar: avatar ?? '', isHandRaised }),
    [avatar],
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt joins anew
  useEffect(() => {
    let isOpen = true;
    let client: RoomClient | undefined;
    const join = async () => {
      const pass = await findPass(roomId, userID);
      if (!isOpen) return;
      const joining = new RoomClient(store.getState().APIReducer.echoURL);
      client = joining;
      joining.subscribe((change) => {
        if (change.event === 'message') setLines((former) => [...former, lineOf(change.message)]);
        else if (change.event === 'reconnecting') setTrouble('reconnecting');
        else if ('reason' in change) setTrouble(change.reason);
        else setTrouble(undefined);
        setInside(insideOf(joining));
      });
      joining.join({ pass, name, metadata: metadataWith(false) });
      setRoom(joining);
    };
    setTrouble(undefined);
    join().catch(() => {
      if (isOpen) setTrouble('refused');
    });
    return () => {
      isOpen = false;
      client?.leave();
      void dropPass();
    };
  }, [attempt, roomId, userID]);

  const isHandRaised = !!aboutOf(inside.localPeer).isHandRaised;

  return {
    ...inside,
    isHandRaised,
    trouble,
    lines,
    joinAgain: () => setAttempt((former) => former + 1),
    /** Tells whether the others have it. */
    send: async (text: string) => {
      const id = await say(room, text);
      if (!id) return false;
      const line = { id, text, time: new Date(), name: SELF, avatar: avatar ?? undefined };
      setLines((former) => [...former, line]);
      return true;
    },
    /** The room reports it back when it is done. */
    switchHand: () => room?.requests.describe({ metadata: metadataWith(!isHandRaised) }),
  };
};
