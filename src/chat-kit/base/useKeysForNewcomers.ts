import { useEffect } from 'react';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatClient } from '../../platform/chat/ChatClient';
import type { ChatEvent } from '../../platform/chat/records';
import type { DecryptedTexts } from '../../platform/encryption/DecryptedTexts';
import { wait } from '../../utils/wait';

/**
 * In milliseconds, before each try: somebody who opens the app for the first time creates his own
 * key only a moment after he has joined.
 */
const PAUSES = [0, 10_000, 60_000];

/** The cids of the channels that somebody else has joined */
const joinedIn = (event: ChatEvent, ownId?: string) => {
  const joins = (event.missed ?? [event]).filter(
    ({ type, member }) => type === 'member.added' && member?.user_id !== ownId,
  );
  return new Set(joins.map(({ cid = '' }) => cid));
};

/**
 * Gives the keys of the doctor's channels to new members, whatever screen is open: once after each
 * connection, and whenever somebody joins.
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
      // Loads the current members.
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
      // A failure is made up for after the next connection.
      for (const cid of joinedIn(event, client.userID))
        welcome(cid, !!event.missed).catch(() => {});
    });
    return () => {
      isOver = true;
      subscription.unsubscribe();
    };
  }, [client, decryptedTexts]);
};
