import { encrypt, fingerprintOf, newId, newKey, seal, sign } from './cipher';
import type { GroupKey } from './groupKeys';
import { changesBetween, type Members } from './members';
import { briefParts, type SignedTicket, type Ticket, type TicketHead } from './tickets';

type Person = { identity: string; privateKey: string };

/** The group's keys so far, with the signature of the newest ticket, and the place of the next one */
type Place = { group: string; number: number; before: GroupKey[] };

export const makeTicket = (
  { group, number, before }: Place,
  { identity: author, privateKey }: Person,
  members: Members,
): { groupKey: GroupKey; signed: SignedTicket } => {
  const id = newId();
  const key = newKey();
  const last = before.at(-1);
  const previous = before.findLast((one) => one.key);
  // The last one that leads to all before it, and those since. With all of them in each key, a member who
  // hides the history again and again would soon have a chat full: nobody could be let in any more.
  const whole = before.findLastIndex((one) => one.key && !one.isCut);
  const since = before.slice(Math.max(whole, 0)).filter((one) => one.key);
  const keys = Object.fromEntries(since.map((one) => [one.id, one.key]));
  const isWhole = whole === before.length - 1;
  const fingerprint = fingerprintOf(key);
  const open: TicketHead = {
    id,
    number,
    author,
    fingerprint,
    previous: previous && encrypt(previous.key, key),
    earlier: isWhole ? undefined : encrypt(JSON.stringify(keys), key),
  };
  const sealed = Object.fromEntries(
    Object.entries(members).map(([identity, publicKey]) => [identity, seal(key, publicKey)]),
  );
  const ticket = JSON.stringify({ ...open, group, members, sealed } satisfies Ticket);
  const changes = changesBetween(last?.members ?? {}, members);
  const brief = sign(briefParts(group, last?.signature, open, changes), privateKey);
  return {
    groupKey: { id, key, author, members, number, fingerprint, signature: brief },
    signed: { ticket, signature: sign(['ticket', ticket], privateKey), brief },
  };
};
