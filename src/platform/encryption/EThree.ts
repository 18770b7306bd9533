import type { KeyValueStorage } from '../secrets/sealed';
import {
  decryptSigned,
  decryptWithPassword,
  encryptSigned,
  encryptWithPassword,
  newKey,
  publicKeyOf,
  seal,
  unseal,
} from './cipher';
import { EThreeGroup, keysOf } from './EThreeGroup';
import { PhoneKeys } from './PhoneKeys';
import type { Card, Cards, KeyService } from './records';
import { type GetToken, identityOf, remoteKeyService } from './remoteKeyService';
import { sodium } from './sodium';

const named = (name: string, message: string) => Object.assign(new Error(message), { name });

const isCard = (cards: Card | Cards): cards is Card => typeof cards.identity === 'string';

/**
 * The end-to-end encryption of one person on one phone: his private key, other people's public keys
 * ("cards"), and the keys of his channels ("groups").
 */
export class EThree {
  readonly identity: string;
  readonly keys: PhoneKeys;
  readonly service: KeyService;
  private readonly groups = new Map<string, EThreeGroup>();

  private constructor(identity: string, keys: PhoneKeys, service: KeyService) {
    this.identity = identity;
    this.keys = keys;
    this.service = service;
  }

  /** The client of whomever the token names. */
  static async initialize(
    getToken: GetToken,
    { storage, address }: { storage: KeyValueStorage; address: string },
  ) {
    const identity = identityOf(await getToken());
    return EThree.open(identity, remoteKeyService(address, getToken), storage);
  }

  static async open(identity: string, service: KeyService, storage: KeyValueStorage) {
    await sodium.ready;
    return new EThree(identity, await PhoneKeys.open(storage, identity), service);
  }

  get privateKey() {
    const { privateKey } = this.keys;
    if (!privateKey) throw new Error('This phone holds no private key');
    return privateKey;
  }

  /**
   * Whether this phone has the doctor's valid private key. One that was replaced on another phone
   * doesn't count.
   */
  async hasLocalPrivateKey() {
    const { privateKey } = this.keys;
    if (!privateKey) return false;
    // If the service doesn't answer, a key that it has confirmed before counts as valid.
    try {
      const [card] = await this.service.findCards([this.identity]);
      return card?.key === publicKeyOf(privateKey);
    } catch {
      return true;
    }
  }

  async register() {
    const key = this.keys.privateKey ?? this.keys.offeredKey ?? newKey();
    // Store the key before sending it: if the reply is lost, the same key is registered again.
    await this.keys.offer(key);
    try {
      await this.service.register(publicKeyOf(key));
    } catch (failure) {
      if ((failure as Error).name === 'IdentityAlreadyExistsError') await this.cleanup();
      throw failure;
    }
    // Unless the doctor has signed out meanwhile
    if (this.keys.offeredKey === key) await this.keys.setPrivateKey(key);
  }

  /**
   * Without a backup, a sign-out would destroy the key for good, because it deletes it from the
   * phone.
   */
  get hasBackup() {
    return this.keys.hasBackup;
  }

  async backupPrivateKey(password: string) {
    await this.saveBackup(this.privateKey, password);
    await this.keys.setBackedUp();
  }

  async restorePrivateKey(password: string) {
    await this.takeKey(await this.openBackup(password));
    await this.keys.setBackedUp();
  }

  async changePassword(oldPassword: string, newPassword: string) {
    await this.saveBackup(await this.openBackup(oldPassword), newPassword);
  }

  async resetPrivateKeyBackup() {
    await this.service.deleteBackup();
  }

  async rotatePrivateKey() {
    const privateKey = newKey();
    await this.service.replaceKey(publicKeyOf(privateKey));
    await this.takeKey(privateKey);
  }

  /** Nothing of this identity stays on the phone. */
  async cleanup() {
    this.groups.clear();
    await this.keys.clear();
  }

  async unregister() {
    await this.service.unregister();
    await this.cleanup();
  }

  /** Of several identities, those that are registered. */
  findUsers(identity: string): Promise<Card>;
  findUsers(identities: string[]): Promise<Cards>;
  findUsers(identities: string | string[]): Promise<Card | Cards>;
  async findUsers(identities: string | string[]) {
    const asked = [identities].flat();
    const found = await this.service.findCards(asked);
    const ofThem = found.filter(({ identity }) => asked.includes(identity));
    await this.keys.see(ofThem);
    const cards = ofThem.map((card): Card => {
      const isSame = this.keys.knownKeyOf(card.identity) === card.key;
      const isSure = this.keys.doubtedKeysOf(card.identity).length === 0;
      return isSame && isSure ? card : { ...card, changed: true };
    });
    const [first] = cards;
    if (!first) throw named('UsersNotFoundError', 'Nobody of these is registered');
    if (typeof identities === 'string') return first;
    return Object.fromEntries(cards.map((card) => [card.identity, card]));
  }

