import { useEffect, useState } from 'react';
import type { Circle } from '../../../api/records/circles';
import { ALREADY_READ } from '../../../api/useScreenQuery';
import { useSession } from '../../../session/useSession';
import { useCircleMembers, useMembership } from '../queries';
import { CircleMemberStatus, type CircleMemberTab, rightsIn, tabsFor } from '../records';

/** The circle's members as the doctor may see them, in the tab that he has chosen. */
export const useHubMembers = (circle: Circle, isExpected: boolean) => {
  const userId = useSession()?.userID;
  const { data: own, refetch } = useMembership(circle.id, ALREADY_READ);
  const { isOwner, admits } = rightsIn(circle, userId, own);
  // If he was removed meanwhile, the doctor sees the circle like any other non-member.
  const isMember = isExpected && (own === undefined || own?.status === CircleMemberStatus.joined);

  const [chosen, setTab] = useState<CircleMemberTab>();
  const [first = 'members', ...others] = tabsFor(circle, isOwner);
  const tab = others.find((one) => one === chosen) ?? first;
  const members = useCircleMembers(circle.id, isMember ? tab : undefined);

  // The members may have failed to load because he was just removed.
  const { isError } = members;
  useEffect(() => {
    if (isError) void refetch();
  }, [isError, refetch]);

  return { userId, isOwner, isMember, admits: isMember && admits, tab, setTab, members };
};
