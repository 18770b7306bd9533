import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatEvent } from '../../platform/chat/records';
import { useHeard } from '../base/useHeard';
import { kitText } from '../texts/kitText';

type Typing = {
  typing: Record<string, ChatEvent>;
  ownId?: string;
  /** The message whose thread is open; without one the channel itself counts. */
  thread?: { id: string };
};

/** The names of the others who write at this place. */
export const filterTypingUsers = ({ typing, ownId, thread }: Typing) =>
  Object.values(typing)
    .filter(({ user, parent_id }) => user?.id !== ownId && parent_id === thread?.id)
    .flatMap(({ user }) => user?.name || user?.id || []);

/** Says who writes, and is empty when nobody does. */
export const useTypingString = (channel: ChatChannel, thread?: { id: string }) => {
  const typing = useHeard(channel, () => channel.state.typing);
  const [firstUser, ...others] = filterTypingUsers({ typing, ownId: channel.ownId, thread });
  if (!firstUser) return '';
  if (others.length === 0) return kitText('{{ user }} is typing', { user: firstUser });
  return kitText('{{ firstUser }} and {{ nonSelfUserLength }} more are typing', {
    firstUser,
    nonSelfUserLength: others.length,
  });
};
