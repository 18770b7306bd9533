import { useEffect } from 'react';
import type { ChatClient } from '../../platform/chat/ChatClient';
import type { ChatEvent, ChatMessage } from '../../platform/chat/records';
import type { DecryptedTexts } from '../../platform/encryption/DecryptedTexts';
import { isEncrypted } from './isEncrypted';

/** The messages that an event brings, by channel */
const messagesOf = (event: ChatEvent) => {
  const found: Record<string, ChatMessage[]> = {};
  const add = (cid = '', messages: ChatMessage[] = []) => {
    const held = found[cid];
    if (held) held.push(...messages);
    else found[cid] = [...messages];
  };
  for (const { cid, message } of event.missed ?? [event]) if (message) add(cid, [message]);
  for (const { channel, messages } of event.queriedChannels?.channels ?? [])
    add(channel.cid, messages);
  add(event.cid, event.queriedReplies);
  return Object.entries(found);
};

/**
 * Loads the keys for all messages that the phone stores, so that they can be read without a
 * network.
 */
export const useKeysAhead = (client?: ChatClient, decryptedTexts?: DecryptedTexts) => {
  useEffect(() => {
    if (!client || !decryptedTexts) return;
    const prepare = (cid: string, messages: readonly ChatMessage[]) => {
      const channel = client.activeChannels[cid];
      if (channel) decryptedTexts.prepare(messages.filter(isEncrypted), channel).catch(() => {});
    };
    // Messages that came before the encryption was ready
    for (const { cid, offlineMode, state } of Object.values(client.activeChannels))
      if (!offlineMode) prepare(cid, state.messages);
    const subscription = client.on((event) => {
      for (const [cid, messages] of messagesOf(event)) prepare(cid, messages);
    });
    return () => subscription.unsubscribe();
  }, [client, decryptedTexts]);
};
