import type { ChatEvent } from '../../src/platform/chat/records.ts';
import { channels } from './channels.ts';
import { encryptSamples } from './keys.ts';
import { missedIn } from './service.ts';
import type { Viewer } from './users.ts';

/** Phones remember whole seconds. */
const onStart = new Date(Math.floor(Date.now() / 1000) * 1000);

type Missed = { time: Date; event: ChatEvent };

/** A phone that comes from an earlier run of this server forgets what it has stored. */
const missedOf = async (cid: string, since: Date, viewer: Viewer): Promise<Missed[]> => {
  const channel = channels.get(cid);
  const id = cid.slice(cid.indexOf(':') + 1);
  const ended = (type: string) => ({
    time: onStart,
    event: { type, cid, channel: { id, cid, type: 'messaging' } },
  });
  const isOut = !channel?.members.has(viewer.id);
  // The same for direct chats that are there: anybody could look up who writes to whom.
  if (!channel || (isOut && channel.isDirect)) return [ended('channel.deleted')];
  if (isOut) return [ended('notification.removed_from_channel')];
  const entries = missedIn(cid, since);
  await encryptSamples(entries.flatMap(({ messages }) => messages));
  const told = entries.map(({ time, event }) => ({ time, event: event(viewer) }));
  return since < onStart ? [ended('channel.truncated'), ...told] : told;
};

/** What has happened in these channels since then, in order */
export const missedEvents = async (cids: Iterable<string>, since: Date, viewer: Viewer) => {
  const found: Missed[] = [];
  for (const cid of cids) found.push(...(await missedOf(cid, since, viewer)));
  return found.sort((a, b) => a.time.getTime() - b.time.getTime()).map(({ event }) => event);
};
