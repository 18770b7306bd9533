import { useEffect, useState } from 'react';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { useChatContext } from '../base/ChatContext';
import { isEncrypted } from '../base/isEncrypted';

/** About what a screen shows */
const COUNT = 15;
/** Of these above the message at which it opens */
const ABOVE = 5;
const PATIENCE = 1000;

/**
 * Whether the first visible texts of a conversation are decrypted, so that it doesn't open with
 * lines that still grow. Texts that take too long aren't awaited.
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
