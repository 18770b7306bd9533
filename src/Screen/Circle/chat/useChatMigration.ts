import { useMutation } from '@tanstack/react-query';
import { useEffect } from 'react';
import type { Circle } from '../../../api/records/circles';
import type { TextKey } from '../../../i18n/textKey';
import { useSession } from '../../../session/useSession';
import { type Move, moveConversation } from '../../Chat/shared/moveConversation';
import { isOwnerOf } from '../records';

const obstacleIn = (move: Move | undefined): TextKey =>
  move && 'hasTooFewMembers' in move ? 'Channel.needsMoreMembers' : 'Channel.tryAgainOrContact';

/** Moves the circle's older chat to an encrypted one, at once and whenever it is tried again. */
export const useChatMigration = (circle: Circle) => {
  const userId = useSession()?.userID;
  const conversation = circle.twilio_conversation?.twilio_conv_id ?? '';
  const isOwner = isOwnerOf(circle, userId);
  const obstacle = isOwner ? !conversation && 'Channel.noGroupToMove' : 'Channel.onlyAdminMoves';

  const { mutate, data, isIdle, isPending } = useMutation({
    mutationFn: (leavesOthers: boolean) => moveConversation(conversation, { leavesOthers }),
  });
  const move = (leavesOthers: boolean) => {
    if (!obstacle) mutate(leavesOthers);
  };
  useEffect(() => {
    if (!obstacle) mutate(false);
  }, [obstacle, mutate]);

  return {
    isMoving: !obstacle && (isIdle || isPending),
    channelId: data && 'channelId' in data ? data.channelId : undefined,
    /** Who can't come along, as long as the doctor may still go on without them */
    leftBehind: data && 'leftBehind' in data ? data.leftBehind : undefined,
    reason: obstacle || obstacleIn(data),
    retry: () => move(false),
    goOn: () => move(true),
  };
};
