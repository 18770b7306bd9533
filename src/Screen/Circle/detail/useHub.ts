import { useEffect, useState } from 'react';
import type { GivenId } from '../../../api/records/values';
import {
  useCircle,
  useCircleStatistic,
  useComingSessions,
  useMembership,
  useNewestPost,
} from '../queries';

/** Nobody waits longer for what is only beside the circle. */
const PATIENCE = 2000;

/**
 * The circle, once all is there that stands above its members: what came in later would push away
 * the buttons below it.
 */
export const useHub = (circleId: GivenId, isMember: boolean) => {
  const circle = useCircle(circleId, true);
  const beside = [
    useMembership(circleId),
    useCircleStatistic(circleId, isMember),
    useComingSessions(circleId, isMember),
    useNewestPost(circleId, isMember),
  ];

  const [isLate, setLate] = useState(false);
  const hasCircle = !!circle.data;
  useEffect(() => {
    if (!hasCircle) return;
    const timer = setTimeout(() => setLate(true), PATIENCE);
    return () => clearTimeout(timer);
  }, [hasCircle]);

  const isWhole = isLate || beside.every(({ isLoading }) => !isLoading);
  return hasCircle && !isWhole ? { ...circle, data: undefined, error: null } : circle;
};
