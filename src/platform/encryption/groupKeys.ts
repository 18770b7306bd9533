import { decrypt, fingerprintOf, isSigned, unseal } from './cipher';
import { type Members, signerOf, withChanges } from './members';
import { type BriefTicket, briefParts, isNewId } from './tickets';

/** One key of a group. Each change of the members makes the next one. */
export type GroupKey = {
  /** What texts name the key by. */
  id: string;
  /** Empty as long as nobody has given this phone the right one */
  key: string;
  author: string;
  members: Members;
  /** The place of its ticket */
  number: number;
  fingerprint: string;
  /** Of its ticket. The next one is signed together with it, so the phone keeps that of the newest. */
  signature?: string;
  /** The ticket doesn't lead to all keys before that this phone has: a newcomer would lack them. */
  isCut?: boolean;
};

/** Who has signed a key, and with which key of his own */
export type Signer = { author: string; key?: string };

export const numberOf = (keys: GroupKey[]) => keys.at(-1)?.number ?? 0;

export const signersOf = (keys: GroupKey[]): Signer[] =>
  keys.map((key, index) => signerOf(key, keys[index - 1]));

const attempt = <Value>(run: () => Value) => {
  try {
    return run();
  } catch {
    return undefined;
  }
};

/** What is known of a key, and its ticket if that has just come */
type Entry = { known: GroupKey; ticket?: BriefTicket };

const readTicket = (group: string, ticket: BriefTicket, last?: GroupKey): Required<Entry> => {
  const { id, author, number, fingerprint, changes, brief } = ticket;
  const members = withChanges(last?.members ?? {}, changes);
  const { key = '' } = signerOf({ author, members }, last);
  if (!isSigned(briefParts(group, last?.signature, ticket, changes), brief, key))
    throw new Error('The ticket is not signed by a member');
  return { known: { id, key: '', author, members, number, fingerprint, signature: brief }, ticket };
};

const KEY = /^[\w-]{43}$/;

const isRight = ({ fingerprint }: GroupKey, key?: string): key is string =>
  typeof key === 'string' && KEY.test(key) && fingerprintOf(key) === fingerprint;

/** The keys before that a ticket leads to, by their ids */
const keysBehind = (key: string, { previous, earlier }: BriefTicket, before: GroupKey[]) => {
  const last = previous && attempt(() => decrypt(previous, key));
  const all = earlier && attempt(() => JSON.parse(decrypt(earlier, key)));
  const found: Record<string, string> = { [before.at(-1)?.id ?? '']: last, ...all };
  const right = (earlier ? before : before.slice(-1)).flatMap((known): [string, string][] => {
    const opened = found[known.id];
    return isRight(known, opened) ? [[known.id, opened]] : [];
  });
  return new Map(right);
};

/**
 * Opens what has come, from the newest on, since each key leads to the one before. A member's own
 * copy counts first: so he doesn't depend on whoever came after.
 */
const openKeys = (entries: Entry[], privateKey: string) => {
  const opened = entries.map(({ known }) => known);
  // No plain objects: a member may call his key "__defineGetter__", which each of them has.
  const behind = new Map<string, Map<string, string>>();
  const learned = new Map<string, string>();
  for (const [index, { known, ticket }] of [...entries.entries()].reverse()) {
    const { sealed } = ticket ?? {};
    const own = sealed && attempt(() => unseal(sealed, privateKey));
    const key =
      known.key || ([own, learned.get(known.id)].find((found) => isRight(known, found)) ?? '');
    opened[index] = { ...known, key };
    const found = key && ticket ? keysBehind(key, ticket, opened.slice(0, index)) : new Map();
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
  tickets: BriefTicket[],
  { privateKey }: { privateKey: string },
  held: GroupKey[] = [],
): GroupKey[] => {
  const entries: Entry[] = held.map((known) => ({ known }));
  for (const ticket of tickets) {
    const before = entries.map(({ known }) => known);
    const entry = attempt(() => readTicket(group, ticket, before.at(-1)));
    const { id = '', number = 0 } = entry?.known ?? {};
    const isNext = before.length > 0 ? number > numberOf(before) : number === 1;
    if (entry && isNext && isNewId(id, before)) entries.push(entry);
  }
  const { opened, behind } = openKeys(entries, privateKey);
  for (const [index, { ticket }] of entries.entries()) {
    const key = opened[index];
    if (!ticket || !key) continue;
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
    return isRight(known, key) ? { ...known, key, isCut } : known;
  });
