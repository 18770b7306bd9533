import type { GivenId } from '../../../api/records/values';
import { useWhole } from '../../../api/useWhole';
import {
  useCircle,
  useCircleSessions,
  useCircleStatistic,
  useMembership,
  useNewestPost,
} from '../queries';

/** The circle. It appears together with everything above its members, so that nothing moves. */
export const useHub = (circleId: GivenId, isMember: boolean) =>
  useWhole(useCircle(circleId), [
    useMembership(circleId),
    useCircleStatistic(circleId, { enabled: isMember }),
    useCircleSessions(circleId, { enabled: isMember }),
    useNewestPost(circleId, { enabled: isMember }),
  ]);
