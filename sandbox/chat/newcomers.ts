import { HOUR } from '../clock.ts';
import { isDoctor } from '../doctors/accounts.ts';
import { Limit } from '../Limit.ts';
import { join } from './channelActs.ts';
import type { Channel } from './channels.ts';
import { LASTING, refuse } from './refusals.ts';

const DAY = 24 * HOUR;

/** Groups into which one doctor puts the same colleague: more would hide what patients write him. */
const groups = new Limit(30, DAY);

/** All of them together: with each group, the phones of its members load everybody who is in it. */
const people = new Limit(1000, DAY);

/** The first time may have been a mistake. After the second he stays out: a script would bring him back. */
const departures = new Limit(2, DAY);

const pairOf = (account: number, member: number) => `${account} ${member}`;
const placeOf = ({ cid }: Channel, member: number) => `${cid} ${member}`;

/** Before somebody puts them into a group */
export const countNewcomers = (account: number, members: number[]) => {
  const others = [...new Set(members)].filter((member) => member !== account);
  // Whoever leaves, or takes somebody out, brings in nobody.
  if (others.length === 0) return;
  const isPestered = others.some((member) => groups.isReached(pairOf(account, member)));
  if (isPestered || people.isReached(String(account))) throw refuse(9, 'Too many new members', 429);
  for (const member of others) groups.count(pairOf(account, member));
  people.count(String(account), others.length);
};

export const bringIn = (channel: Channel, account: number, members: number[]) => {
  const newcomers = members.filter((member) => isDoctor(member) && !channel.members.has(member));
  if (newcomers.some((member) => departures.isReached(placeOf(channel, member))))
    throw refuse(LASTING, 'He has left the group');
  countNewcomers(account, newcomers);
  for (const member of newcomers) join(channel, member);
};

export const noteDeparture = (channel: Channel, member: number) =>
  departures.count(placeOf(channel, member));
