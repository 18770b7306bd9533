import { accountById } from '../doctors/accounts.ts';
import { enclosed } from '../enclosed.ts';
import { sendPush } from '../push/service.ts';
import type { Channel } from './channels.ts';
import type { Message } from './messages.ts';
import { hasMuted } from './users.ts';

/** Reaches a phone whose app is away. What the text says only its reader knows. */
export const pushMessage = (channel: Channel, { id, author }: Message, member: number) => {
  if (hasMuted(member, channel.cid, author)) return;
  const name = accountById(author)?.name ?? 'ZEVA';
  const title = channel.data.name ? `${name} (${enclosed(String(channel.data.name))})` : name;
  sendPush(member, {
    notification: { title, body: 'Tin nhắn mới!' },
    data: { id, cid: channel.cid, channel_id: channel.id },
  });
};
