import { useEffect } from 'react';
import type { GivenId } from '../../../api/records/values';
import { useIsInSight } from '../../../navigation/useIsInSight';

type Thread = { id: GivenId | undefined; isAtNewest: () => boolean };

const threads = new Set<Thread>();

/** For a thread that is open: whoever reads further down in it doesn't see a new comment. */
export const useSeenTopic = (id: GivenId | undefined, isAtNewest: () => boolean) => {
  const isInSight = useIsInSight();
  useEffect(() => {
    if (!isInSight) return;
    const thread = { id, isAtNewest };
    threads.add(thread);
    return () => void threads.delete(thread);
  }, [id, isAtNewest, isInSight]);
};

/**
 * Whether the doctor sees a new comment on this topic as soon as it comes. What was asked for may come
 * after he has left.
 */
export const isTopicSeen = (id: GivenId) =>
  [...threads].some((thread) => String(thread.id) === String(id) && thread.isAtNewest());