  /** The card as this phone remembers it */
  knownCardOf(identity: string): Card | undefined {
    const key = this.keys.knownKeyOf(identity);
    return key ? { identity, key, earlier: this.keys.otherKeysOf(identity) } : undefined;
  }

  async createGroup(id: string, participants: Cards) {
    const ownKey = publicKeyOf(this.privateKey);
    // A group signed with a key that was replaced meanwhile couldn't be checked by anybody, and the
    // channel would be unusable.
    if ((participants[this.identity]?.key ?? ownKey) !== ownKey)
      throw new Error('The service knows the doctor by another key');
    const group = await this.groupFor(id);
    await group.begin({ ...keysOf(participants), [this.identity]: ownKey });
    return this.keepGroup(group);
  }

  /**
   * Loads a group from the server. At least one of its keys must be signed by one of the `trusted`
   * people: whoever adds a member has checked the earlier keys. An earlier key that only the service
   * ascribes to somebody whose present one is known doesn't count.
   */
  async loadGroup(id: string, trusted: Card | Cards) {
    const cards = isCard(trusted) ? { [trusted.identity]: trusted } : trusted;
    const group = await this.groupFor(id);
    await group.load((signers) =>
      signers.some(({ author, key = '' }) => {
        const card = cards[author];
        if (!card) return false;
        const isKnown = card.key === this.keys.knownKeyOf(author);
        const doubted = isKnown ? this.keys.doubtedKeysOf(author) : [];
        return [card.key, ...card.earlier].includes(key) && !doubted.includes(key);
      }),
    );
    return this.keepGroup(group);
  }

  /** The phone's own copy. */
  async getGroup(id: string) {
    if (!this.groups.has(id)) {
      const keys = await this.keys.group(id);
      if (keys && !this.groups.has(id)) this.groups.set(id, new EThreeGroup(id, keys, this));
    }
    return this.groups.get(id) ?? null;
  }

  async deleteGroup(id: string) {
    await this.service.deleteGroup(id);
    this.groups.delete(id);
    await this.keys.removeGroup(id);
  }

  /** Encrypts a text for these readers only, without a group. */
  async authEncrypt(text: string, readers: Card[]) {
    const key = newKey();
    const sealed = Object.fromEntries(readers.map((card) => [card.identity, seal(key, card.key)]));
    const parts = ['letter', this.identity, ...Object.keys(sealed)];
    const box = encryptSigned(text, parts, this.privateKey, key);
    return sodium.to_base64(JSON.stringify({ sealed, box }));
  }

  async authDecrypt(ciphertext: string, sender: Card) {
    const { sealed, box } = JSON.parse(sodium.to_string(sodium.from_base64(ciphertext)));
    const key = unseal(sealed[this.identity], this.privateKey);
    const parts = ['letter', sender.identity, ...Object.keys(sealed)];
    return decryptSigned(box, parts, [sender.key, ...sender.earlier], key);
  }

  /** So that a log never contains the keys */
  toString() {
    return this.identity;
  }

  toJSON() {
    return this.identity;
  }

  /** The service refuses this if another phone has replaced the key. */
  private saveBackup(privateKey: string, password: string) {
    const backup = encryptWithPassword(privateKey, password);
    return this.service.saveBackup(backup, publicKeyOf(privateKey));
  }

  private async openBackup(password: string) {
    const backup = await this.service.loadBackup();
    if (!backup) throw named('PrivateKeyNoBackupError', 'There is no backup of the private key');
    try {
      return decryptWithPassword(backup, password);
    } catch {
      throw named('WrongPasswordError', 'The password does not open the backup');
    }
  }

  private async takeKey(privateKey: string) {
    this.groups.clear();
    await this.keys.setPrivateKey(privateKey);
  }

  private async groupFor(id: string) {
    return (await this.getGroup(id)) ?? new EThreeGroup(id, [], this);
  }

  private keepGroup(group: EThreeGroup) {
    this.groups.set(group.id, group);
    return group;
  }
}
