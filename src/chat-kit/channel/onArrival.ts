import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatEvent } from '../../platform/chat/records';

const hasCome = ({ type, user, online }: ChatEvent) =>
  (type === 'watchers.changed' && online) || (type === 'user.presence.changed' && user?.online);

/**
 * Calls `check` when another member comes online, opens the conversation, or types for the first
 * time since then. A failed check is repeated at his next sign of life.
 */
export const onArrival = (
  channel: Pick<ChatChannel, 'on' | 'state' | 'ownId'>,
  check: () => Promise<unknown>,
) => {
  const checked = new Set<string>();
  return channel.on((event) => {
    const id = event.user?.id;
    if (!id || id === channel.ownId || !channel.state.members[id]) return;
    if (hasCome(event)) checked.delete(id);
    else if (event.type !== 'typing.start') return;
    if (checked.has(id)) return;
    checked.add(id);
    check().catch(() => checked.delete(id));
  });
};
