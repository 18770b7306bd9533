import type { EThreeGroup } from './EThreeGroup';
import type { BriefTicket, SignedTicket } from './tickets';

/** What everybody may know of an identity: the account's id as text, and its public key. */
export type Card = {
  readonly identity: string;
  readonly key: string;
  /** Keys that have been replaced. Texts of their time stay readable. */
  readonly earlier: readonly string[];
  /** This phone has known the identity by another key. */
  readonly changed?: boolean;
};

export type Cards = Record<string, Card>;

/** The encryption of the channel that is open. */
export type EthreeGroupState = {
  groupCard?: EThreeGroup;
  memberCards?: Cards;
  ownerId?: string;
};

export type GroupRecord = {
  /** From the oldest that was asked for to the newest */
  tickets: BriefTicket[];
  /** Who still holds the newest key but has left the channel. */
  left: string[];
};

/**
 * The service as one identity uses it. It sees public keys, sealed keys and encrypted backups only.
 * A refusal is an error whose `name` says why.
 */
export type KeyService = {
  findCards(identities: string[]): Promise<Card[]>;
  /** Fails with IdentityAlreadyExistsError when another key is registered; the same one is fine. */
  register(key: string): Promise<void>;
  /** The backup goes with the old key. */
  replaceKey(key: string): Promise<void>;
  unregister(): Promise<void>;
  loadBackup(): Promise<string | null>;
  /** Refused for any other key than the registered one. */
  saveBackup(backup: string, key: string): Promise<void>;
  deleteBackup(): Promise<void>;
  /** Its tickets, from this number on; nothing for those who don't belong to the group. */
  loadGroup(id: string, from: number): Promise<GroupRecord | null>;
  /** Fails with GroupTicketAlreadyExistsError, which names the `initiator`, when somebody was faster. */
  addTicket(id: string, ticket: SignedTicket): Promise<void>;
  deleteGroup(id: string): Promise<void>;
};
