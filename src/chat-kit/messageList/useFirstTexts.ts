import { useEffect, useState } from 'react';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { isEncrypted } from '../message/isEncrypted';
import { useChatContext } from '../root/ChatContext';

/** About what a screen shows */
const COUNT = 15;
/** Of these above the message at which it opens */
const ABOVE = 5;
const PATIENCE = 1000;

/**
 * Whether the texts with which a conversation opens are decrypted, so that its lines don't grow
 * under the doctor's eyes. Those that take long come by themselves.
 */
export const useFirstTexts = (channel: ChatChannel, startId?: string) => {
  const { decryptedTexts } = useChatContext();
  const [isReady, setReady] = useState(false);

  useEffect(() => {
    const show = () => setReady(true);
    const timer = setTimeout(show, PATIENCE);
    const { messages } = channel.state;
    const start = messages.findIndex(({ id }) => id === startId);
    const from = Math.max(0, start < 0 ? messages.length - COUNT : start - ABOVE);
    const texts = messages.slice(from, from + COUNT).filter(isEncrypted);
    Promise.all(texts.map((message) => decryptedTexts?.decrypt(message, channel))).then(show);
    return () => clearTimeout(timer);
  }, [channel, decryptedTexts, startId]);

  return isReady;
};
