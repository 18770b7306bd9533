import type { ChatUser } from '../../src/platform/chat/records.ts';
import { ago, now } from '../clock.ts';
import { accountById, accounts } from '../doctors/accounts.ts';
import { hasExpired, readToken, signToken } from '../jwt.ts';
import type { Session } from '../sessions.ts';

const TOKEN_LIFE = 30 * 24 * 3600;

/** Whoever asks or hears, and how his phone knows this server. */
export type Viewer = { id: number; host: string };

export const chatTokenOf = (session: Session) =>
  signToken({ user_id: String(session.accountId) }, TOKEN_LIFE, session);

/** Whom a chat token stands for */
export const userOfToken = (token?: string) => {
  const claims = readToken(token);
  if (!claims || hasExpired(claims)) return undefined;
  return accounts.find(({ id }) => String(id) === claims.user_id);
};

const devices = new Map<string, number>();

/** A device gets the chat pushes of whoever registered it last. */
export const registerChatDevice = (account: number, pushToken: string) =>
  devices.set(pushToken, account);

export const devicesOf = (account: number) =>
  [...devices].filter(([, owner]) => owner === account).map(([id]) => ({ id }));

/** Colleagues whom nobody plays come and go too. */
const online = new Map<number, number>();
const lastActive = new Map<number, Date>();

const isOnline = (account: number) => (online.get(account) ?? 0) > 0;

const lastActiveOf = (account: number) => lastActive.get(account) ?? ago((account % 29) + 0.5);

/** Whoever has written something was there. */
export const noteSign = (account: number, time: Date) => {
  if (time > lastActiveOf(account)) lastActive.set(account, time);
};

/** Each open app counts. Tells whether that has changed what others see. */
export const countLine = (account: number, change: 1 | -1) => {
  const wasOnline = isOnline(account);
  online.set(account, (online.get(account) ?? 0) + change);
  lastActive.set(account, now());
  return wasOnline !== isOnline(account);
};

const mutes = new Map<number, Set<number>>();
const channelMutes = new Map<number, Set<string>>();

const toggle = <Key>(sets: Map<number, Set<Key>>, owner: number, key: Key, isOn: boolean) => {
  const set = sets.get(owner) ?? new Set();
  sets.set(owner, set);
  if (isOn) set.add(key);
  else set.delete(key);
};
export const muteUser = (owner: number, user: number, isOn: boolean) =>
  toggle(mutes, owner, user, isOn);
export const muteChannel = (owner: number, cid: string, isOn: boolean) =>
  toggle(channelMutes, owner, cid, isOn);

export const hasMutedUser = (owner: number, user: number) => !!mutes.get(owner)?.has(user);

/** Whether a doctor wants to hear nothing of what somebody writes in a channel. */
export const hasMuted = (owner: number, cid: string, author = 0) =>
  hasMutedUser(owner, author) || !!channelMutes.get(owner)?.has(cid);

const banned = new Set<number>();

/** Lets somebody write no more, or again. */
export const banUser = (account: number, isOn: boolean) =>
  isOn ? banned.add(account) : banned.delete(account);

export const isBanned = (account: number) => banned.has(account);

const FIRST_DAY = new Date('2024-03-04T08:00:00+07:00').toISOString();

export const userView = (id: number, { host }: Viewer): ChatUser => {
  const account = accountById(id);
  return {
    id: String(id),
    name: account?.name,
    image: account?.avatar ? `http://${host}/storage/${account.avatar}` : undefined,
    role: 'user',
    banned: isBanned(id),
    online: isOnline(id),
    last_active: lastActiveOf(id).toISOString(),
    created_at: FIRST_DAY,
    updated_at: FIRST_DAY,
  };
};

export const mutesOf = (owner: number, viewer: Viewer) => ({
  mutes: [...(mutes.get(owner) ?? [])].map((target) => ({
    user: userView(owner, viewer),
    target: userView(target, viewer),
  })),
  channel_mutes: [...(channelMutes.get(owner) ?? [])].map((cid) => ({
    channel: { cid, id: cid.slice(cid.indexOf(':') + 1) },
  })),
});
