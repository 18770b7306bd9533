import type { Changes, Members } from './members';

/** What everybody may know of a key */
export type TicketHead = {
  id: string;
  /** The place among the tickets of the group, from 1 */
  number: number;
  author: string;
  /** Tells the right key from any other */
  fingerprint: string;
  /** The key before, encrypted with this one: who joins reads the whole history. */
  previous?: string;
  /** Keys before by their ids, in the same way, where the tickets don't lead to them */
  earlier?: string;
};

/** How a group key lies on the server */
export type Ticket = TicketHead & {
  group: string;
  members: Members;
  /** The key, sealed for each member */
  sealed: Record<string, string>;
};

/** A ticket as its author sends it: as JSON, signed, and with his signature under the brief form */
export type SignedTicket = { ticket: string; signature: string; brief: string };

/**
 * The ticket as it is sent to one member: without the copies of the others, and with the members as
 * they differ from those before.
 */
export type BriefTicket = TicketHead & { changes: Changes; sealed?: string; brief: string };

/**
 * What the author of a brief ticket signs. The signature of the ticket before is a part, so that it
 * vouches for all of them.
 */
export const briefParts = (
  group: string,
  before: string | undefined,
  ticket: TicketHead,
  changes: Changes,
) => [
  'key',
  group,
  before ?? '',
  String(ticket.number),
  ticket.id,
  ticket.author,
  ticket.fingerprint,
  ticket.previous ?? '',
  ticket.earlier ?? '',
  ...Object.keys(changes)
    .sort()
    .flatMap((identity) => [identity, changes[identity] ?? '']),
];

const ID = /^[\w-]{16}$/;

/** Texts name their key by its id: another key with the same one would make them unreadable. */
export const isNewId = (id: string, before: readonly { id: string }[]) =>
  ID.test(id) && !before.some((one) => one.id === id);
