import { backEnd } from '../../../api/backEnd';
import type { Id } from '../../../api/records/values';
import { Refused } from '../../../api/request';
import { translate } from '../../../i18n/i18n';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { showAlert } from '../../../utils/showAlert';
import { endMembership, reloadCircleList, useReadMembership } from '../queries';
import { CircleMemberStatus } from '../records';
import { useCircleChange } from '../shared/useCircleChange';

/** Takes or refuses an invitation, or withdraws the doctor's own request. */
export const useAnswer = () => {
  const screen = useOwnScreen();
  const readOwn = useReadMembership();
  const { isBusy, change } = useCircleChange({ matter: 'CircleScreen.title' }, reloadCircleList);

  const accept = async (circle_id: Id) => {
    const { id } = await backEnd().acceptMemberToCircle(circle_id);
    // He may have taken it before, and only the answer was lost.
    if (!id && (await readOwn(circle_id))?.status !== CircleMemberStatus.joined)
      throw new Refused({ status: 404, data: { message: translate('common.invitationGone') } });
    screen.navigate('CircleDetail', { circle_id, isMember: true, isCreating: true });
  };

  /** A doctor who was admitted meanwhile stays a member. He can leave on the circle's own page. */
  const decline = async (circle_id: Id) => {
    const own = await readOwn(circle_id);
    if (own?.status === CircleMemberStatus.joined) return showAlert('circle.circleJoined');
    if (own) await endMembership(own.id);
  };

  const answer = (run: (circleId: Id) => Promise<unknown>) => (circleId: Id) =>
    void change(() => run(circleId));

  return { isBusy, accept: answer(accept), decline: answer(decline) };
};
