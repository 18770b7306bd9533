import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { useStore } from 'zustand';
import { useIsInSight } from '../../navigation/useIsInSight';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { useCover } from '../attachments/cover';
import { useAppStateListener } from '../base/useAppStateListener';
import { useHasKeys } from '../base/useHasKeys';
import { useHeard } from '../base/useHeard';
import { oldestUnread } from '../channel/firstUnread';
import { useIsReadable } from './useIsReadable';

const useIsAppShown = () => {
  const [isShown, setShown] = useState(AppState.currentState !== 'background');
  useAppStateListener(
    () => setShown(true),
    () => setShown(false),
  );
  return isShown;
};

/**
 * Marks the channel as read while its newest message is visible. One long text may have pushed an order
 * out of sight: `bringInSight` then goes there, and resolves with whether it had to. `unreadSince` is the
 * time after which messages came that the doctor hasn't seen; they stay marked as new until he writes or
 * leaves.
 */
export const useReading = (
  channel: ChatChannel,
  isAtEnd: boolean,
  bringInSight: (id: string) => Promise<boolean>,
) => {
  const isInSight = useIsInSight();
  const isAppShown = useIsAppShown();
  const isCovered = useStore(useCover(), ({ gallery }) => !!gallery);
  const unread = useHeard(channel, () => channel.countUnread());
  const isLive = useHeard(channel, () => channel.isUpToDate && !channel.state.isBehind);
  const isMuted = useHeard(channel, () => channel.muteStatus().muted);
  const hasKeys = !!useHasKeys(channel);
  const isReadable = useIsReadable(channel);
  const isSeen = isInSight && isAppShown && !isCovered && isAtEnd && isLive && hasKeys;
  const isReading = isSeen && isReadable;

  const isMissing = unread > 0 && !isSeen;
  const since = isMissing ? channel.lastRead() : null;
  const [missed, setMissed] = useState({ isMissing, since });
  if (isMissing !== missed.isMissing) setMissed({ isMissing, since: since ?? missed.since });

  // For each message again: an earlier request may have failed.
  useEffect(() => {
    if (!isReading || unread === 0) return;
    let isOver = false;
    const read = async () => {
      const first = oldestUnread(channel)?.id;
      const wasHidden = !!first && (await bringInSight(first));
      if (!wasHidden && !isOver) await channel.markRead();
    };
    read().catch(() => {});
    return () => {
      isOver = true;
    };
  }, [isReading, unread, channel, bringInSight]);

  const [forget] = useState(() => () => setMissed((held) => ({ ...held, since: null })));
  return { unreadSince: isMuted ? null : missed.since, forgetUnread: forget };
};
