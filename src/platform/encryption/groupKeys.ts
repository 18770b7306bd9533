import { decrypt, fingerprintOf, isSigned, unseal } from './cipher';
import { type Members, signerOf, withChanges } from './members';
import { type BriefTicket, briefParts, isNewId, type SignedTicket, type Ticket } from './tickets';

/** One key of a group. Each change of the members makes the next one. */
export type GroupKey = {
  /** What texts name the key by. */
  id: string;
  /** Empty as long as nobody has given this phone the right one */
  key: string;
  author: string;
  members: Members;
  /** The place of its ticket. Older apps have kept none: it is the place among the keys. */
  number?: number;
  fingerprint?: string;
  /** The key before, encrypted with this one, where there is no fingerprint to know this one by */
  previous?: string;
  /** Of its ticket. The next one is signed together with it. */
  signature?: string;
  /** The ticket doesn't lead to all keys before that this phone has: a newcomer would lack them. */
  isCut?: boolean;
};

type Reader = { identity: string; privateKey: string };

/** Who has signed a key, and with which key of his own */
export type Signer = { author: string; key?: string };

export const numberOf = (keys: GroupKey[]) => keys.at(-1)?.number ?? keys.length;

export const signersOf = (keys: GroupKey[]): Signer[] =>
  keys.map((key, index) => signerOf(key, keys[index - 1]));

type AnyTicket = SignedTicket | BriefTicket;

const attempt = <Value>(run: () => Value) => {
  try {
    return run();
  } catch {
    return undefined;
  }
};

/** By which the next ticket and the phones name a ticket */
const signatureOf = (signed: AnyTicket) =>
  signed.brief ?? ('ticket' in signed ? signed.signature : '');

/** What tells a ticket from others; nothing if it can't be read */
export const headOf = (signed: AnyTicket) =>
  attempt(() => {
    const ticket: BriefTicket | Ticket = 'ticket' in signed ? JSON.parse(signed.ticket) : signed;
    return { id: ticket.id, number: ticket.number, signature: signatureOf(signed) };
  });

/** What a ticket gives to this phone: its own copy, and the keys before */
type Given = { sealed?: string; previous?: string; earlier?: string };

/** What is known of a key, and what its ticket gives if that has just come */
type Entry = { known: GroupKey; given?: Given };

const readTicket = (
  group: string,
  signed: AnyTicket,
  reader: Reader,
  last?: GroupKey,
): Required<Entry> => {
  const isFull = 'ticket' in signed;
  const ticket: Ticket | BriefTicket = isFull ? JSON.parse(signed.ticket) : signed;
  const { id, author, number, fingerprint, previous, earlier } = ticket;
  const members =
    'members' in ticket ? ticket.members : withChanges(last?.members ?? {}, ticket.changes);
  const { key = '' } = signerOf({ author, members }, last);
  const isOfGroup = !('group' in ticket) || ticket.group === group;
  const isValid = isFull
    ? isSigned(['ticket', signed.ticket], signed.signature, key)
    : isSigned(briefParts(group, last?.signature, signed, signed.changes), signed.brief, key);
  if (!isOfGroup || !isValid) throw new Error('The ticket is not signed by a member');
  const sealed = 'members' in ticket ? ticket.sealed[reader.identity] : ticket.sealed;
  const signature = signatureOf(signed);
  const known: GroupKey = { id, key: '', author, members, number, fingerprint, signature };
  return {
    known: fingerprint ? known : { ...known, previous },
    given: { sealed, previous, earlier },
  };
};

const KEY = /^[\w-]{43}$/;

/** Older apps give no fingerprint. There the right key is the one that opens the key before. */
const isRight = ({ known }: Entry, key?: string): key is string => {
  const { key: held, number, fingerprint, previous } = known;
  if (typeof key !== 'string' || !KEY.test(key)) return false;
  if (held) return key === held;
  if (fingerprint) return fingerprintOf(key) === fingerprint;
  return previous ? attempt(() => decrypt(previous, key)) !== undefined : number === 1;
};

/** The keys before that a ticket leads to, by their ids */
const keysBehind = (key: string, { previous, earlier }: Given, before: Entry[]) => {
  const last = previous && attempt(() => decrypt(previous, key));
  const all = earlier && attempt(() => JSON.parse(decrypt(earlier, key)));
  const found: Record<string, string> = { [before.at(-1)?.known.id ?? '']: last, ...all };
  const right = (earlier ? before : before.slice(-1)).flatMap((entry): [string, string][] => {
    const { id } = entry.known;
    const opened = found[id];
    return isRight(entry, opened) ? [[id, opened]] : [];
  });
  return new Map(right);
};

/**
 * Opens what has come, from the newest on, since each key leads to the one before. A member's own
 * copy counts first: so he doesn't depend on whoever came after.
 */
const openKeys = (entries: Entry[], reader: Reader) => {
  const opened = entries.map(({ known }) => known);
  // No plain objects: a member may call his key "__defineGetter__", which each of them has.
  const behind = new Map<string, Map<string, string>>();
  const learned = new Map<string, string>();
  for (const [index, entry] of [...entries.entries()].reverse()) {
    const { known, given = {} } = entry;
    const { sealed } = given;
    const own = sealed && attempt(() => unseal(sealed, reader.privateKey));
    const key =
      known.key || ([own, learned.get(known.id)].find((found) => isRight(entry, found)) ?? '');
    opened[index] = { ...known, key };
    const found = key && entry.given ? keysBehind(key, given, entries.slice(0, index)) : new Map();
    behind.set(known.id, found);
    for (const [id, earlier] of found) learned.set(id, learned.get(id) ?? earlier);
  }
  return { opened, behind };
};

/**
 * The keys of a group after these tickets, each of which must come from a member as it was before. A
 * false one doesn't count, and takes nothing from those that the phone holds.
 */
export const readGroupKeys = (
  group: string,
  tickets: AnyTicket[],
  reader: Reader,
  held: GroupKey[] = [],
): GroupKey[] => {
  const entries: Entry[] = held.map((known) => ({ known }));
  for (const ticket of tickets) {
    const before = entries.map(({ known }) => known);
    const entry = attempt(() => readTicket(group, ticket, reader, before.at(-1)));
    const { id = '', number = 0 } = entry?.known ?? {};
    const isNext = before.length > 0 ? number > numberOf(before) : number === 1;
    if (entry && isNext && isNewId(id, before)) entries.push(entry);
  }
  const { opened, behind } = openKeys(entries, reader);
  for (const [index, { given }] of entries.entries()) {
    const key = opened[index];
    if (!given || !key) continue;
    const known = behind.get(key.id);
    const before = opened.slice(0, index);
    // That one leads on to all before it.
    const whole = before.findLastIndex(({ id, isCut }) => known?.has(id) && !isCut);
    const since = before.slice(Math.max(whole, 0));
    key.isCut = since.some(({ id, key: earlier }) => earlier && !known?.has(id)) || undefined;
  }
  return opened;
};

/** Fills in those that the phone still lacks. */
export const learnKeys = (held: GroupKey[], found: GroupKey[]) =>
  held.map((known) => {
    const { key, isCut } = found.find(({ id }) => !known.key && id === known.id) ?? {};
    return isRight({ known }, key) ? { ...known, key, isCut } : known;
  });
