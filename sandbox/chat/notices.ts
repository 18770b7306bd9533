import type { ChannelData } from '../../src/platform/chat/records.ts';
import { accountById } from '../doctors/accounts.ts';
import { change } from './channelActs.ts';
import type { Channel } from './channels.ts';
import { announce } from './messageActs.ts';
import { newMessage } from './messages.ts';

// What the chat says itself of what somebody has done to a channel.

/** The service's own word, which everybody may read; `about` are the accounts that it names. */
export const say = (channel: Channel, text: string, about: number[] = []) => {
  const id = crypto.randomUUID();
  const message = newMessage({
    id,
    cid: channel.cid,
    text,
    type: 'system' as const,
    about,
    created_at: channel.tick(),
  });
  channel.add(message);
  announce(channel, message);
};

/** Else a member of two patients' chats could exchange their names unseen. */
export const changeAs = (account: number, channel: Channel, data: Partial<ChannelData>) => {
  const { name } = channel.data;
  change(channel, data);
  if (channel.data.name !== name)
    say(channel, `${accountById(account)?.name} đã đổi tên cuộc trò chuyện`, [account]);
};

const namesOf = (accounts: number[]) => accounts.map((id) => accountById(id)?.name).join(', ');

/**
 * Does something about who is in a channel, and tells its members, also by whom. Whoever comes in reads
 * all that was said before: else a stranger could be let in for a minute, and nobody would know. And
 * whoever was taken out would seem to have walked away from a question.
 */
export const sayWhoMoves = (channel: Channel, by: number, move: () => void) => {
  const before = [...channel.members.keys()];
  move();
  const after = [...channel.members.keys()];
  const came = after.filter((member) => !before.includes(member));
  const left = before.filter((member) => !after.includes(member));
  if (channel.history.length === 0) return;
  const tell = (moved: number[], himself: string, [verb, where]: [string, string]) => {
    const others = moved.filter((member) => member !== by);
    const name = namesOf([by]);
    if (others.length < moved.length) say(channel, `${name} ${himself} cuộc trò chuyện`, [by]);
    const what = `${name} ${verb} ${namesOf(others)} ${where} cuộc trò chuyện`;
    if (others.length > 0) say(channel, what, [by, ...others]);
  };
  tell(came, 'đã vào', ['đã thêm', 'vào']);
  tell(left, 'đã rời', ['đã đưa', 'ra khỏi']);
};
