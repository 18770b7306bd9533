/*
 * Keeps the room's messages in memory and counts the unread ones. Received messages come in
 * through `add`, while `send` adds the doctor's own once `say` has yielded an id; without an id
 * the list stays unchanged.
 */
import { useState } from 'react';
import { useSayOnce } from '../../../meeting/useSayOnce';
import type { RoomClient } from '../../../platform/videoRooms/RoomClient';
import type { ChatMessage } from '../../../platform/videoRooms/records';

/** What is written in the room. Nobody keeps it, so it is gone with the room. */
export const useRoomChat = (isOpen: boolean, room: () => RoomClient | undefined) => {
  const [messages, setMessages] = useState<ChatMessage[]>([]);
  const [read, setRead] = useState(0);
  const say = useSayOnce();
  // Setting state during render makes React render again at once, and the comparison ends the
  // loop. While the chat is open, everything therefore counts as read.
  if (isOpen && read !== messages.length) setRead(messages.length);
  const add = (message: ChatMessage) => setMessages((former) => [...former, message]);

  return {
    messages,
    unread: messages.slice(read).filter(({ sender }) => !sender?.isLocal).length,
    add,
    /** Tells whether the others have it. */
    send: async (message: string) => {
      const client = room();
      const messageId = await say(client, message);
      if (!messageId) return false;
      const recipient = { type: 'broadcast' } as const;
      add({ messageId, message, recipient, time: new Date(), sender: client?.localPeer });
      return true;
    },
  };
};

export type RoomChat = ReturnType<typeof useRoomChat>;
