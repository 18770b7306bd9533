import { createStore } from 'zustand/vanilla';
import { whenIdle } from '../../utils/whenIdle';
import { E3KitGroupId } from './E3KitGroupId';
import type { EThree } from './EThree';
import type { EThreeGroup } from './EThreeGroup';
import { initAndLoadGroup } from './groupOperations';
import { KeySharing } from './KeySharing';
import type { Cards } from './records';
import { TextsInSight } from './TextsInSight';

export type DecryptedText = { text: string } | { failure: Error };

export type Message = { id: string; text?: string; user?: { id: string } };
export type Channel = {
  cid: string;
  data?: { created_by?: { id: string } };
  state: { members: Record<string, { role?: string }>; messages?: { user?: { id: string } }[] };
};

const AT_ONCE = 3;

/** Whose group counts as that of the channel */
const ownerOf = ({ state: { members } }: Channel) =>
  Object.keys(members).find((member) => members[member]?.role === 'owner');

/** Who must have been there, as he has founded the channel or written in it. */
const formerMembers = ({ data, state: { members, messages = [] } }: Channel) => {
  const people = [data?.created_by, ...messages.map(({ user }) => user)].map((one) => one?.id);
  return [...new Set(people)].filter((id) => id !== undefined && !(id in members)) as string[];
};

/**
 * The texts of messages, each decrypted once and remembered as long as the encryption of the
 * signed-in doctor lives. Whoever draws a message reads here, and is told when that changes.
 */
export class DecryptedTexts {
  /**
   * Whether the doctor holds the keys of a channel, by cid. Who has joined gets them from a
   * colleague's phone; of other channels it isn't known yet.
   */
  readonly hasKeys = createStore<Record<string, boolean | undefined>>(() => ({}));
  /** The new keys of people whom the phone knows by another one, as their texts have shown */
  readonly replaced = createStore<Record<string, string>>(() => ({}));
  readonly sharing: KeySharing;
  private readonly client: EThree;
  private readonly inSight = new TextsInSight(this);
  /** By message, then by ciphertext: an edited one may stand quoted as it was. */
  private readonly known = new Map<string, Map<string | undefined, DecryptedText>>();
  private readonly running = new Map<string, Promise<DecryptedText>>();
  private readonly groups = new Map<string, Promise<EThreeGroup | undefined>>();
  private readonly waiting: (() => void)[] = [];
  private wanted = new Set<string>();
  private readonly asked = new Map<string, Promise<Cards>>();
  private answer?: Promise<Cards>;

  constructor(client: EThree) {
    this.client = client;
    this.sharing = new KeySharing(client, this);
  }

  /** Nothing while it hasn't been tried. */
  read({ id, text }: Message) {
    return this.known.get(id)?.get(text);
  }

  /** Decrypts what somebody looks at, until it can be read or he looks elsewhere. */
  watch(message: Message, channel: Channel, onChange: () => void) {
    return this.inSight.add({ message, channel, onChange });
  }

  /** For when there is a connection again */
  tryAgain() {
    void this.inSight.tryAgain();
  }

  /** Never fails; what couldn't be decrypted before is tried again. */
  decrypt(message: Message, channel: Channel) {
    const held = this.read(message);
    if (held && 'text' in held) return Promise.resolve(held);
    const { id, text: ciphertext } = message;
    const key = `${id} ${ciphertext}`;
    const running = this.running.get(key) ?? this.open(message, channel);
    this.running.set(key, running);
    return running.then((result) => {
      if (this.running.delete(key)) this.remember(message, result);
      return result;
    });
  }

  /** The channel's keys, loaded once for all who ask; they are made if nobody has done it yet. */
  groupOf(channel: Channel) {
    const { cid } = channel;
    const held = this.groups.get(cid);
    if (held) return held;
    const group = this.findGroup(channel);
    this.groups.set(cid, group);
    // The client holds it from then on, as long as it is good.
    const forget = () => this.groups.delete(cid);
    group.then(forget, forget);
    return group;
  }

