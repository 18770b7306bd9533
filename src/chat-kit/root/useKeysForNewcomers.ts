import { useEffect } from 'react';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatClient } from '../../platform/chat/ChatClient';
import type { ChatEvent } from '../../platform/chat/records';
import type { DecryptedTexts } from '../../platform/encryption/DecryptedTexts';
import { wait } from '../../utils/wait';

/** Who opens the app for the first time makes his own key a moment after he has joined. */
const PAUSES = [0, 10_000, 60_000];

/** The channels that others have joined */
const joinedIn = (event: ChatEvent, ownId?: string) => {
  const joins = (event.missed ?? [event]).filter(
    ({ type, member }) => type === 'member.added' && member?.user_id !== ownId,
  );
  return new Set(joins.map(({ cid = '' }) => cid));
};

/**
 * Gives the keys of the doctor's channels to whoever has joined them, whatever is on the screen: once
 * after each connection, and when he hears of somebody.
 */
export const useKeysForNewcomers = (client?: ChatClient, decryptedTexts?: DecryptedTexts) => {
  useEffect(() => {
    if (!client || !decryptedTexts) return;
    let isOver = false;
    const lines = new WeakMap<ChatChannel, object>();

    const shareOnce = (channel?: ChatChannel) => {
      if (!channel?.initialized || lines.get(channel) === client.line) return;
      lines.set(channel, client.line);
      decryptedTexts.sharing.shareWithNewcomers(channel).catch(() => lines.delete(channel));
    };
    const welcome = async (cid: string, wasAway: boolean) => {
      const channel = client.channel('messaging', cid.slice(cid.indexOf(':') + 1));
      // Only then the phone knows who is there.
      if (wasAway || !channel.initialized) await channel.watch();
      for (const pause of PAUSES) {
        await wait(pause);
        if (isOver || (await decryptedTexts.sharing.shareWithNewcomers(channel))) return;
      }
    };

    for (const channel of Object.values(client.activeChannels)) shareOnce(channel);
    const subscription = client.on((event) => {
      for (const { channel } of event.queriedChannels?.channels ?? [])
        shareOnce(client.activeChannels[channel.cid]);
      // What fails now is done after the next connection.
      for (const cid of joinedIn(event, client.userID))
        welcome(cid, !!event.missed).catch(() => {});
    });
    return () => {
      isOver = true;
      subscription.unsubscribe();
    };
  }, [client, decryptedTexts]);
};
