import { createStore } from 'zustand/vanilla';
import { idleTurns } from '../../utils/idleTurns';
import { tameText } from '../../utils/tameText';
import { CardRequests } from './CardRequests';
import { E3KitGroupId } from './E3KitGroupId';
import type { EThree } from './EThree';
import type { EThreeGroup } from './EThreeGroup';
import { readEdited } from './editedText';
import { initAndLoadGroup } from './groupOperations';
import { KeySharing } from './KeySharing';
import { TextsInSight } from './TextsInSight';

export type DecryptedText = { text: string; isEdited?: boolean } | { failure: Error };

export type Message = { id: string; text?: string; user?: { id: string } };
export type Channel = {
  cid: string;
  data?: { created_by?: { id: string } };
  state: {
    members: Record<string, { role?: string; user?: { online?: boolean } }>;
    messages?: { user?: { id: string } }[];
  };
  /** Loads its present members, among others */
  catchUp?(): Promise<unknown>;
};

/** How many channels' keys are loaded at the same time */
const AT_ONCE = 3;

/**
 * An edited message may still be quoted with its old text. Its channel and author belong to it: else
 * a colleague could put words of his own under another one's name.
 */
const keyOf = ({ id, text, user }: Message, { cid }: Channel) => `${cid} ${id} ${user?.id} ${text}`;

/** The channel's owner, whose encryption group is the right one for the channel */
const ownerOf = ({ state: { members } }: Channel) =>
  Object.keys(members).find((member) => members[member]?.role === 'owner');

/** People who aren't members any more but have created the channel or written in it */
const formerMembers = ({ data, state: { members, messages = [] } }: Channel) => {
  const people = [data?.created_by, ...messages.map(({ user }) => user)].map((one) => one?.id);
  return [...new Set(people)].filter((id) => id !== undefined && !(id in members)) as string[];
};

/**
 * Cache of decrypted messages. Each text is decrypted once and kept in memory until the sign-out.
 * Components read it while rendering, and use `watch` to hear of changes.
 */
export class DecryptedTexts {
  /**
   * By cid, whether the doctor has the present keys of a channel. A new member gets them from a
   * colleague's phone. Undefined while it isn't known.
   */
  readonly hasKeys = createStore<Record<string, boolean | undefined>>(() => ({}));
  /**
   * New public keys of people whom this phone knows by another key, noticed when reading their
   * messages
   */
  readonly replaced = createStore<Record<string, string>>(() => ({}));
  readonly sharing: KeySharing;
  private readonly client: EThree;
  private readonly inSight = new TextsInSight(this);
  private readonly known = new Map<string, DecryptedText>();
  private readonly running = new Map<string, Promise<DecryptedText>>();
  private readonly groups = new Map<string, Promise<EThreeGroup | undefined>>();
  private readonly loading = new Map<string, Promise<EThreeGroup | undefined>>();
  private readonly turn = idleTurns(AT_ONCE);
  private readonly cards: CardRequests;
  /** Counts the reasons to try again what couldn't be read. */
  private occasions = 0;

  constructor(client: EThree) {
    this.client = client;
    this.cards = new CardRequests(client);
    this.sharing = new KeySharing(client, this);
  }

  /** The decrypted text or the failure; nothing if it hasn't been tried yet. */
  read(message: Message, channel: Channel) {
    return this.known.get(keyOf(message, channel));
  }

  /**
   * Decrypts a message on the screen, and keeps trying until it can be read or is no longer shown.
   */
  watch(message: Message, channel: Channel, onChange: () => void) {
    return this.inSight.add({ message, channel, onChange });
  }

  /** Call this when there is a connection again. */
  tryAgain() {
    this.occasions += 1;
    void this.inSight.tryAgain();
  }

  /**
   * Decrypts a message, again if it has failed before. Never rejects: the failure is part of the
   * result.
   */
  decrypt(message: Message, channel: Channel) {
    const key = keyOf(message, channel);
    const held = this.known.get(key);
    if (held && 'text' in held) return Promise.resolve(held);
    const running = this.running.get(key) ?? this.open(message, channel);
    this.running.set(key, running);
    return running.then((result) => {
      if (this.running.delete(key)) this.remember(message, channel, result);
      return result;
    });
  }

  /**
   * The channel's encryption group. It is created if nobody has done so; calls at the same time
   * share one request.
   */
  groupOf(channel: Channel) {
    const { cid } = channel;
    const held = this.groups.get(cid);
    if (held) return held;
    const group = this.findGroup(channel);
    this.groups.set(cid, group);
    // From now on the client keeps it, for as long as it is valid.
    const forget = () => this.groups.delete(cid);
    group.then(forget, forget);
    return group;
  }

