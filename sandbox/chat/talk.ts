/*
 * Turns written sample talks into channels with messages, reactions, threads and read marks.
 * `group` and `direct` first work out when the channel was opened, add it, and then let `fill`
 * speak its lines from the oldest to the newest. All times are counted back from now, in hours for
 * the end of a talk and in minutes between its lines, so the samples never grow old.
 */
import { ago } from '../clock.ts';
import { accountOf, type Doctor } from '../doctors/accounts.ts';
import { doctors } from '../doctors/samples.ts';
import { addChannel, directIdOf } from './channels.ts';
import { type Message, newMessage } from './messages.ts';

export type Name = keyof typeof doctors;

type More = {
  /** Minutes since the line before; 4 if nothing is said */
  after?: number;
  files?: Message['attachments'];
  /** Who reacted how */
  reactions?: Partial<Record<Name, string>>;
  replies?: Line[];
  /** The line so many before this one */
  quotes?: number;
  mentions?: Name[];
  isPinned?: true;
};
export type Line = [who: Name | 'system', text: string, more?: More];

type Talk = {
  /** Hours since the last line */
  ended: number;
  /** So many lines `anh` hasn't read. */
  unread?: number;
  lines: Line[];
};

export const accountIdOf = (name: Name) => accountOf(doctors[name] as Doctor).id;

/**
 * Replies don't count here; they are placed in the time after their parent.
 */
const minutesOf = (lines: Line[]) => lines.reduce((sum, [, , more]) => sum + (more?.after ?? 4), 0);

/** Fills a channel with what was said in it, in the order of its times. */
const fill = (channel: ReturnType<typeof addChannel>, { ended, unread = 0, lines }: Talk) => {
  let left = minutesOf(lines);
  const spoken: Message[] = [];
  // `left` is the minutes from this line to the last one. In a talk of three plain lines that
  // ended 2 hours ago it starts at 12, so the lines stand at 8, 4 and 0 minutes before that end.
  // `later` moves a reply towards now, and the `Math.max` keeps it out of the future when the talk
  // has only just ended.
  const speak = ([who, plain, more = {}]: Line, number: string, parent_id?: string, later = 0) => {
    const created_at = ago(Math.max(ended + (left - later) / 60, 0));
    const isSystem = who === 'system';
    const message = newMessage({
      id: `${channel.id}.${number}`,
      cid: channel.cid,
      created_at,
      parent_id,
      ...(isSystem ? { type: 'system', text: plain } : { author: accountIdOf(who), plain }),
      attachments: more.files ?? [],
      mentioned: (more.mentions ?? []).map(accountIdOf),
      quoted: more.quotes ? spoken.at(-more.quotes) : undefined,
      reactions: Object.entries(more.reactions ?? {}).map(([name, type]) => ({
        type,
        created_at,
        user: accountIdOf(name as Name),
      })),
    });
    if (more.isPinned) {
      message.pinned_by = channel.created_by;
      channel.pinned.push(message);
    }
    channel.add(message);
    return message;
  };
  for (const [index, line] of lines.entries()) {
    left -= line[2]?.after ?? 4;
    const message = speak(line, String(index));
    // Pushed only after it was spoken, so `quotes: 1` means the line before and not the line
    // itself. Replies aren't pushed and so can't be quoted.
    spoken.push(message);
    for (const [place, reply] of (line[2]?.replies ?? []).entries())
      speak(reply, `${index}.${place}`, message.id, 2 * (place + 1));
  }
  const { created_at, last_message_at = created_at } = channel;
  // Everybody has read everything at first; the mark of `anh` is set back afterwards and would be
  // overwritten in the other order.
  for (const member of channel.members.keys()) channel.markRead(member, last_message_at);
  // With 5 lines and 2 unread this is the third line. If more are unread than were spoken, it
  // falls back to the channel's opening.
  const last_read = spoken.at(-unread - 1)?.created_at ?? created_at;
  if (unread) channel.reads.set(accountIdOf('anh'), { last_read, unread });
};

/**
 * An hour more than the lines take, so that no message is older than its channel.
 */
const opened = ({ ended, lines }: Talk) => ago(ended + minutesOf(lines) / 60 + 1);

export const group = (id: string, name: string, members: [Name, ...Name[]], talk: Talk) => {
  // The first name is the creator, and the type demands at least one, so the 0 only satisfies the
  // compiler.
  const [created_by = 0, ...others] = members.map(accountIdOf);
  const created_at = opened(talk);
  const channel = { id, created_by, members: others, created_at, data: { name }, isSample: true };
  const added = addChannel(channel);
  fill(added, talk);
  return added;
};

export const direct = (one: Name, other: Name, talk: Talk) => {
  const members = [one, other].map(accountIdOf);
  const [created_by = 0] = members;
  const id = directIdOf(members);
  const added = addChannel({ id, created_by, members, created_at: opened(talk), isSample: true });
  fill(added, talk);
  return added;
};
