/*
 * Collects a room's messages while the hook is mounted. Incoming ones wait in a ref and are drawn
 * at most every `ROOM_PAUSE`; an own message is added once the server has given it an id, together
 * with those still waiting.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { everybody, type Recipient, type RoomMessage } from '../platform/videoRooms/records';
import { atMostEvery } from '../utils/atMostEvery';
import { newUUID } from '../utils/newUUID';
import { serverClock } from '../utils/serverClock';
import { ROOM_PAUSE, type Room } from './useRoom';

/** The chat of a room. It isn't stored, so it is gone when the doctor leaves. */
export const useRoomChat = ({ access, localPeer }: Room, isOpen = true) => {
  const [messages, setMessages] = useState<RoomMessage[]>([]);
  const [read, setRead] = useState(0);
  const unanswered = useRef<{ text: string; recipient: Recipient; id: string }>(undefined);
  // Set while rendering, so an open chat has nothing unread. Closed after 5 messages, it counts
  // from the sixth on, leaving out the doctor's own.
  if (isOpen && read !== messages.length) setRead(messages.length);

  const arrived = useRef<RoomMessage[]>([]);
  const show = useCallback((...own: RoomMessage[]) => {
    const latest = arrived.current;
    // Emptied before the state updater runs, which may be later; hence the updater uses `latest`
    // and not the ref.
    arrived.current = [];
    setMessages((former) => [...former, ...latest, ...own]);
  }, []);

  useEffect(() => {
    if (!access) return;
    const showSoon = atMostEvery(ROOM_PAUSE, show);
    const unsubscribe = access.subscribe((change) => {
      if (change.event !== 'message') return;
      arrived.current.push(change.message);
      showSoon.call();
    });
    return () => {
      unsubscribe();
      showSoon.end();
      // Draws what the ended timer would have left waiting.
      show();
    };
  }, [access, show]);

  return {
    messages,
    unread: messages.slice(read).filter(({ sender }) => !sender?.isLocal).length,
    /**
     * Tells whether the others have it. A text keeps its id until then, so that nobody gets it twice
     * when only the answer got lost.
     */
    send: async (message: string, recipient = everybody) => {
      const former = unanswered.current;
      // Another text or recipient gets a new id. After a failed attempt `unanswered` stays, so
      // repeating the same message reuses its id.
      const isSame = former?.text === message && former.recipient === recipient;
      const id = isSame ? former.id : newUUID();
      unanswered.current = { text: message, recipient, id };
      const messageId = await access?.requests.sendMessage(message, id, recipient);
      if (!messageId) return false;
      unanswered.current = undefined;
      show({ messageId, message, recipient, time: new Date(serverClock.now()), sender: localPeer });
      return true;
    },
  };
};

export type RoomChat = ReturnType<typeof useRoomChat>;
