import { wait } from '../../utils/wait';
import { decryptSigned, encryptSigned, ID_LENGTH } from './cipher';
import type { GroupKey } from './groupKeys';
import { type GroupOwner, type IsTrusted, KeyRing } from './KeyRing';
import type { Members } from './members';
import { missingKey } from './missingKey';
import type { Card, Cards } from './records';

/** In milliseconds: the server may learn of a new key a little late, so ask again after this. */
const ASK_AGAIN_AFTER = 5000;

/** In milliseconds, since each claim may make another key */
const CLAIM_AGAIN_AFTER = 10_000;

/** In milliseconds: a member who makes keys on and on is faster than a phone on a mobile line. */
const LONGEST_WAIT = 5000;

const CIPHERTEXT = /^[\w-]{64,}$/;

export const keysOf = (cards: Cards) =>
  Object.fromEntries(Object.values(cards).map(({ identity, key }) => [identity, key]));

/**
 * The shared keys of one channel. Each change of the members adds a new key; all older ones are
 * kept, for older messages, whatever the service says of them later.
 */
export class EThreeGroup {
  readonly id: string;
  private readonly ring: KeyRing;
  private readonly owner: GroupOwner;
  /** What is under way, so that nothing is asked or made twice */
  private updating?: Promise<void>;
  private claiming?: Promise<void>;
  private making?: Promise<void>;
  private claimedAt = 0;
  /**
   * By key id, when the server last lacked a key. For some old messages the key is lost, and we
   * must not ask again for each of them.
   */
  private readonly missing = new Map<string, number>();

  constructor(id: string, keys: GroupKey[], owner: GroupOwner) {
    this.id = id;
    this.ring = new KeyRing(id, keys, owner);
    this.owner = owner;
  }

  /** The service gives the doctor no keys at present: a colleague has to let him in again. */
  get isShutOut() {
    return this.ring.isRefused || !this.ring.keys.some(({ key }) => key);
  }

  get initiator() {
    const { keys } = this.ring;
    return keys.findLast(({ number }) => number === 1)?.author ?? '';
  }

  async encrypt(text: string) {
    const { identity, privateKey } = this.owner;
    if (!this.ring.forWriting.safe) {
      this.making ??= this.makeSafeKey();
      await this.making;
    }
    const { best } = this.ring.forWriting;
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
    const { ring } = this;
    const id = ciphertext.slice(0, ID_LENGTH);
    const isMissing = Date.now() - (this.missing.get(id) ?? 0) < ASK_AGAIN_AFTER;
    if (!ring.find(id) && !isMissing) {
      const asked = this.updating;
      await asked?.catch(() => {});
      // The request that was already under way may have been answered before the text was written.
      if (!ring.find(id))
        await this.update().catch((failure) => {
          if (!ring.find(id)) throw failure;
        });
      const lacking = ring.keys.find((key) => key.id === id && !key.key);
      if (lacking && writer && !ring.wrongdoers.has(writer)) await this.claim(lacking);
      if (!ring.find(id)) this.missing.set(id, Date.now());
    }
    const groupKey = ring.find(id);
    if (groupKey) return groupKey;
    const lacking = ring.keys.find((key) => key.id === id);
    throw lacking ? missingKey(lacking.author) : new Error('The text is of another group');
  }

  /** Makes the first key. */
  begin(members: Members) {
    return this.ring.begin(members);
  }

  /** Loads the keys for the first time, or those of a group that was made anew. */
  async load(isTrusted: IsTrusted) {
    await this.ring.refresh(isTrusted);
  }

  /** Loads newer keys. If somebody has left the channel, makes a new key without him. */
  update() {
    this.updating ??= this.refreshAndRemove().finally(() => {
      this.updating = undefined;
    });
    return this.updating;
  }

  /**
   * Adds members, who can then read the whole history. Makes no new key if all of them have the
   * newest one.
   */
  async add(cards: Cards) {
    await this.ring.change((members) => ({ ...members, ...keysOf(cards) }));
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
    const others = () =>
      Object.keys(this.ring.members).filter((member) => !identities.includes(member));
    if (others().length > 0) await this.update();
    if (others().length > 0) await this.removeMembers(others()).catch(() => {});
  }

  /** Whether all these people have the newest key */
  isKnownTo(identities: string[]) {
    return identities.every((identity) => identity in this.ring.members);
  }

  /** So that a log never contains the keys */
  toString() {
    return this.id;
  }

  toJSON() {
    return this.id;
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
    const isEnough = () => !!this.ring.forWriting.safe || Date.now() > end;
    const made = this.renew(isEnough)
      .catch(() => {})
      .finally(() => {
        this.making = undefined;
      });
    return Promise.race([made, wait(LONGEST_WAIT)]);
  }

  private async refreshAndRemove() {
    const { left } = await this.ring.refresh();
    if (left.length > 0) await this.removeMembers(left);
  }

  /**
   * Colleagues have written with a key that this phone wasn't given, or wrongly. Not for each: two
   * members could make many, until the chat takes no more keys from this phone.
   */
  private claim(lacking: GroupKey) {
    if (this.claiming || Date.now() - this.claimedAt < CLAIM_AGAIN_AFTER) return this.claiming;
    this.claimedAt = Date.now();
    this.claiming = this.askFor(lacking)
      .catch(() => {})
      .finally(() => {
        this.claiming = undefined;
      });
    return this.claiming;
  }

  /**
   * Makes a key of its own, which doesn't lead to the one that is lacking: by that the colleagues see who
   * lacks it, and their next keys lead there. Once that has been done, looks whether they do.
   */
  private async askFor({ number }: GroupKey) {
    const isAsked = () => {
      const { wrongdoers, forWriting } = this.ring;
      const later = forWriting.present.filter((one) => one.key && one.number > number);
      return later.some(({ author }) => !wrongdoers.has(author));
    };
    await (isAsked() ? this.ring.readAgain() : this.renew(isAsked));
  }

  /** Makes another key for the same members, unless there is what is needed by now. */
  private renew(isEnough: () => boolean) {
    return this.ring.change((members) => members, isEnough);
  }

  private removeMembers(identities: string[]) {
    return this.ring.change((members) =>
      Object.fromEntries(
        Object.entries(members).filter(([identity]) => !identities.includes(identity)),
      ),
    );
  }
}
