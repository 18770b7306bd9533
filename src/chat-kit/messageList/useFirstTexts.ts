import { useEffect, useState } from 'react';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { useChatContext } from '../root/ChatContext';

/** About what a screen shows */
const COUNT = 15;
const PATIENCE = 1000;

/**
 * Whether the texts with which a conversation opens are decrypted, so that its lines don't grow
 * under the doctor's eyes. Those that take long come by themselves.
 */
export const useFirstTexts = (channel: ChatChannel, hasMessages: boolean) => {
  const { decryptedTexts } = useChatContext();
  const [isReady, setReady] = useState(false);

  useEffect(() => {
    if (!hasMessages) return;
    const show = () => setReady(true);
    const timer = setTimeout(show, PATIENCE);
    const texts = channel.state.messages
      .slice(-COUNT)
      .filter(({ type, text, user }) => type !== 'system' && text && user);
    Promise.all(texts.map((message) => decryptedTexts?.decrypt(message, channel))).then(show);
    return () => clearTimeout(timer);
  }, [channel, decryptedTexts, hasMessages]);

  return isReady;
};
