import { createPublicKey, verify } from 'node:crypto';
import sodium from 'libsodium-wrappers-sumo';
import {
  changesBetween,
  haveSameMembers,
  isOfOne,
  signerOf,
} from '../../src/platform/encryption/members.ts';
import type { Card, GroupRecord, KeyService } from '../../src/platform/encryption/records.ts';
import {
  type BriefTicket,
  briefParts,
  isNewId,
  type SignedTicket,
  type Ticket,
} from '../../src/platform/encryption/tickets.ts';

const KEY = /^[\w-]{43}$/;

type Channel = { members: string[]; owner?: string; hasMessages: boolean };

type Kept = { signed: SignedTicket; content: Ticket; changes: BriefTicket['changes'] };

/** An identity's public keys, the one in use apart. */
const cards = new Map<string, { key?: string; earlier: string[] }>();
const backups = new Map<string, string>();
const groups = new Map<string, Kept[]>();
/** Whose phones may write with the keys of a group */
const holders = new Map<string, Set<string>>();

const noteHolder = (id: string, identity: string) =>
  holders.set(id, (holders.get(id) ?? new Set()).add(identity));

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

/**
 * Not any 32 bytes are one. If nothing can be sealed for a member, nobody can make the keys of a chat that
 * he is in, and nobody write there.
 */
const checkKey = async (key: unknown) => {
  await sodium.ready;
  try {
    if (typeof key !== 'string' || !KEY.test(key)) throw new Error('Something else');
    sodium.crypto_sign_ed25519_pk_to_curve25519(sodium.from_base64(key));
  } catch {
    throw refuse('NotAllowedError');
  }
};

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
export const initiatorOf = (id: string) => groups.get(id)?.[0]?.content.author;

/** Whether an identity can open the newest key of a group with the key that it has now. */
export const isInGroup = (id: string, identity: string) => {
  const key = cards.get(identity)?.key;
  return !!key && groups.get(id)?.at(-1)?.content.members[identity] === key;
};

export const isRegistered = (identity: string) => !!cards.get(identity)?.key;
export const hasBackup = (identity: string) => backups.has(identity);

/**
 * No member can shut others out: the first list, and the one after a list of one, has everybody in
 * the channel who has a card, whoever was on the list before stays there as long as he is in the
 * channel, and everybody on it gets a copy for his own key.
 */
const leavesNobodyOut = (
  id: string,
  { members, sealed }: Ticket,
  before?: Ticket,
  isOfFormerPhone = false,
) => {
  const channel = channelOfGroup(id);
  /** A list of one binds nobody. A second one would after all. */
  const isOpen = !before || isOfOne(before);
  const registered = (isOpen && channel?.members.filter(isRegistered)) || [];
  const due = [...Object.keys(before?.members ?? {}), ...registered];
  const isMissing = (member: string) => !(member in members) && channel?.members.includes(member);
  const isHisKey = ([member, key]: [string, string]) => {
    const { key: own, earlier = [] } = cards.get(member) ?? {};
    return [before?.members[member], own, ...(isOfFormerPhone ? earlier : [])].includes(key);
  };
  /** All phones would make a key without him, each time, until the chat takes no more. */
  const isStranger = (member: string) =>
    !(before && member in before.members) && channel?.members.includes(member) === false;
  const isOfOneAgain = before && isOpen && haveSameMembers(before.members, members);
  return (
    !due.some(isMissing) &&
    !isOfOneAgain &&
    !Object.keys(members).some(isStranger) &&
    Object.entries(members).every((entry) => isHisKey(entry) && entry[0] in sealed)
  );
};

const briefOf = ({ signed, content, changes }: Kept, identity: string): BriefTicket => {
  const { group: _, members: _members, sealed, ...open } = content;
  return { ...open, changes, brief: signed.brief, sealed: sealed[identity] };
};

/** In signs, of a sealed key */
const LONGEST_COPY = 200;

/** All members load the tickets: they hold nothing but copies for them, and a little more. */
const isBrief = (ticket: Kept) => {
  const { members, sealed } = ticket.content;
  const copies = Object.values(sealed);
  return (
    copies.length === Object.keys(members).length &&
    copies.every((copy) => typeof copy === 'string' && copy.length <= LONGEST_COPY)
  );
};

