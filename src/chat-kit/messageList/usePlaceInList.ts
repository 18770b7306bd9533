import type { LegendListRef } from '@legendapp/list/react-native';
import { type RefObject, use, useEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatMessage } from '../../platform/chat/records';
import { findFirstUnread } from '../channel/findStart';
import { TargetContext } from '../channel/TargetContext';
import { useClient } from '../root/ChatContext';
import { useHeard } from '../root/useHeard';

type List = RefObject<LegendListRef | null>;

/** Points above the end that still count as the end */
const NEAR = 40;

/** From the upper edge, so that some of what he knows stands above it */
export const UNREAD_POSITION = 0.2;

type Distance = 'isWithinMaintainScrollAtEndThreshold' | 'isNearEnd';

const useDistance = (list: List, distance: Distance, isFirst: boolean) => {
  const [isWithin, setWithin] = useState(isFirst);
  useEffect(() => list.current?.getState().listen(distance, setWithin), [list, distance]);
  return isWithin;
};

/** Whether the newest message is in sight. The list tells it, also when nobody scrolls. */
export const useIsAtEnd = (list: List, isFirst: boolean) =>
  useDistance(list, 'isWithinMaintainScrollAtEndThreshold', isFirst);

/**
 * Pages on to newer messages as the doctor comes near them. The list's own sign for it doesn't come
 * while its other end is near, too.
 */
export const useNewerPages = (list: List, messages: unknown, load?: () => void) => {
  const isNear = useDistance(list, 'isNearEnd', false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: one page may not be enough
  useEffect(() => {
    if (isNear) load?.();
  }, [isNear, messages, load]);
};

type OwnNews = {
  /** The doctor has come to look at another message: what has been waiting here since before doesn't count. */
  isAtMessage?: boolean;
  onNews?: () => void;
};

/** His own new message brings the doctor to the end, wherever he reads. */
export const useOwnNews = (
  list: List,
  messages: ChatMessage[],
  { isAtMessage, onNews }: OwnNews = {},
) => {
  const { userID } = useClient();
  const last = messages.at(-1);
  const [waiting] = useState(isAtMessage && last?.id);
  const isNews = last?.status === 'sending' && last.user?.id === userID && last.id !== waiting;
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each message
  useEffect(() => {
    if (!isNews) return;
    onNews?.();
    void list.current?.scrollToEnd({ animated: false });
  }, [isNews, last?.id]);
};

/** A jump to a message that is in the list already, or to the one that stands above its rows */
export const useJumps = (list: List, headId?: string) => {
  const target = use(TargetContext);
  const [first] = useState(target);
  useEffect(() => {
    if (!target.id || target === first) return;
    if (target.id === headId) void list.current?.scrollToOffset({ offset: 0 });
    else void list.current?.scrollToKey({ key: target.id, viewPosition: 0.5 });
  }, [target, first, headId, list]);
};

/**
 * Whoever read the newest messages when the line was lost goes on at the first one that he has
 * missed, or at the newest when all of them fit on the screen.
 */
export const useCatchUp = (list: List, channel: ChatChannel, isAtEnd: boolean) => {
  const { userID } = useClient();
  const isBehind = useHeard(channel, () => channel.state.isBehind);
  const [isSettled, setSettled] = useState(!isBehind);
  if (isBehind && isSettled) setSettled(false);

  useEffect(() => {
    if (isBehind || isSettled) return;
    const key = findFirstUnread(channel, userID);
    const goOn = async () => {
      if (isAtEnd && key)
        await list.current?.scrollToKey({ key, viewPosition: UNREAD_POSITION, animated: false });
      else if (isAtEnd) await list.current?.scrollToEnd({ animated: false });
      setSettled(true);
    };
    void goOn();
  }, [isBehind, isSettled, isAtEnd, channel, userID, list]);

  return isSettled;
};

/**
 * Who reads the newest messages keeps them in view when rows or the composer grow, and who reads
 * further up keeps his lines above the keyboard.
 */
export const useSteadyEnd = (list: List) => {
  const height = useRef(0);
  return {
    onItemSizeChanged() {
      if (list.current?.getState().isFollowingEnd)
        void list.current.scrollToEnd({ animated: false });
    },
    onLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
      const former = height.current;
      height.current = layout.height;
      const state = list.current?.getState();
      if (!former || !state || former === layout.height) return;
      // A message that has just been sent makes the list longer while the composer shrinks.
      const wasAtEnd = state.isFollowingEnd || state.scroll + former > state.contentLength - NEAR;
      const offset = state.scroll + former - layout.height;
      if (wasAtEnd) void list.current?.scrollToEnd({ animated: false });
      else void list.current?.scrollToOffset({ offset, animated: false });
    },
  };
};
