import type { PersonDisease } from '../../../api/records/carePlans';
import { translate } from '../../../i18n/i18n';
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
      const isAnswered = await mutateAsync({ careTeamId, choice }).then(
        () => true,
        () => false,
      );
      showToast(true, 'success', translate(texts[choice][isAnswered ? 'done' : 'failed']));
      afterwards?.(isAnswered);
    },
  );

  return { answer, isAnswering: isPending };
};