  /**
   * Loads the keys for these messages ahead, so that they can be read later without a connection.
   */
  async prepare(messages: Message[], channel: Channel) {
    // Without the list of members we don't know the owner, whose group it has to be.
    if (messages.length === 0 || Object.keys(channel.state.members).length === 0) return;
    const people = new Set([ownerOf(channel), ...messages.map(({ user }) => user?.id)]);
    const strangers = [...people].flatMap((id) => (id && !this.client.knownCardOf(id) ? id : []));
    // Ask for everybody in one request here; otherwise each group would ask for its owner by
    // itself.
    await Promise.allSettled(strangers.map((id) => this.cards.find(id)));
    const group = await this.groupOf(channel);
    await Promise.all(messages.map(({ text = '', user }) => group?.findKeyFor(text, user?.id)));
  }

  private remember(message: Message, channel: Channel, result: DecryptedText) {
    const before = this.read(message, channel);
    if (before && 'failure' in before && 'failure' in result)
      if (before.failure.name === result.failure.name) return;
    this.known.set(keyOf(message, channel), result);
    this.inSight.tell(message, result);
  }

  private async findGroup(channel: Channel) {
    const { cid } = channel;
    const held = await this.client.getGroup(E3KitGroupId(cid));
    if (held && !held.isShutOut) {
      this.setHasKeys(cid, true);
      return held;
    }
    const loading = this.loading.get(cid) ?? this.loadGroup(channel);
    this.loading.set(cid, loading);
    const end = () => this.loading.delete(cid);
    loading.then(end, end);
    // With the keys of former days, old texts can be read meanwhile.
    return held ?? loading;
  }

  /**
   * One request for the channels that are loaded together: otherwise each group would ask for its owner
   * by itself, and browsers send the same question one after the other.
   */
  private async knowOwnerOf(channel: Channel) {
    const owner = ownerOf(channel);
    if (!owner || this.client.knownCardOf(owner)) return;
    await this.cards.find(owner).catch((failure: Error) => {
      if (failure.name !== 'UsersNotFoundError') throw failure;
    });
  }

  private async loadGroup(channel: Channel) {
    const { cid } = channel;
    await this.turn();
    await this.knowOwnerOf(channel);
    const load = () =>
      initAndLoadGroup(
        E3KitGroupId(cid),
        ownerOf(channel),
        channel.state.members,
        formerMembers(channel),
      );
    const group = await load().catch(async (failure: Error) => {
      if (failure.name !== 'NotAllowedError') throw failure;
      // Somebody may have joined of whom this phone hasn't heard: nobody may be left out.
      await channel.catchUp?.();
      return load();
    });
    // This fails without a connection: then we must not conclude that the doctor has no keys.
    if (!group) await this.client.findUsers([this.client.identity]);
    this.setHasKeys(cid, !!group && !group.isShutOut);
    return group;
  }

  private setHasKeys(cid: string, hasKeys: boolean) {
    const had = this.hasKeys.getState()[cid];
    if (had !== hasKeys) this.hasKeys.setState({ [cid]: hasKeys });
    if (had === false && hasKeys) this.tryAgain();
  }

  private async open(
    message: Message,
    channel: Channel,
    isSecondTry = false,
  ): Promise<DecryptedText> {
    const { text = '', user } = message;
    const { occasions } = this;
    try {
      const group = await this.groupOf(channel);
      if (!group || !user) throw new Error('The group or the sender is missing');
      const written = await this.decryptFrom(group, text, user.id);
      return readEdited(tameText(written));
    } catch (failure) {
      // If the doctor was removed and let in again, this is where we notice that his old keys no
      // longer work.
      if (this.hasKeys.getState()[channel.cid]) await this.groupOf(channel).catch(() => {});
      // The keys may have come just now, and the next try would be half a minute away.
      if (occasions !== this.occasions && !isSecondTry) return this.open(message, channel, true);
      return { failure: failure as Error };
    }
  }

  /**
   * Tries the sender's key that the phone knows. Only if that fails is the server asked for a new
   * one.
   */
  private async decryptFrom(group: EThreeGroup, text: string, identity: string) {
    const known = this.client.knownCardOf(identity);
    if (known) {
      try {
        return await group.decrypt(text, known);
      } catch {}
    }
    const card = (await this.cards.find(identity))[identity];
    if (!card) throw new Error('The sender has no key');
    const read = await group.decrypt(text, card);
    if (card.changed) this.replaced.setState({ [identity]: card.key });
    return read;
  }
}
