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

/** Who has signed one of the keys, and with which key of his own */
type Signer = { author: string; key: string };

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
 * Opens the keys of a group for one of its members. Each ticket but the first must come from a member
 * of the group as it was before; whether all of them are to be trusted, the reader has to say.
 */
export const readGroupKeys = (
  group: string,
  signed: SignedTicket[],
  reader: Person,
  isTrusted: (signers: Signer[]) => boolean,
): GroupKey[] => {
  const tickets = signed.map(contentOf);
  const signers: Signer[] = [];
  for (const [index, { author, members, number, group: named }] of tickets.entries()) {
    const key = (tickets[index - 1] ?? { members }).members[author];
    const { ticket = '', signature = '' } = signed[index] ?? {};
    const isInPlace = named === group && number === index + 1;
    if (!key || !isInPlace || !isSigned(['ticket', ticket], signature, key))
      throw new Error(`Key ${index + 1} of the group is not signed by a member`);
    signers.push({ author, key });
  }
  if (!isTrusted(signers)) throw new Error('The keys of the group are signed by strangers');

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
