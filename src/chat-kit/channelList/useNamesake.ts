import { useMemo } from 'react';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { looksLike } from '../../utils/looksLike';
import { useChatContext } from '../base/ChatContext';
import { useHeard } from '../base/useHeard';
import { givenNameOf, otherMembersOf } from '../channel/channelMembers';

/** Whether this group is called like another chat of the doctor. */
export const useNamesake = (channel: ChatChannel) => {
  const { client } = useChatContext();
  const name = useHeard(channel, () => givenNameOf(channel));
  // One text: they are compared when one has changed, not after each event.
  const others = useHeard(client, () =>
    Object.values((name && client?.activeChannels) || {})
      .filter((other) => other !== channel && !other.hasEnded)
      .map((other) => givenNameOf(other) ?? otherMembersOf(other)[0]?.user?.name)
      .join('\n'),
  );
  return useMemo(
    () => !!name && others.split('\n').some((other) => looksLike(name, other)),
    [name, others],
  );
};
