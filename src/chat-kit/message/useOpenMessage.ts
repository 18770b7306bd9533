import { Keyboard } from 'react-native';
import type { ChatMessage } from '../../platform/chat/records';
import { type OpenMessage, useCover } from '../attachments/cover';
import { nativeHandlers } from '../base/nativeHandlers';
import { useHeard } from '../base/useHeard';
import { useChannelContext } from '../channel/ChannelContext';
import { useThreadId } from '../channel/ThreadContext';

/** Nothing can be done with a message that is gone, or that waits for an answer of its own. */
const isOpenable = ({ type, attachments = [] }: ChatMessage) =>
  type !== 'deleted' && !attachments.some(({ actions }) => actions?.length);

/** Opens a message above the conversation, in one of the views of `OpenMessage`. */
export const useOpenMessage = (message: ChatMessage) => {
  const { channel } = useChannelContext();
  const cover = useCover();
  const threadId = useThreadId();
  // What couldn't be sent can still be deleted.
  const isFrozen = useHeard(channel, () => !!channel.data.frozen) && message.status !== 'failed';
  const open = (view: OpenMessage['view']) => () => {
    if (view === 'actions') nativeHandlers.triggerHaptic('impactMedium');
    Keyboard.dismiss();
    cover.setState({ message: { message, threadId, view } });
  };
  return {
    openActions: isFrozen || !isOpenable(message) ? undefined : open('actions'),
    openReactions: open('reactions'),
    openText: open('text'),
  };
};
