import type { Channel, DecryptedTexts } from './DecryptedTexts';
import { E3KitGroupId } from './E3KitGroupId';
import type { EThree } from './EThree';
import { withoutReplaced } from './withoutReplaced';

/** Hands the keys of the doctor's channels to those who belong there. */
export class KeySharing {
  private readonly client: EThree;
  private readonly texts: Pick<DecryptedTexts, 'groupOf'>;

  constructor(client: EThree, texts: Pick<DecryptedTexts, 'groupOf'>) {
    this.client = client;
    this.texts = texts;
  }

  /**
   * Gives the channel's keys to members who came after they were made, and new ones to all when
   * somebody has left. Who has another key than the phone knows may be somebody else: he gets none
   * before the doctor is told.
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
   * Gives the keys to members who don't have them, if this phone has them itself. Tells whether
   * everybody has them now.
   */
  async shareWithNewcomers(channel: Channel) {
    const { cid, state } = channel;
    // Whoever writes first makes the keys of a conversation, for all who are there then.
    const hasBegun = !!state.messages?.length;
    const group = await (hasBegun
      ? this.texts.groupOf(channel)
      : this.client.getGroup(E3KitGroupId(cid)));
    const isComplete = () => !group || group.isKnownTo(Object.keys(state.members));
    if (!isComplete()) await this.share(channel);
    return isComplete();
  }
}
