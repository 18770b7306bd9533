import { wait } from '../../utils/wait';
import { decryptSigned, encryptSigned, ID_LENGTH, publicKeyOf } from './cipher';
import {
  type GroupKey,
  headOf,
  learnKeys,
  numberOf,
  readGroupKeys,
  type Signer,
  signersOf,
} from './groupKeys';
import { makeTicket } from './makeTicket';
import { haveSameMembers, isOfOne, type Members } from './members';
import { missingKey } from './missingKey';
import type { PhoneKeys } from './PhoneKeys';
import type { Card, Cards, GroupRecord, KeyService } from './records';
import { writingKeys } from './writingKeys';

/** What a group needs of the client that it belongs to. */
type GroupOwner = {
  readonly identity: string;
  readonly privateKey: string;
  readonly keys: PhoneKeys;
  readonly service: KeyService;
  hasLocalPrivateKey(): Promise<boolean>;
};

/** In milliseconds: the server may learn of a new key a little late, so ask again after this. */
const ASK_AGAIN_AFTER = 10_000;

/** In milliseconds: a member who makes keys on and on is faster than a phone on a mobile line. */
const LONGEST_WAIT = 5000;

const CIPHERTEXT = /^[\w-]{64,}$/;

export const keysOf = (cards: Cards) =>
  Object.fromEntries(Object.values(cards).map(({ identity, key }) => [identity, key]));

/** The last try */
type Refused = { number: number; failure: Error };

type IsTrusted = (signers: Signer[]) => boolean;

const notFound = (id: string) =>
  Object.assign(new Error(`No keys of ${id} for this doctor`), { name: 'GroupNotFoundError' });

/**
 * The shared keys of one channel. Each change of the members adds a new key; all older ones are
 * kept, for older messages, whatever the service says of them later.
 */
export class EThreeGroup {
  readonly id: string;
  private isRefused = false;
  private keys: GroupKey[];
  private readonly owner: GroupOwner;
  private running?: Promise<void>;
  private claiming?: Promise<void>;
  private claimedAt = 0;
  /** Texts wait for it. Kept until the service has answered */
  private making?: Promise<void>;
  /** The newest key when all tickets were last read again */
  private learnedUpTo?: string;
  /**
   * By key id, when the server last lacked a key. For some old messages the key is lost, and we
   * must not ask again for each of them.
   */
  private readonly missing = new Map<string, number>();

  constructor(id: string, keys: GroupKey[], owner: GroupOwner) {
    this.id = id;
    this.keys = keys;
    this.owner = owner;
  }

  /** The service gives the doctor no keys at present: a colleague has to let him in again. */
  get isShutOut() {
    return this.isRefused || !this.keys.some(({ key }) => key);
  }

  get initiator() {
    return this.keys.findLast(({ number }, index) => (number ?? index + 1) === 1)?.author ?? '';
  }

  /** Who has the newest key */
  private get members(): Members {
    return this.keys.at(-1)?.members ?? {};
  }

  async encrypt(text: string) {
    const { identity, privateKey } = this.owner;
    if (!this.writingKeys.safe) {
      this.making ??= this.makeSafeKey();
      await this.making;
    }
    const { best } = this.writingKeys;
    if (!best) throw new Error('The group has no key');
    const { id, key } = best;
    return id + encryptSigned(text, this.signedParts(id, identity), privateKey, key);
  }

  async decrypt(ciphertext: string, sender: Card) {
    const groupKey = await this.findKeyFor(ciphertext, sender.identity);
    const senderKeys = [sender.key, ...sender.earlier].filter(
      (key) => key === groupKey.members[sender.identity],
    );
    const parts = this.signedParts(groupKey.id, sender.identity);
    return decryptSigned(ciphertext.slice(ID_LENGTH), parts, senderKeys, groupKey.key);
  }