  /** Fetches what these texts are read with, so that it is there when the connection isn't. */
  async prepare(messages: Message[], channel: Channel) {
    // Whoever has just heard of a channel doesn't know yet whose keys these are.
    if (messages.length === 0 || Object.keys(channel.state.members).length === 0) return;
    const people = new Set([ownerOf(channel), ...messages.map(({ user }) => user?.id)]);
    const strangers = [...people].flatMap((id) => (id && !this.client.knownCardOf(id) ? id : []));
    // All in one question, before each group asks for its owner.
    await Promise.allSettled(strangers.map((id) => this.findCards(id)));
    const group = await this.groupOf(channel);
    await Promise.all(messages.map(({ text = '' }) => group?.findKeyFor(text)));
  }

  private remember(message: Message, result: DecryptedText) {
    const before = this.read(message);
    if (before && 'failure' in before && 'failure' in result)
      if (before.failure.name === result.failure.name) return;
    const versions = this.known.get(message.id) ?? new Map();
    this.known.set(message.id, versions.set(message.text, result));
    this.inSight.tell(message, result);
  }

  private async findGroup(channel: Channel) {
    const { cid, state } = channel;
    const id = E3KitGroupId(cid);
    let group = await this.client.getGroup(id);
    if (!group) {
      await this.turn();
      group =
        (await initAndLoadGroup(id, ownerOf(channel), state.members, formerMembers(channel))) ??
        null;
      // Without a connection nobody knows whether he has been let in.
      if (!group) await this.client.findUsers([this.client.identity]);
    }
    const hasKeys = !!group;
    const had = this.hasKeys.getState()[cid];
    if (had !== hasKeys) this.hasKeys.setState({ [cid]: hasKeys });
    if (had === false && hasKeys) this.tryAgain();
    return group ?? undefined;
  }

  /**
   * Loading keys takes a phone's whole attention, which belongs to the scrolling while rows fly by.
   * Whoever asks last is still on the screen and comes first.
   */
  private turn() {
    return new Promise<void>((resolve) => {
      this.waiting.push(resolve);
      if (this.waiting.length === 1) this.letIn();
    });
  }

  private letIn() {
    whenIdle(() => {
      for (const begin of this.waiting.splice(-AT_ONCE)) begin();
      if (this.waiting.length > 0) this.letIn();
    });
  }

  private async open({ text = '', user }: Message, channel: Channel): Promise<DecryptedText> {
    try {
      const group = await this.groupOf(channel);
      if (!group || !user) throw new Error('The group or the sender is missing');
      return { text: await this.decryptFrom(group, text, user.id) };
    } catch (failure) {
      // Who was away from the channel for some time finds out here that his keys are no good.
      if (this.hasKeys.getState()[channel.cid]) await this.groupOf(channel).catch(() => {});
      return { failure: failure as Error };
    }
  }

  /** The phone knows most people's keys; the server is asked about the others and about new keys. */
  private async decryptFrom(group: EThreeGroup, text: string, identity: string) {
    const known = this.client.knownCardOf(identity);
    if (known) {
      try {
        return await group.decrypt(text, known);
      } catch {}
    }
    const card = (await this.findCards(identity))[identity];
    if (!card) throw new Error('The sender has no key');
    const read = await group.decrypt(text, card);
    if (card.changed) this.replaced.setState({ [identity]: card.key });
    return read;
  }

  /** One request for all who are asked about at the same time, and no second while it is on its way. */
  private findCards(identity: string) {
    const asked = this.asked.get(identity);
    if (asked) return asked;
    this.wanted.add(identity);
    this.answer ??= new Promise((resolve) => setTimeout(resolve)).then(() => {
      const identities = [...this.wanted];
      this.wanted = new Set();
      this.answer = undefined;
      return this.client.findUsers(identities);
    });
    const answer = this.answer.finally(() => this.asked.delete(identity));
    this.asked.set(identity, answer);
    return answer;
  }
}
