import type { Card, GroupRecord, KeyService } from '../../src/platform/encryption/records.ts';

type Ticket = { ticket: string; signature: string };
type Content = { group: string; number: number; author: string; members: Record<string, string> };
type Channel = { members: string[]; owner?: string; hasMessages: boolean };

/** An identity's public keys, the one in use apart. */
const cards = new Map<string, { key?: string; earlier: string[] }>();
const backups = new Map<string, string>();
const groups = new Map<string, Ticket[]>();

let channelOf: (cid: string) => Channel | undefined = () => undefined;

/** The chat tells who belongs to the channel of a group. Other groups go by their own list. */
export const setChannelLookup = (lookup: typeof channelOf) => {
  channelOf = lookup;
};

const isOfChannel = (id: string) => id.startsWith('group_');
const channelOfGroup = (id: string) =>
  isOfChannel(id) ? channelOf(id.slice('group_'.length)) : undefined;

const refuse = (name: string, details: object = {}) =>
  Object.assign(new Error(name), { name, ...details });

const contentOf = ({ ticket }: Ticket): Content => JSON.parse(ticket);

const replaceKey = (identity: string, key?: string) => {
  const card = cards.get(identity);
  const earlier = [...(card?.earlier ?? []), ...(card?.key ? [card.key] : [])];
  cards.set(identity, { key, earlier });
  backups.delete(identity);
};

/** A key of a phone that is no longer in use: the identity is free, or has another one by now. */
export const addFormerKey = (identity: string, key: string) => {
  const card = cards.get(identity);
  cards.set(identity, { key: card?.key, earlier: [...(card?.earlier ?? []), key] });
};

/** Who has made a group. Nobody, when there is none. */
export const initiatorOf = (id: string) => {
  const [first] = groups.get(id) ?? [];
  return first && contentOf(first).author;
};

/** Whether an identity can open the newest key of a group with the key that it has now. */
export const isInGroup = (id: string, identity: string) => {
  const last = groups.get(id)?.at(-1);
  const key = cards.get(identity)?.key;
  return !!last && !!key && contentOf(last).members[identity] === key;
};

export const isRegistered = (identity: string) => !!cards.get(identity)?.key;
export const hasBackup = (identity: string) => backups.has(identity);

/** The service as one identity sees it, whoever names himself so with a token. */
export const keyServiceOf = (identity: string): KeyService => {
  /** Nobody takes the id of a channel that isn't there, or isn't there yet. */
  const isInChannel = (id: string) =>
    !isOfChannel(id) || !!channelOfGroup(id)?.members.includes(identity);

  return {
    findCards: async (identities) =>
      identities.flatMap((found): Card[] => {
        const { key, earlier = [] } = cards.get(found) ?? {};
        return key ? [{ identity: found, key, earlier }] : [];
      }),
    register: async (key) => {
      const registered = cards.get(identity)?.key;
      if (registered && registered !== key) throw refuse('IdentityAlreadyExistsError');
      if (!registered) replaceKey(identity, key);
    },
    replaceKey: async (key) => replaceKey(identity, key),
    unregister: async () => replaceKey(identity),

    loadBackup: async () => backups.get(identity) ?? null,
    saveBackup: async (backup, key) => {
      if (cards.get(identity)?.key !== key) throw refuse('NotAllowedError');
      backups.set(identity, backup);
    },
    deleteBackup: async () => void backups.delete(identity),

    loadGroup: async (id): Promise<GroupRecord | null> => {
      const tickets = groups.get(id) ?? [];
      const last = tickets.at(-1);
      const members = last ? Object.keys(contentOf(last).members) : [];
      if (!members.includes(identity) || !isInChannel(id)) return null;
      const channel = channelOfGroup(id);
      const left = members.filter((member) => channel && !channel.members.includes(member));
      return { tickets, left };
    },
    addTicket: async (id, ticket) => {
      const tickets = groups.get(id) ?? [];
      const [first] = tickets;
      const last = tickets.at(-1);
      const { group, number, author } = contentOf(ticket);
      const isMember = !last || identity in contentOf(last).members;
      if (first && number <= tickets.length)
        throw refuse('GroupTicketAlreadyExistsError', { initiator: contentOf(first).author });
      const fits = group === id && author === identity && number === tickets.length + 1;
      if (!fits || !isMember || !isInChannel(id)) throw refuse('NotAllowedError');
      groups.set(id, [...tickets, ticket]);
    },
    deleteGroup: async (id) => {
      const [first] = groups.get(id) ?? [];
      const channel = channelOfGroup(id);
      if (!first) return;
      const isHis = [contentOf(first).author, channel?.owner].includes(identity);
      if (!isHis || channel?.hasMessages) throw refuse('NotAllowedError');
      groups.delete(id);
    },
  };
};
