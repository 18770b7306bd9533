import type { IncomingMessage } from 'node:http';
import type { OwnUser } from '../../src/platform/chat/records.ts';
import { type Account, accounts } from '../doctors/accounts.ts';
import { hasExpired, readToken, signToken } from '../jwt.ts';
import { addressOf } from '../router.ts';

const TOKEN_LIFE = 30 * 24 * 3600;

const unreadCounts = new Map<number, number>();
const devices = new Map<string, number>();

export const chatTokenOf = ({ id }: Account) => signToken({ user_id: String(id) }, TOKEN_LIFE);

/** Whom a chat token stands for. It outlives the session in which it was given out. */
export const userOfToken = (token?: string) => {
  const claims = readToken(token);
  if (!claims || hasExpired(claims)) return undefined;
  return accounts.find(({ id }) => String(id) === claims.user_id);
};

export const setUnreadCount = ({ id }: Account, count: number) => unreadCounts.set(id, count);

/** A device gets the chat pushes of whoever registered it last. */
export const registerChatDevice = ({ id }: Account, pushToken: string) =>
  devices.set(pushToken, id);

export const meOf = ({ id, name, avatar }: Account, request: IncomingMessage): OwnUser => ({
  id: String(id),
  name,
  image: avatar ? addressOf(request, `storage/${avatar}`) : undefined,
  total_unread_count: unreadCounts.get(id) ?? 0,
  devices: [...devices].filter(([, owner]) => owner === id).map(([token]) => ({ id: token })),
});
