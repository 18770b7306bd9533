import { taskQueue } from '../../utils/taskQueue';
import type { KeyValueStorage } from '../secrets/sealed';
import type { GroupKey } from './groupKeys';
import { keepGroupKeys, keptGroupKeys } from './keptGroupKeys';
import type { Card } from './records';

type Held = {
  privateKey?: string;
  /** A key that was sent to the service but isn't confirmed yet */
  offeredKey?: string;
  hasBackup?: boolean;
  /** The public key by which this phone knows each person */
  known: Record<string, string>;
  /** Their older and newer public keys, so that texts of any time can be read without a network */
  others?: Record<string, string[]>;
  /** Those of them that the service has named only later, and the doctor has yet to be told of */
  doubted?: Record<string, string[]>;
  groups: string[];
};

const nothing = (): Held => ({ known: {}, groups: [] });

/** All keys that a phone holds for one identity, in a storage that encrypts them. */
export class PhoneKeys {
  private held: Held;
  /** One write after the other, so that the last one wins */
  private readonly write = taskQueue();
  private readonly storage: KeyValueStorage;
  private readonly place: string;

  private constructor(storage: KeyValueStorage, place: string, held: Held) {
    this.storage = storage;
    this.place = place;
    this.held = held;
  }

  static async open(storage: KeyValueStorage, identity: string) {
    const place = `encryption.${identity}`;
    const text = await storage.getItem(place);
    return new PhoneKeys(storage, place, text ? JSON.parse(text) : nothing());
  }

  get privateKey() {
    return this.held.privateKey;
  }

  get offeredKey() {
    return this.held.offeredKey;
  }

  async offer(key: string) {
    this.held.offeredKey = key;
    await this.save();
  }

  get hasBackup() {
    return !!this.held.hasBackup;
  }

  async setBackedUp() {
    this.held.hasBackup = true;
    await this.save();
  }

  /**
   * Stores the doctor's private key. If it is a new one, everything that belongs to the old one is
   * deleted.
   */
  async setPrivateKey(privateKey: string) {
    if (this.held.privateKey !== privateKey) await this.clear();
    this.held.privateKey = privateKey;
    this.held.offeredKey = undefined;
    await this.save();
  }

  knownKeyOf(identity: string) {
    return this.held.known[identity];
  }

  otherKeysOf(identity: string) {
    return this.held.others?.[identity] ?? [];
  }

  doubtedKeysOf(identity: string) {
    return this.held.doubted?.[identity] ?? [];
  }

  /**
   * Remembers all keys on these cards. A key that is new on the card of somebody known may be
   * somebody else's, also when it is said to be an earlier one: it stays in doubt until `know`.
   */
  async see(cards: Card[]) {
    const { known, others = {}, doubted = {} } = this.held;
    let hasNews = false;
    for (const { identity, key, earlier } of cards) {
      const isStranger = !known[identity];
      known[identity] ??= key;
      const before = this.otherKeysOf(identity);
      const now = [key, ...earlier].filter((other) => other !== known[identity]);
      if (!isStranger && now.join() === before.join()) continue;
      hasNews = true;
      others[identity] = now;
      const unheardOf = isStranger ? [] : now.filter((other) => !before.includes(other));
      if (unheardOf.length > 0) doubted[identity] = [...this.doubtedKeysOf(identity), ...unheardOf];
    }
    if (!hasNews) return;
    Object.assign(this.held, { others, doubted });
    await this.save();
  }

  /** Takes these for the present keys of their owners, and leaves no doubt about them. */
  async know(keys: Record<string, string>) {
    const { known, others = {}, doubted = {} } = this.held;
    const news = Object.entries(keys).filter(
      ([identity, key]) => key !== known[identity] || doubted[identity],
    );
    if (news.length === 0) return;
    for (const [identity, key] of news) {
      const before = [known[identity] ?? key, ...this.otherKeysOf(identity)];
      others[identity] = before.filter((other) => other !== key);
      known[identity] = key;
      delete doubted[identity];
    }
    Object.assign(this.held, { others, doubted });
    await this.save();
  }

  async group(id: string): Promise<GroupKey[] | undefined> {
    if (!this.held.groups.includes(id)) return undefined;
    // If it can't be read, it is loaded from the server again.
    const text = await this.storage.getItem(this.placeOf(id)).catch(() => null);
    return text ? keptGroupKeys(text) : undefined;
  }

  async setGroup(id: string, keys: GroupKey[]) {
    // The doctor may have signed out meanwhile; the same is checked again below, before the write.
    if (!this.privateKey) return;
    if (!this.held.groups.includes(id)) {
      this.held.groups.push(id);
      await this.save();
    }
    await this.write(async () => {
      if (this.held.groups.includes(id))
        await this.storage.setItem(this.placeOf(id), keepGroupKeys(keys));
    });
  }

  async removeGroup(id: string) {
    this.held.groups = this.held.groups.filter((group) => group !== id);
    await this.write(() => this.storage.removeItem(this.placeOf(id)));
    await this.save();
  }

  async clear() {
    const places = [...this.held.groups.map((id) => this.placeOf(id)), this.place];
    this.held = nothing();
    await this.write(async () => {
      await Promise.all(places.map((place) => this.storage.removeItem(place)));
      // Also groups that only another browser tab has stored
      await this.storage.removeAll?.(this.placeOf(''));
    });
  }

  private placeOf(group: string) {
    return `${this.place}.${group}`;
  }

  private save() {
    return this.write(async () => {
      if (this.privateKey ?? this.offeredKey)
        await this.storage.setItem(this.place, JSON.stringify(this.held));
    });
  }
}
