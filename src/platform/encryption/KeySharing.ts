import type { Channel, DecryptedTexts } from './DecryptedTexts';
import { E3KitGroupId } from './E3KitGroupId';
import type { EThree } from './EThree';
import { withoutReplaced } from './withoutReplaced';

/** Gives the keys of the doctor's channels to their members. */
export class KeySharing {
  private readonly client: EThree;
  private readonly texts: Pick<DecryptedTexts, 'groupOf'>;

  constructor(client: EThree, texts: Pick<DecryptedTexts, 'groupOf'>) {
    this.client = client;
    this.texts = texts;
  }

  /**
   * Gives the keys to new members, and makes a new key if somebody has left. If a member's public
   * key differs from the one that this phone knows, it may be somebody else: he gets no keys unless
   * the doctor is told through `tellReplaced`.
   */
  async share(channel: Channel, tellReplaced?: (identities: string[]) => void) {
    const group = await this.texts.groupOf(channel);
    const members = Object.keys(channel.state.members);
    if (group?.isKnownBeyond(members)) await group.update();
    const cards = await this.client.findUsers(members);
    const replaced = members.filter((member) => cards[member]?.changed);
    if (replaced.length > 0) tellReplaced?.(replaced);
    await group?.add(tellReplaced ? cards : withoutReplaced(cards));
  }

  /**
   * Gives the keys to members who lack them, if this phone has them. Resolves with whether
   * everybody has them now.
   */
  async shareWithNewcomers(channel: Channel) {
    const { cid, state } = channel;
    // Don't create keys for an empty conversation: whoever writes first does that, for all members
    // at that time.
    const hasBegun = !!state.messages?.length;
    const group = await (hasBegun
      ? this.texts.groupOf(channel)
      : this.client.getGroup(E3KitGroupId(cid)));
    const isComplete = () => !group || group.isKnownTo(Object.keys(state.members));
    if (!isComplete()) await this.share(channel);
    return isComplete();
  }
}
