import { decrypt, encrypt, isSigned, newId, newKey, seal, sign, unseal } from './cipher';

/** One key of a group. Each change of the members makes the next one. */
export type GroupKey = {
  /** What texts name the key by. */
  id: string;
  key: string;
  author: string;
  /** Who may write under this key, with their public keys of that time. */
  members: Record<string, string>;
};

type Ticket = Omit<GroupKey, 'key'> & {
  group: string;
  number: number;
  /** The key, sealed for each member. */
  sealed: Record<string, string>;
  /** The key before, encrypted with this one: who joins reads the whole history. */
  previous?: string;
};

/** How a group key lies on the server: a ticket as JSON, signed by its author. */
export type SignedTicket = { ticket: string; signature: string };

type Person = { identity: string; privateKey: string };

export const makeGroupKey = (
  group: string,
  author: Person,
  members: Record<string, string>,
  earlier: GroupKey[] = [],
): { groupKey: GroupKey; signed: SignedTicket } => {
  const groupKey = { id: newId(), key: newKey(), author: author.identity, members };
  const { key, ...open } = groupKey;
  const last = earlier.at(-1);
  const content: Ticket = {
    ...open,
    group,
    number: earlier.length + 1,
    sealed: Object.fromEntries(
      Object.entries(members).map(([identity, publicKey]) => [identity, seal(key, publicKey)]),
    ),
    previous: last && encrypt(last.key, key),
  };
  const ticket = JSON.stringify(content);
  return { groupKey, signed: { ticket, signature: sign(['ticket', ticket], author.privateKey) } };
};

const contentOf = ({ ticket }: SignedTicket): Ticket => JSON.parse(ticket);

export const firstKeyOf = ([first]: SignedTicket[]) => first && contentOf(first).id;

/**
 * Opens the keys of a group for one of its members. The first ticket must come from somebody whose
 * key is trusted, each further one from a member of the group as it was before.
 */
export const readGroupKeys = (
  group: string,
  signed: SignedTicket[],
  reader: Person,
  trustedKeysOf: (author: string) => readonly (string | undefined)[],
): GroupKey[] => {
  const tickets = signed.map(contentOf);
  for (const [index, { author, members, number, group: named }] of tickets.entries()) {
    const before = tickets[index - 1];
    const authorKey = (before ?? { members }).members[author];
    const isTrusted = authorKey && (before || trustedKeysOf(author).includes(authorKey));
    const { ticket = '', signature = '' } = signed[index] ?? {};
    const isInPlace = named === group && number === index + 1;
    if (!isTrusted || !isInPlace || !isSigned(['ticket', ticket], signature, authorKey))
      throw new Error(`Key ${index + 1} of the group is not signed by a member`);
  }

  const sealed = tickets.at(-1)?.sealed[reader.identity];
  if (!sealed) throw new Error('Not a member of the group');
  let key = unseal(sealed, reader.privateKey);
  const keys: GroupKey[] = [];
  for (const { id, author, members, previous } of tickets.reverse()) {
    keys.unshift({ id, key, author, members });
    if (previous) key = decrypt(previous, key);
  }
  return keys;
};
