import { publicKeyOf } from './cipher';
import {
  type GroupKey,
  learnKeys,
  numberOf,
  readGroupKeys,
  type Signer,
  signersOf,
} from './groupKeys';
import { makeTicket } from './makeTicket';
import { haveSameMembers, isOfOne, type Members } from './members';
import type { PhoneKeys } from './PhoneKeys';
import type { GroupRecord, KeyService } from './records';
import { writingKeys } from './writingKeys';

/** What a group needs of the client that it belongs to. */
export type GroupOwner = {
  readonly identity: string;
  readonly privateKey: string;
  readonly keys: PhoneKeys;
  readonly service: KeyService;
  hasLocalPrivateKey(): Promise<boolean>;
};

/** The last try */
type Refused = { number: number; failure: Error };

export type IsTrusted = (signers: Signer[]) => boolean;

const notFound = (id: string) =>
  Object.assign(new Error(`No keys of ${id} for this doctor`), { name: 'GroupNotFoundError' });

/** The keys of one group as this phone holds them, in step with the service. */
export class KeyRing {
  readonly group: string;
  keys: GroupKey[];
  /** The service has given the doctor nothing when it was last asked. */
  isRefused = false;
  private readonly owner: GroupOwner;
  /** The newest key when all tickets were last read again */
  private readUpTo?: string;

  constructor(group: string, keys: GroupKey[], owner: GroupOwner) {
    this.group = group;
    this.keys = keys;
    this.owner = owner;
  }

  /** Who has the newest key */
  get members(): Members {
    return this.keys.at(-1)?.members ?? {};
  }

  get forWriting() {
    return writingKeys(this.keys, this.owner.identity);
  }

  /** Whoever has given this phone a wrong copy */
  get wrongdoers() {
    const { identity, privateKey } = this.owner;
    const ownKey = publicKeyOf(privateKey);
    const wrong = this.keys.filter(({ key, members }) => !key && members[identity] === ownKey);
    return new Set(wrong.map(({ author }) => author));
  }

  /** The key by this id, if the phone has the right one */
  find(id: string) {
    return this.keys.find((key) => key.id === id && key.key);
  }

  /** Makes the first key. */
  async begin(members: Members) {
    const place = { group: this.group, number: 1, before: [] };
    const { groupKey, signed } = makeTicket(place, this.owner, members);
    await this.owner.service.addTicket(this.group, signed);
    this.isRefused = false;
    await this.keep([...this.keys, groupKey]);
  }

  /**
   * Loads what is newer than the newest key here. Returns who has left the channel but still has
   * that key, and how many tickets the service counts.
   */
  async refresh(isTrusted: IsTrusted = () => false) {
    const newest = this.keys.at(-1);
    const { tickets, left } = await this.ask(numberOf(this.keys) || 1);
    const place = tickets.findIndex(({ id }) => id === newest?.id);
    const same = tickets[place];
    const count = (same?.number ?? 0) + tickets.length - (place + 1);
    if (!newest) await this.keep(this.readAnew(tickets, isTrusted));
    else if (newest.signature !== same?.brief) {
      const all = await this.ask(1);
      await this.keep([...this.keys, ...this.readAnew(all.tickets, isTrusted)]);
    } else if (count > newest.number)
      await this.keep(readGroupKeys(this.group, tickets, this.owner, this.keys));
    return { left, count };
  }

  /** Looks among all tickets for keys that this phone lacks: one that has come late may lead to them. */
  async readAgain() {
    const newest = this.keys.at(-1)?.id;
    if (this.readUpTo === newest) return;
    const { tickets } = await this.ask(1);
    await this.keep(learnKeys(this.keys, readGroupKeys(this.group, tickets, this.owner)));
    this.readUpTo = newest;
  }

  /**
   * Makes a new key for the changed members. If two phones do this at the same time, the slower one
   * tries again.
   */
  async change(
    next: (members: Members) => Members,
    isEnough = () => !!this.forWriting.own || this.forWriting.isWhole,
    refused?: Refused,
  ): Promise<void> {
    const { group, owner } = this;
    const isDone = () => haveSameMembers(this.members, next(this.members)) && isEnough();
    if (isDone()) return;
    const { count } = await this.refresh();
    if (isDone()) return;
    if (refused && count < refused.number) throw refused.failure;
    // Nobody could check what is signed with a key that was replaced meanwhile.
    if (!(await owner.hasLocalPrivateKey()))
      throw new Error('The service knows the doctor by another key');
    // The phone may have had another reason to do the same meanwhile.
    if (isDone()) return;
    const before = this.keys;
    // A ticket that doesn't count may have taken the next place.
    const number = (refused ? count : numberOf(before)) + 1;
    const { groupKey, signed } = makeTicket({ group, number, before }, owner, next(this.members));
    try {
      await owner.service.addTicket(group, signed);
    } catch (failure) {
      if ((failure as Error).name !== 'GroupTicketAlreadyExistsError') throw failure;
      return this.change(next, isEnough, { number, failure: failure as Error });
    }
    // The phone may have read it at the service meanwhile, with what has come since.
    if (!this.find(groupKey.id)) await this.keep([...this.keys, groupKey]);
  }

  private async ask(from: number) {
    const record = await this.owner.service.loadGroup(this.group, from);
    this.isRefused = !record;
    if (!record) throw notFound(this.group);
    return record;
  }

  /**
   * The keys of a group that this phone doesn't have yet. They may also replace those that it has,
   * since a group can be made anew before the channel has messages: then one of its members must
   * have begun it, or somebody whom the caller trusts.
   */
  private readAnew(tickets: GroupRecord['tickets'], isTrusted: IsTrusted) {
    const keys = readGroupKeys(this.group, tickets, this.owner);
    if (this.keys.some(({ id }) => id === keys[0]?.id))
      throw new Error('The server lacks newer keys');
    const signers = signersOf(keys);
    const [first] = signers;
    const isByMember = !!first?.key && this.members[first.author] === first.key;
    if (!isByMember && !isTrusted(signers)) {
      this.isRefused = true;
      throw new Error('The keys of the group are signed by strangers');
    }
    // Whoever is on the list but got a useless copy makes the next key himself, in `change`.
    const { identity, privateKey } = this.owner;
    const isListed = keys.at(-1)?.members[identity] === publicKeyOf(privateKey);
    const isOpen =
      keys.length === 1 && keys.every((key) => isOfOne(key) && key.author !== identity);
    if (!isListed && !isOpen && !keys.some(({ key }) => key))
      throw new Error('Not a member of the group');
    return keys;
  }

  private async keep(keys: GroupKey[]) {
    this.keys = keys;
    await this.owner.keys.setGroup(this.group, keys);
  }
}
