import type { PersonDisease } from '../../../api/records/carePlans';
import { translate } from '../../../i18n/i18n';
import { isNetworkFailure } from '../../../utils/isNetworkFailure';
import { showAlert } from '../../../utils/showAlert';
import { showToast } from '../../../utils/showToast';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import { type InvitationChoice, useSendAnswer } from './queries';

const texts = {
  join: {
    done: 'CareplanNewDetail.acceptToJoinSuccessfully',
    failed: 'CareplanNewDetail.acceptToJoinFail',
  },
  decline: {
    done: 'CareplanNewDetail.rejectToJoinSuccessfully',
    failed: 'CareplanNewDetail.rejectToJoinFail',
  },
} as const;

/** Answers an invitation and says what came of it; `afterwards` hears whether it went well. */
export const useInvitationAnswer = (afterwards?: (isAnswered: boolean) => void) => {
  const { mutateAsync, isPending } = useSendAnswer();

  const answer = useOneAtATime(
    async (plan: Pick<PersonDisease, 'care_team'> | undefined, choice: InvitationChoice) => {
      const careTeamId = plan?.care_team?.id;
      if (!careTeamId) return showAlert('CareplanNewDetail.alertCareteam');
      const { done, failed } = texts[choice];
      const outcome = await mutateAsync({ careTeamId, choice }).then(
        () => done,
        (failure) => (isNetworkFailure(failure) ? undefined : failed),
      );
      if (outcome) showToast(true, 'success', translate(outcome));
      // A toast would give way to the one about the connection.
      else showAlert('CareplanNewDetail.answerUnclear');
      afterwards?.(outcome === done);
    },
  );

  return { answer, isAnswering: isPending };
};
