import { wait } from '../../utils/wait';
import type { Channel, DecryptedTexts } from './DecryptedTexts';
import { E3KitGroupId } from './E3KitGroupId';
import type { EThree } from './EThree';
import type { EThreeGroup } from './EThreeGroup';
import type { Cards } from './records';
import { withoutReplaced } from './withoutReplaced';

/** In milliseconds: so long each phone leaves it to the one before to let somebody in */
const TURN = 4000;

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
   * key differs from the one that this phone knows, it may be somebody else: he gets no keys before
   * the doctor has been told through `tellReplaced`.
   */
  async share(channel: Channel, tellReplaced: (identities: string[]) => void) {
    const group = await this.texts.groupOf(channel);
    const members = Object.keys(channel.state.members);
    await group?.keepOnly(members);
    const [cards] = await Promise.all([
      this.client.findUsers(members),
      // Somebody may have shown that he lacks a key, and nothing else tells this phone of it.
      group?.update().catch(() => {}),
    ]);
    const replaced = members.filter((member) => cards[member]?.changed);
    if (replaced.length > 0) tellReplaced(replaced);
    if (!group) return;
    if (!group.isKnownTo(Object.keys(cards))) await this.turn(channel, group);
    await group.add(cards);
  }

  /**
   * Gives the keys to members who lack them, if this phone has them. Resolves with whether
   * everybody has them now.
   */
  async shareWithNewcomers(channel: Channel) {
    // Don't create keys for an empty conversation: whoever writes first does that, for all members
    // at that time.
    const hasBegun = !!channel.state.messages?.length;
    const group = await (hasBegun
      ? this.texts.groupOf(channel)
      : this.client.getGroup(E3KitGroupId(channel.cid)));
    if (!group) return true;
    const newcomers = () =>
      Object.keys(channel.state.members).filter((member) => !group.isKnownTo([member]));
    if (newcomers().length > 0) await this.turn(channel, group);
    if (newcomers().length > 0)
      await group.add(withoutReplaced(await this.registered(newcomers())));
    return newcomers().length === 0;
  }

  private async registered(identities: string[]): Promise<Cards> {
    try {
      return await this.client.findUsers(identities);
    } catch (failure) {
      if ((failure as Error).name !== 'UsersNotFoundError') throw failure;
      return {};
    }
  }

  /**
   * One phone is enough to let newcomers in. The others wait, each a little longer than the one
   * before, in case that one is away after all.
   */
  private async turn({ state: { members } }: Channel, group: EThreeGroup) {
    const before = Object.keys(members).filter(
      (member) =>
        member < this.client.identity && members[member]?.user?.online && group.isKnownTo([member]),
    );
    if (before.length > 0) await wait(before.length * TURN);
  }
}