  /**
   * The key that a text was encrypted with. Asks the server for newer ones if this phone doesn't
   * have it, and then the colleagues, unless the writer himself gave it a wrong copy.
   */
  async findKeyFor(ciphertext: string, writer?: string) {
    if (!CIPHERTEXT.test(ciphertext)) throw new Error('The text is not encrypted');
    const id = ciphertext.slice(0, ID_LENGTH);
    const isMissing = Date.now() - (this.missing.get(id) ?? 0) < ASK_AGAIN_AFTER;
    if (!this.keyOf(id) && !isMissing) {
      const asked = this.running;
      await asked?.catch(() => {});
      // The request that was already under way may have been answered before the text was written.
      if (!this.keyOf(id))
        await this.update().catch((failure) => {
          if (!this.keyOf(id)) throw failure;
        });
      const lacking = this.keys.find((key) => key.id === id && !key.key);
      if (lacking && writer && !this.wrongdoers.has(writer)) await this.claim(lacking);
      if (!this.keyOf(id)) this.missing.set(id, Date.now());
    }
    const groupKey = this.keyOf(id);
    if (groupKey) return groupKey;
    const lacking = this.keys.find((key) => key.id === id);
    throw lacking ? missingKey(lacking.author) : new Error('The text is of another group');
  }

  /** Makes the first key. */
  async begin(members: Members) {
    const place = { group: this.id, number: 1, before: [] };
    const { groupKey, signed } = makeTicket(place, this.owner, members);
    await this.owner.service.addTicket(this.id, signed);
    this.isRefused = false;
    await this.keep([...this.keys, groupKey]);
  }

  /** Loads the keys for the first time, or those of a group that was made anew. */
  async load(isTrusted: IsTrusted) {
    await this.refresh(isTrusted);
  }

  /** Loads newer keys. If somebody has left the channel, makes a new key without him. */
  update() {
    this.running ??= this.refreshAndRemove().finally(() => {
      this.running = undefined;
    });
    return this.running;
  }

  /**
   * Adds members, who can then read the whole history. Makes no new key if all of them have the
   * newest one.
   */
  async add(cards: Cards) {
    await this.change((members) => ({ ...members, ...keysOf(cards) }));
    await this.owner.keys.know(keysOf(cards));
  }

  remove(cards: Cards) {
    return this.removeMembers(Object.keys(cards));
  }

  /**
   * Makes a new key if former members have the newest one. The service should have told of them, but
   * may be silent; it refuses if this phone is the one that has yet to hear of somebody.
   */
  async keepOnly(identities: string[]) {
    const others = () => Object.keys(this.members).filter((member) => !identities.includes(member));
    if (others().length > 0) await this.update();
    if (others().length > 0) await this.removeMembers(others()).catch(() => {});
  }

  /** Whether all these people have the newest key */
  isKnownTo(identities: string[]) {
    return identities.every((identity) => identity in this.members);
  }

  /** So that a log never contains the keys */
  toString() {
    return this.id;
  }

  toJSON() {
    return this.id;
  }

  private get writingKeys() {
    return writingKeys(this.keys, this.owner.identity);
  }

  /** Whoever has given this phone a wrong copy */
  private get wrongdoers() {
    const { identity, privateKey } = this.owner;
    const ownKey = publicKeyOf(privateKey);
    const wrong = this.keys.filter(({ key, members }) => !key && members[identity] === ownKey);
    return new Set(wrong.map(({ author }) => author));
  }

  private keyOf(id: string) {
    return this.keys.find((key) => key.id === id && key.key);
  }

  private signedParts(keyId: string, sender: string) {
    return ['text', this.id, keyId, sender];
  }

  /**
   * Holds up a text only where somebody may have been given a wrong key, and no further one while the
   * service is silent.
   */
  private makeSafeKey() {
    const end = Date.now() + LONGEST_WAIT;
    const isEnough = () => !!this.writingKeys.safe || Date.now() > end;
    const made = this.renew(isEnough)
      .catch(() => {})
      .finally(() => {
        this.making = undefined;
      });
    return Promise.race([made, wait(LONGEST_WAIT)]);
  }

  private async refreshAndRemove() {
    const { left } = await this.refresh();
    if (left.length > 0) await this.removeMembers(left);
  }

  private async ask(from: number) {
    const record = await this.owner.service.loadGroup(this.id, from);
    this.isRefused = !record;
    if (!record) throw notFound(this.id);
    return record;
  }

