import { useEffect } from 'react';
import { translate } from '../../i18n/i18n';
import { useIsInSight } from '../../navigation/useIsInSight';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatMessage } from '../../platform/chat/records';
import { speak } from '../../utils/speak';
import { useChatContext } from '../base/ChatContext';
import { isEncrypted } from '../base/isEncrypted';
import { useThreadId } from '../channel/ThreadContext';
import { plainText } from '../message/parseText';
import { userName } from '../texts/userName';

/**
 * Has a screen reader say what colleagues write while the conversation is open. The list of messages
 * can't be left to it: it also changes when the doctor only scrolls.
 */
export const useSpokenNews = (channel: ChatChannel) => {
  const { decryptedTexts } = useChatContext();
  const threadId = useThreadId();
  const isInSight = useIsInSight();

  useEffect(() => {
    if (!isInSight) return;
    const say = async (message: ChatMessage) => {
      const { text = '', user } = message;
      const read = isEncrypted(message)
        ? await decryptedTexts?.decrypt(message, channel)
        : { text };
      if (read && 'text' in read)
        speak(`${userName(user)}: ${plainText(read.text) || translate('Channel.mediaAttachment')}`);
    };
    // One after the other, however long each takes to decrypt. One that can't be said is passed over.
    let said = Promise.resolve();
    const news = channel.on('message.new', ({ message }) => {
      if (!message || channel.isOwn(message)) return;
      const { parent_id, show_in_channel } = message;
      const isHere = threadId ? parent_id === threadId : !parent_id || show_in_channel;
      if (isHere) said = said.then(() => say(message)).catch(() => {});
    });
    return () => news.unsubscribe();
  }, [channel, decryptedTexts, threadId, isInSight]);
};
