import type { LegendListRef } from '@legendapp/list/react-native';
import { type RefObject, use, useCallback, useEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatMessage } from '../../platform/chat/records';
import { wait } from '../../utils/wait';
import { useClient } from '../base/ChatContext';
import { useHeard } from '../base/useHeard';
import { findFirstUnread } from '../channel/firstUnread';
import { TargetContext } from '../channel/TargetContext';
import { useThreadId } from '../channel/ThreadContext';

type List = RefObject<LegendListRef | null>;

/** In points: so close to the end counts as the end */
const NEAR = 40;

/** In milliseconds: until then the composer has become small again after sending */
const SHRINKING_TIME = 1000;

/** As a part of the list's height. Of a text that is longer than the list, the beginning shows. */
const placedAt = (viewPosition: number) =>
  ({ viewPosition, viewPositionFallback: 'start' }) as const;

/** For the first unread message: some known ones stay visible above it. */
export const NEAR_TOP = placedAt(0.2);
export const IN_MIDDLE = placedAt(0.5);

type Distance = 'isWithinMaintainScrollAtEndThreshold' | 'isNearEnd';

const useDistance = (list: List, distance: Distance, isFirst: boolean) => {
  const [isWithin, setWithin] = useState(isFirst);
  useEffect(() => list.current?.getState().listen(distance, setWithin), [list, distance]);
  return isWithin;
};

/** Whether the newest message is visible. Changes of the content count too, not only scrolling. */
export const useIsAtEnd = (list: List, isFirst: boolean) =>
  useDistance(list, 'isWithinMaintainScrollAtEndThreshold', isFirst);

/**
 * Loads newer messages as the doctor comes near the end. The list's own `onEndReached` isn't called
 * while its start is near as well.
 */
export const useNewerPages = (list: List, messages: unknown, load?: () => void) => {
  const isNear = useDistance(list, 'isNearEnd', false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: one page may not be enough
  useEffect(() => {
    if (isNear) load?.();
  }, [isNear, messages, load]);
};

type OwnNews = {
  /**
   * The list was opened at a certain message: a message that was already waiting to be sent must
   * not scroll it to the end.
   */
  isAtMessage?: boolean;
  onNews?: () => void;
};

/**
 * Scrolls to the end when the doctor sends a message, wherever he is reading. Returns when it last
 * did, for `useSteadyEnd`.
 */
export const useOwnNews = (
  list: List,
  messages: ChatMessage[],
  { isAtMessage, onNews }: OwnNews = {},
) => {
  const { userID } = useClient();
  const threadId = useThreadId();
  const last = messages.at(-1);
  const [waiting] = useState(isAtMessage && last?.id);
  const sentAt = useRef(0);
  // What he writes in a thread may show in the channel, too, which keeps its place below it.
  const isWrittenHere = last?.user?.id === userID && last?.parent_id === threadId;
  const isNews = isWrittenHere && last?.status === 'sending' && last.id !== waiting;
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each message
  useEffect(() => {
    if (!isNews) return;
    onNews?.();
    sentAt.current = Date.now();
    void list.current?.scrollToEnd({ animated: false });
  }, [isNews, last?.id]);
  return sentAt;
};

/**
 * Scrolls to the message of a jump (see `TargetContext`), which has to be loaded. `headId` is the
 * message above the rows of a thread.
 */
export const useJumps = (list: List, headId?: string) => {
  const target = use(TargetContext);
  const [first] = useState(target);
  useEffect(() => {
    if (!target.id || target === first) return;
    if (target.id === headId) void list.current?.scrollToOffset({ offset: 0 });
    else void list.current?.scrollToKey({ key: target.id, ...IN_MIDDLE });
  }, [target, first, headId, list]);
};

const momentOf = (message?: ChatMessage) => new Date(message?.created_at ?? 0).getTime();

/** In milliseconds: by then the list knows how high a text is that has just come. */
const MEASURING_TIME = 100;

/** In points: so much of a row stands above its first line. */
const MARGIN = 8;

/**
 * Gives a function that goes to the beginning of an unread message if that is above the screen, and
 * resolves with whether the end has left the screen by that. Whoever comes to the end from further up has
 * chosen so.
 */
export const useBringInSight = (
  list: List,
  channel: ChatChannel,
  { isAtEnd, isChosen = false }: { isAtEnd: boolean; isChosen?: boolean },
) => {
  const wasAway = useRef(isChosen);
  const passed = useRef(0);
  useEffect(() => {
    if (isAtEnd && wasAway.current) passed.current = momentOf(channel.state.lastLoaded);
    wasAway.current = !isAtEnd;
  }, [isAtEnd, channel]);

  return useCallback(
    async (key: string) => {
      // By its time: with older pages come other messages that he has passed.
      const message = channel.state.messages.find(({ id }) => id === key);
      if (message && momentOf(message) <= passed.current) return false;
      await wait(MEASURING_TIME);
      const place = list.current?.anchorVisibleContent({ key, hold: false });
      if (!place || place.offset <= MARGIN) return false;
      await list.current?.scrollToKey({ key, ...NEAR_TOP, animated: false });
      return !list.current?.getState().isWithinMaintainScrollAtEndThreshold;
    },
    [list, channel],
  );
};

/**
 * If the doctor was reading the newest messages when the connection was lost, scrolls to the first
 * one that he has missed, or to the end if all fit on the screen.
 */
export const useCatchUp = (list: List, channel: ChatChannel, isAtEnd: boolean) => {
  const isBehind = useHeard(channel, () => channel.state.isBehind);
  const [isSettled, setSettled] = useState(!isBehind);
  if (isBehind && isSettled) setSettled(false);
  const lastSeen = useRef<ChatMessage>(undefined);

  useEffect(() => {
    if (isBehind) lastSeen.current = channel.state.lastSure;
    if (isBehind || isSettled) return;
    const key = findFirstUnread(channel, new Date(lastSeen.current?.created_at ?? 0));
    const goOn = async () => {
      if (isAtEnd && key) await list.current?.scrollToKey({ key, ...NEAR_TOP, animated: false });
      else if (isAtEnd) await list.current?.scrollToEnd({ animated: false });
      setSettled(true);
    };
    void goOn();
  }, [isBehind, isSettled, isAtEnd, channel, list]);

  return isSettled;
};

/**
 * Handlers for the list that keep its content in place. At the end, the newest message stays
 * visible when rows or the composer grow; further up, the visible lines stay above the keyboard.
 */
export const useSteadyEnd = (list: List, sentAt: RefObject<number>) => {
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
      // After sending, the list gets longer while the composer shrinks, which the list takes for
      // somebody who scrolls up.
      const isAfterSending = layout.height > former && Date.now() - sentAt.current < SHRINKING_TIME;
      const wasAtEnd =
        state.isFollowingEnd ||
        isAfterSending ||
        state.scroll + former > state.contentLength - NEAR;
      const offset = state.scroll + former - layout.height;
      if (wasAtEnd) void list.current?.scrollToEnd({ animated: false });
      else void list.current?.scrollToOffset({ offset, animated: false });
    },
  };
};
