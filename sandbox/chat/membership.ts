import type { NewChannelData } from '../../src/platform/chat/records.ts';
import { isDoctor } from '../doctors/accounts.ts';
import { enclosed } from '../enclosed.ts';
import { tellDeedOf } from '../notices/notices.ts';
import { join, leave, open } from './channelActs.ts';
import {
  type Channel,
  channels,
  channelsOf,
  directIdOf,
  isDirectId,
  wasClosed,
} from './channels.ts';
import { isOfCircle } from './migration.ts';
import { sayWhoMoves } from './notices.ts';
import { check, checkId, notMember } from './refusals.ts';
import { tellUserChange } from './service.ts';
import { banUser } from './users.ts';
import { mayDo } from './views.ts';

// Who may open a channel, come into it and take somebody out.

/** The channel that a member asks for by its id or, if it is a direct one, by its members. A new one is made. */
export const openAs = (account: number, id?: string, data?: Partial<NewChannelData>) => {
  const members = [...new Set([account, ...(data?.members ?? []).map(Number)])];
  const directId = directIdOf(members);
  const wanted = id ?? directId;
  const isDirect = wanted === directId;
  const known = channels.get(`messaging:${wanted}`);
  // One of the two is always let in again. Who has left a larger group would read what was said since.
  if (known && isDirect && members.length <= 2) join(known, account);
  if (known?.members.has(account)) return known;
  // Nobody waits in the direct chat of others.
  if (known || !data?.members || (isDirectId(wanted) && !isDirect)) throw notMember();
  check(members.every(isDoctor) && !wasClosed(wanted));
  checkId(wanted);
  const { name } = data;
  return open({ id: wanted, created_by: account, members, data: name ? { name } : {} });
};

/** Whom the app couldn't give the keys it takes out again at once: he has missed nothing. */
const tellTakenOut = (by: number, { data, members, history }: Channel, member: number) => {
  const came = members.get(member)?.created_at;
  const [latest] = history.findLast(({ author }) => !!author, 1);
  if (member === by || !came || !latest || latest.created_at < came) return;
  const group = data.name ? `“${enclosed(String(data.name))}”` : 'một cuộc trò chuyện';
  const deed = `đã đưa bạn ra khỏi ${group}`;
  tellDeedOf({ id: by }, member, 'DoctorRemovedFromChatNotify', { deed });
};

/**
 * Anybody may leave, and whoever leads the channel changes its members. A circle's chat has those of the
 * circle, a chat of two keeps both, and a group the one who has made it.
 */
export const changeMembers = (
  channel: Channel,
  by: number,
  { add = [], remove = [] }: { add?: string[]; remove?: string[] },
) => {
  const [came, gone] = [add.map(Number), remove.map(Number)];
  const isLeaving = came.length === 0 && gone.length === 1 && gone[0] === by;
  const losesMaker = !channel.isDirect && channel.created_by === by && gone.includes(by);
  check(!isOfCircle(channel) && !channel.isOfTwo && !losesMaker);
  check(isLeaving || mayDo(channel, by, 'ban-channel-members'));
  sayWhoMoves(channel, by, () => {
    for (const member of came) if (isDoctor(member)) join(channel, member);
    for (const member of gone) {
      tellTakenOut(by, channel, member);
      leave(channel, member);
    }
  });
};

/** Lets somebody write no more in any chat, or again, by whoever leads a chat that both are in. */
export const setBan = (by: number, user: number, isOn: boolean) => {
  const leads = channelsOf(user).some((channel) => mayDo(channel, by, 'ban-channel-members'));
  check(leads && user !== by);
  banUser(user, isOn);
  tellUserChange(user);
};