  /**
   * Loads what is newer than the newest key here. Returns who has left the channel but still has
   * that key, and how many tickets the service counts.
   */
  private async refresh(isTrusted: IsTrusted = () => false) {
    const newest = this.keys.at(-1);
    const { tickets, left } = await this.ask(numberOf(this.keys) || 1);
    const heads = tickets.map(headOf);
    const place = newest ? heads.findIndex((head) => head?.id === newest.id) : -1;
    const same = heads[place];
    const count = (same?.number ?? 0) + tickets.length - (place + 1);
    if (!newest) await this.keep(this.readAnew(tickets, isTrusted));
    else if (!same || (newest.signature && newest.signature !== same.signature)) {
      const all = await this.ask(1);
      await this.keep([...this.keys, ...this.readAnew(all.tickets, isTrusted)]);
    } else if (count > numberOf(this.keys) || !newest.signature) {
      // Older apps have kept neither.
      newest.number = same.number;
      newest.signature = same.signature;
      await this.keep(readGroupKeys(this.id, tickets, this.owner, this.keys));
    }
    return { left, count };
  }

  /**
   * The keys of a group that this phone doesn't have yet. They may also replace those that it has,
   * since a group can be made anew before the channel has messages: then one of its members must
   * have begun it, or somebody whom the caller trusts.
   */
  private readAnew(tickets: GroupRecord['tickets'], isTrusted: IsTrusted) {
    const keys = readGroupKeys(this.id, tickets, this.owner);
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

  /**
   * Colleagues have written with a key that this phone wasn't given, or wrongly. Not for each: two
   * members could make many, until the chat takes no more keys from this phone.
   */
  private claim(lacking: GroupKey) {
    if (this.claiming || Date.now() - this.claimedAt < ASK_AGAIN_AFTER) return this.claiming;
    this.claimedAt = Date.now();
    this.claiming = this.askOrLearn(lacking)
      .catch(() => {})
      .finally(() => {
        this.claiming = undefined;
      });
    return this.claiming;
  }

  private async askOrLearn({ number = 0 }: GroupKey) {
    // Whoever holds the key sees by a later one that doesn't lead there who lacks it, and hands it over.
    const isAsked = () => {
      const { wrongdoers, writingKeys: ours } = this;
      const later = ours.present.filter((one) => one.key && (one.number ?? 0) > number);
      return later.some(({ author }) => !wrongdoers.has(author));
    };
    if (!isAsked()) return this.renew(isAsked);
    // What has come late may lead on to it, by a ticket that this phone has read before.
    const newest = this.keys.at(-1)?.id;
    if (this.learnedUpTo === newest) return;
    const { tickets } = await this.ask(1);
    await this.keep(learnKeys(this.keys, readGroupKeys(this.id, tickets, this.owner)));
    this.learnedUpTo = newest;
  }

  /** Makes another key for the same members, unless there is what is needed by now. */
  private renew(isEnough: () => boolean) {
    return this.change((members) => members, isEnough);
  }

  private removeMembers(identities: string[]) {
    return this.change((members) =>
      Object.fromEntries(
        Object.entries(members).filter(([identity]) => !identities.includes(identity)),
      ),
    );
  }

  /**
   * Makes a new key for the changed members. If two phones do this at the same time, the slower one
   * tries again.
   */
  private async change(
    next: (members: Members) => Members,
    isEnough = () => !!this.writingKeys.own || this.writingKeys.isWhole,
    refused?: Refused,
  ): Promise<void> {
    const { id, owner } = this;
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
    const { groupKey, signed } = makeTicket(
      { group: id, number, before },
      owner,
      next(this.members),
    );
    try {
      await owner.service.addTicket(id, signed);
    } catch (failure) {
      if ((failure as Error).name !== 'GroupTicketAlreadyExistsError') throw failure;
      return this.change(next, isEnough, { number, failure: failure as Error });
    }
    await this.keep([...before, groupKey]);
  }

  private async keep(keys: GroupKey[]) {
    this.keys = keys;
    await this.owner.keys.setGroup(this.id, keys);
  }
}
