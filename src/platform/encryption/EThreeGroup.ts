import { decryptSigned, encryptSigned, ID_LENGTH } from './cipher';
import { firstKeyOf, type GroupKey, makeGroupKey, readGroupKeys } from './groupKeys';
import type { PhoneKeys } from './PhoneKeys';
import type { Card, Cards, GroupRecord, KeyService } from './records';

/** What a group needs of the client that it belongs to. */
type GroupOwner = {
  readonly identity: string;
  readonly privateKey: string;
  readonly keys: PhoneKeys;
  readonly service: KeyService;
  forgetGroup(id: string): Promise<void>;
};

/** In milliseconds: the server may learn of a new key a little late, so ask again after this. */
const ASK_AGAIN_AFTER = 10_000;

const CIPHERTEXT = /^[\w-]{64,}$/;

export const keysOf = (cards: Cards) =>
  Object.fromEntries(Object.values(cards).map(({ identity, key }) => [identity, key]));

type Members = GroupKey['members'];

const isSame = (some: Members, others: Members) =>
  Object.keys(some).length === Object.keys(others).length &&
  Object.entries(some).every(([identity, key]) => others[identity] === key);

/**
 * The shared keys of one channel. Each change of the members adds a new key; all older ones are
 * kept, for older messages.
 */
export class EThreeGroup {
  readonly id: string;
  private keys: GroupKey[];
  private readonly owner: GroupOwner;
  private running?: Promise<void>;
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

  get initiator() {
    return this.keys[0]?.author ?? '';
  }

  private get newest() {
    const newest = this.keys.at(-1);
    if (!newest) throw new Error('The group has no key');
    return newest;
  }

  async encrypt(text: string) {
    const { identity, privateKey } = this.owner;
    const { id, key } = this.newest;
    return id + encryptSigned(text, this.signedParts(id, identity), privateKey, key);
  }

  async decrypt(ciphertext: string, sender: Card) {
    const groupKey = await this.findKeyFor(ciphertext);
    const senderKeys = [sender.key, ...sender.earlier].filter(
      (key) => key === groupKey.members[sender.identity],
    );
    const parts = this.signedParts(groupKey.id, sender.identity);
    return decryptSigned(ciphertext.slice(ID_LENGTH), parts, senderKeys, groupKey.key);
  }

  /**
   * The key that a text was encrypted with. Asks the server for newer ones if this phone doesn't
   * have it.
   */
  async findKeyFor(ciphertext: string) {
    if (!CIPHERTEXT.test(ciphertext)) throw new Error('The text is not encrypted');
    const id = ciphertext.slice(0, ID_LENGTH);
    const isMissing = Date.now() - (this.missing.get(id) ?? 0) < ASK_AGAIN_AFTER;
    if (!this.keyOf(id) && !isMissing) {
      const asked = this.running;
      await asked?.catch(() => {});
      // The request that was already under way may have been answered before the text was written.
      if (!this.keyOf(id)) await this.update();
      if (!this.keyOf(id)) this.missing.set(id, Date.now());
    }
    const groupKey = this.keyOf(id);
    if (groupKey) return groupKey;
    throw new Error('The text is of another group');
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

  /** Whether all these people have the newest key */
  isKnownTo(identities: string[]) {
    return identities.every((identity) => identity in this.newest.members);
  }

  /** Whether anybody else has the newest key, for example a former member */
  isKnownBeyond(identities: string[]) {
    return Object.keys(this.newest.members).some((member) => !identities.includes(member));
  }

  /** So that a log never contains the keys */
  toString() {
    return this.id;
  }

  toJSON() {
    return this.id;
  }

  private keyOf(id: string) {
    return this.keys.find((key) => key.id === id);
  }

  private signedParts(keyId: string, sender: string) {
    return ['text', this.id, keyId, sender];
  }

  private async refreshAndRemove() {
    const left = await this.refresh();
    if (left.length > 0) await this.removeMembers(left);
  }

  /** Loads the group's keys. Returns who has left the channel but still has the newest key. */
  private async refresh() {
    const record = await this.owner.service.loadGroup(this.id);
    if (!record) {
      await this.owner.forgetGroup(this.id);
      throw new Error('The group is gone');
    }
    const keys = await this.read(record);
    const isOlder = keys[0]?.id === this.keys[0]?.id && keys.length < this.keys.length;
    if (isOlder) throw new Error('The server lacks newer keys');
    await this.keep(keys);
    return record.left;
  }

  /**
   * Opens the keys from the server. They may belong to a new group that replaces this one, but only
   * if one of its members has created that.
   */
  private async read({ tickets }: GroupRecord) {
    try {
      const held = [this.keys[0]?.members, this.newest.members];
      return readGroupKeys(this.id, tickets, this.owner, ([first]) =>
        held.some((members) => first && members?.[first.author] === first.key),
      );
    } catch (failure) {
      // The group was created anew by somebody who wasn't a member. Forget it here, so that it is
      // loaded again as his group.
      if (firstKeyOf(tickets) !== this.keys[0]?.id) await this.owner.forgetGroup(this.id);
      throw failure;
    }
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
  private async change(next: (members: Members) => Members): Promise<void> {
    const { keys, owner } = this;
    const members = next(this.newest.members);
    if (isSame(members, this.newest.members)) return;
    const { groupKey, signed } = makeGroupKey(this.id, owner, members, keys);
    try {
      await owner.service.addTicket(this.id, signed);
    } catch (failure) {
      if ((failure as Error).name !== 'GroupTicketAlreadyExistsError') throw failure;
      await this.refresh();
      if (this.newest.id === keys.at(-1)?.id) throw failure;
      return this.change(next);
    }
    await this.keep([...keys, groupKey]);
  }

  private async keep(keys: GroupKey[]) {
    this.keys = keys;
    await this.owner.keys.setGroup(this.id, keys);
  }
}
