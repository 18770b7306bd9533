/*
 * Provides the contexts that the parts of an open conversation read. Hooks load the messages and
 * carry out the operations; their results are merged with the jump to a message into one value,
 * while the encryption and the latest target go down separately. A failed load also decides
 * whether a notice takes the place of the whole conversation.
 */
import { type ReactNode, useCallback } from 'react';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatMessage, ChatRequestError } from '../../platform/chat/records';
import { EthreeGroupContext } from '../../platform/encryption/EthreeGroupContext';
import { showAlert } from '../../utils/showAlert';
import { PlayedSound } from '../attachments/PlayedSound';
import { useTargetedMessage } from '../root/useTargetedMessage';
import { useUnchanged } from '../root/useUnchanged';
import { ChannelContext } from './ChannelContext';
import { ChannelEnded } from './ChannelNotice';
import { TargetContext } from './TargetContext';
import { useEthreeGroup } from './useEthreeGroup';
import { useHasEnded } from './useHasEnded';
import { useMessageOperations } from './useMessageOperations';
import { useMessagePages } from './useMessagePages';

type Props = {
  channel: ChatChannel;
  messageId?: string;
  /** It stands around a thread. */
  threadList?: boolean;
  /** Shows the answers to a message. */
  onThreadSelect?: (message: ChatMessage) => void;
  children: ReactNode;
};

/**
 * Looks through the loaded threads, whose answers needn't be in the list. Loading the list around
 * such an answer could fail although it is already on the phone.
 */
const isInThread = ({ state }: ChatChannel, id: string) =>
  Object.values(state.threads).some((replies) => replies.some((reply) => reply.id === id));

/** Stands around a conversation: loads its messages and carries out what the doctor does in it. */
export const Channel = ({ channel, messageId, threadList, onThreadSelect, children }: Props) => {
  const { bring, ...pages } = useMessagePages(channel, { messageId, threadList });
  const operations = useMessageOperations(channel, pages.bringNewest);
  const hasEnded = useHasEnded(channel, pages.error);
  const group = useEthreeGroup(channel);
  const { targetedMessage, setTargetedMessage } = useTargetedMessage(messageId);

  const goToMessage = useCallback(
    async (id: string) => {
      try {
        if (!isInThread(channel, id)) await bring(id);
        setTargetedMessage(id);
      } catch (failure) {
        // A failure with a `response` was answered by the service; one without it never got that
        // far, so the connection is named.
        const isRefused = !!(failure as ChatRequestError).response;
        showAlert(isRefused ? 'Channel.notFound' : 'utils.alertConnection');
      }
    },
    [channel, bring, setTargetedMessage],
  );
  const openThread = useCallback(
    (message: ChatMessage) => onThreadSelect?.(message),
    [onThreadSelect],
  );

  const encryption = useUnchanged({ ...group, context: true });
  // The object is new at each drawing, so only its entries are compared. Each function in it must
  // stay the same between drawings: one made anew each time would set state during every drawing,
  // without end.
  const context = useUnchanged({ channel, ...pages, ...operations, goToMessage, openThread });
  // Stands below all the hooks, since React needs them called in the same order whether or not the
  // channel has ended.
  if (hasEnded) return <ChannelEnded />;
  return (
    <EthreeGroupContext value={encryption}>
      <ChannelContext value={context}>
        <TargetContext value={targetedMessage}>{children}</TargetContext>
        <PlayedSound />
      </ChannelContext>
    </EthreeGroupContext>
  );
};