const isSigned = (parts: string[], signature: string, publicKey: string) => {
  const key = createPublicKey({ key: { kty: 'OKP', crv: 'Ed25519', x: publicKey }, format: 'jwk' });
  const text = Buffer.from(JSON.stringify(parts));
  return verify(null, text, key, Buffer.from(signature, 'base64url'));
};

/** In both forms, with the key by which the members know its author */
const isSignedWith = (key: string, { content, signed, changes }: Kept, last?: Kept) => {
  const parts = briefParts(content.group, last?.signed.brief, content, changes);
  return (
    signerOf(content, last?.content).key === key &&
    isSigned(['ticket', signed.ticket], signed.signature, key) &&
    isSigned(parts, signed.brief, key)
  );
};

/**
 * The service as one identity sees it, whoever names himself so with a token. What he signs must be
 * signed with the key on his card. Only the sample talk is written with keys of `formerPhone`s.
 */
export const keyServiceOf = (identity: string, formerPhone?: () => string): KeyService => {
  const ownKey = formerPhone ?? (() => cards.get(identity)?.key);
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
      await checkKey(key);
      const registered = cards.get(identity)?.key;
      if (registered && registered !== key) throw refuse('IdentityAlreadyExistsError');
      if (!registered) replaceKey(identity, key);
    },
    replaceKey: async (key) => {
      await checkKey(key);
      replaceKey(identity, key);
    },
    unregister: async () => replaceKey(identity),

    loadBackup: async () => backups.get(identity) ?? null,
    saveBackup: async (backup, key) => {
      if (cards.get(identity)?.key !== key) throw refuse('NotAllowedError');
      backups.set(identity, backup);
    },
    deleteBackup: async () => void backups.delete(identity),

    loadGroup: async (id, from): Promise<GroupRecord | null> => {
      const kept = groups.get(id) ?? [];
      const last = kept.at(-1)?.content;
      const members = Object.keys(last?.members ?? {});
      const isOpen = !!last && isOfChannel(id) && isOfOne(last);
      if (!(isOpen || members.includes(identity)) || !isInChannel(id)) return null;
      const channel = channelOfGroup(id);
      if (isInGroup(id, identity)) noteHolder(id, identity);
      const left = members.filter((member) => channel && !channel.members.includes(member));
      const tickets = kept.slice(from - 1).map((ticket) => briefOf(ticket, identity));
      return { tickets, left };
    },
    addTicket: async (id, signed) => {
      // Before anything else: it would tell who writes to whom.
      if (!isInChannel(id)) throw refuse('NotAllowedError');
      const kept = groups.get(id) ?? [];
      const last = kept.at(-1);
      const content: Ticket = JSON.parse(signed.ticket);
      const { group, number, author, members } = content;
      const changes = changesBetween(last?.content.members ?? {}, members);
      const ticket = { signed, content, changes };
      const initiator = initiatorOf(id);
      if (initiator && number <= kept.length)
        throw refuse('GroupTicketAlreadyExistsError', { initiator });
      const fits = group === id && author === identity && number === kept.length + 1;
      const isSound =
        isNewId(
          content.id,
          kept.map((one) => one.content),
        ) &&
        isSignedWith(ownKey() ?? '', ticket, last) &&
        isBrief(ticket) &&
        leavesNobodyOut(id, content, last?.content, !!formerPhone);
      if (!fits || !isSound) throw refuse('NotAllowedError');
      groups.set(id, [...kept, ticket]);
      noteHolder(id, identity);
    },
    deleteGroup: async (id) => {
      const initiator = initiatorOf(id);
      const channel = channelOfGroup(id);
      if (!initiator && isInChannel(id)) return;
      const isHis = [initiator, channel?.owner].includes(identity);
      // Nobody else could read what they write with these from now on, and they would never know.
      const isHeld = channel?.members.some(
        (member) => member !== identity && holders.get(id)?.has(member),
      );
      if (!isHis || isHeld || channel?.hasMessages) throw refuse('NotAllowedError');
      groups.delete(id);
      holders.delete(id);
    },
  };
};
