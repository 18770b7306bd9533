/*
 * Listens to the chat client's events and has `decryptedTexts` prepare the encrypted messages that
 * they carry, be it a whole query of channels, queried replies or a single message.
 */
import { useEffect } from 'react';
import type { ChatClient } from '../../platform/chat/ChatClient';
import type { ChatEvent } from '../../platform/chat/records';
import type { DecryptedTexts } from '../../platform/encryption/DecryptedTexts';
import { isEncrypted } from '../message/isEncrypted';

const messagesOf = ({ message, queriedReplies, cid }: ChatEvent) => {
  // Queried replies go before a single message. An event without a `cid` or without messages gives
  // an empty list, and the loop over it does nothing.
  const messages = queriedReplies ?? (message ? [message] : []);
  return cid && messages.length > 0 ? [{ cid, messages }] : [];
};

/** With the messages that the phone stores it gets the keys to them: they are read without a network. */
export const useKeysAhead = (client?: ChatClient, decryptedTexts?: DecryptedTexts) => {
  useEffect(() => {
    if (!client || !decryptedTexts) return;
    const subscription = client.on((event) => {
      const queried = event.queriedChannels?.channels.map(
        ({ channel: { cid }, messages = [] }) => ({
          cid,
          messages,
        }),
      );
      for (const { cid, messages } of queried ?? messagesOf(event)) {
        const channel = client.activeChannels[cid];
        // Channels that the client doesn't hold as active are passed over.
        if (channel) decryptedTexts.prepare(messages.filter(isEncrypted), channel).catch(() => {});
      }
    });
    return () => subscription.unsubscribe();
  }, [client, decryptedTexts]);
};
