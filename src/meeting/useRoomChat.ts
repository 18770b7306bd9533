import { useEffect, useRef, useState } from 'react';
import { type ChatMessage, everybody, type Recipient } from '../platform/videoRooms/records';
import { newUUID } from '../utils/newUUID';
import type { Room } from './useRoom';

/** What is written in a room. Nobody keeps it, so it is gone with the room. */
export const useRoomChat = ({ access, localPeer }: Room, isOpen = true) => {
  const [messages, setMessages] = useState<ChatMessage[]>([]);
  const [read, setRead] = useState(0);
  const unanswered = useRef<{ text: string; recipient: Recipient; id: string }>(undefined);
  if (isOpen && read !== messages.length) setRead(messages.length);

  useEffect(
    () =>
      access?.subscribe((change) => {
        if (change.event === 'message') setMessages((former) => [...former, change.message]);
      }),
    [access],
  );

  return {
    messages,
    unread: messages.slice(read).filter(({ sender }) => !sender?.isLocal).length,
    /**
     * Tells whether the others have it. A text keeps its id until then, so that nobody gets it twice
     * when only the answer got lost.
     */
    send: async (message: string, recipient = everybody) => {
      const former = unanswered.current;
      const isSame = former?.text === message && former.recipient === recipient;
      const id = isSame ? former.id : newUUID();
      unanswered.current = { text: message, recipient, id };
      const messageId = await access?.requests.sendMessage(message, id, recipient);
      if (!messageId) return false;
      unanswered.current = undefined;
      const own = { messageId, message, recipient, time: new Date(), sender: localPeer };
      setMessages((former) => [...former, own]);
      return true;
    },
  };
};

export type RoomChat = ReturnType<typeof useRoomChat>;
