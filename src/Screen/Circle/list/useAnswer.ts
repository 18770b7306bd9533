import { useQueryClient } from '@tanstack/react-query';
import { backEnd } from '../../../api/backEnd';
import type { Id } from '../../../api/records/values';
import { navigate } from '../../../navigation/navigationService';
import { circleKeys, useLeaving } from '../queries';
import { useChange } from '../shared/useChange';

/** Takes or refuses an invitation, or withdraws the doctor's own request. */
export const useAnswer = () => {
  const cache = useQueryClient();
  const { isBusy, change } = useChange();

  const accept = async (circle_id: Id) => {
    const member = await backEnd().acceptMemberToCircle(circle_id);
    if (!member.id) throw new Error('The invitation is gone');
    navigate('CircleDetail', { circle_id, isMember: true, isCreating: true });
  };

  /** What was answered elsewhere goes out of the list, too. */
  const answer = (run: (circleId: Id) => Promise<void>) => (circleId: Id) =>
    void change(() =>
      run(circleId).finally(() => cache.invalidateQueries({ queryKey: circleKeys.list })),
    );

  return { isBusy, accept: answer(accept), decline: answer(useLeaving()) };
};
