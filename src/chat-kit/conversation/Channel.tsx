/*
 * Joins the hooks that load, change and announce a conversation, and hands their results to
 * everything below through one context. The first target decides which page is loaded at the
 * start; each later one is carried out by an effect on the conversation that is already mounted.
 * Once the conversation has ended, its children give way to what was left unsent, while the
 * contexts around them stay.
 */
import { type ReactNode, useCallback, useEffect, useEffectEvent, useState } from 'react';
import { useLoadedAhead } from '../../Components/frame/useLoadedAhead';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatMessage } from '../../platform/chat/records';
import { PlayedSound } from '../attachments/PlayedSound';
import { useUnchanged } from '../base/useUnchanged';
import { ChannelContext } from '../channel/ChannelContext';
import { TargetContext } from '../channel/TargetContext';
import { useThreadId } from '../channel/ThreadContext';
import { useHasEnded } from '../channel/useHasEnded';
import { useMessageOperations } from '../channel/useMessageOperations';
import { useMessagePages } from '../channel/useMessagePages';
import { useSharedKeys } from '../channel/useSharedKeys';
import { useTargetedMessage } from '../channel/useTargetedMessage';
import { CoverHost } from './CoverHost';
import { conversationParts } from './conversationParts';
import { useSpokenNews } from './useSpokenNews';
import { WhatIsLeft } from './WhatIsLeft';
import '../base/deviceHandlers';

type Props = {
  channel: ChatChannel;
  /**
   * The message that the doctor is looking for; without one he wants to see what is new. Another
   * record each time that he comes, as by a notice.
   */
  target?: { messageId?: string };
  /** Shows the answers to a message. */
  onThreadSelect?: (message: ChatMessage) => void;
  children: ReactNode;
};

/** Stands around a conversation: loads its messages and carries out what the doctor does in it. */
export const Channel = ({ channel, target, onThreadSelect, children }: Props) => {
  // Held from the first render on, so that a later target doesn't change the arguments of
  // `useMessagePages` but goes through the effect below.
  const [first] = useState(target);
  const messageId = first?.messageId;
  const threadList = !!useThreadId();
  const { bring, bringNews, ...pages } = useMessagePages(channel, { messageId, threadList });
  const operations = useMessageOperations(channel, pages.bringNewest);
  const hasEnded = useHasEnded(channel, pages);
  useSharedKeys(channel);
  useSpokenNews(channel);
  useLoadedAhead(conversationParts);
  const { targetedMessage, goToMessage } = useTargetedMessage(bring, pages.place);
  // An effect event sees the newest `goToMessage` and `bringNews` without being a dependency;
  // otherwise a new function could repeat the jump.
  const goOn = useEffectEvent((id?: string) => void (id ? goToMessage(id) : bringNews()));
  // Targets are compared as objects, not by their id: a new record with the same `messageId` jumps
  // again, and a new `{}` brings the news. The first one is skipped, as the pages were opened with
  // it.
  useEffect(() => {
    if (target && target !== first) goOn(target.messageId);
  }, [target, first]);

  const openThread = useCallback(
    (message: ChatMessage) => onThreadSelect?.(message),
    [onThreadSelect],
  );

  const context = useUnchanged({ channel, ...pages, ...operations, goToMessage, openThread });
  return (
    <ChannelContext value={context}>
      <TargetContext value={targetedMessage}>
        <CoverHost>{hasEnded ? <WhatIsLeft /> : children}</CoverHost>
      </TargetContext>
      <PlayedSound channel={channel} />
    </ChannelContext>
  );
};
