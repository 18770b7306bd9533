/*
 * Sends a doctor's answer to an invitation through `useSendAnswer` and turns each result into one
 * message. The request ends in a text key: the one for success, one for a known failure, or
 * undefined when the connection failed and nobody can tell whether the answer arrived. That key
 * alone decides between a brief notice and an alert, and what `afterwards` is told.
 */
import type { PersonDisease } from '../../../api/records/carePlans';
import type { RequestFailure } from '../../../api/records/reply';
import type { Id } from '../../../api/records/values';
import { useAction } from '../../../Components/forms/useAction';
import { translate } from '../../../i18n/i18n';
import { useDoctorId } from '../../../session/useDoctorId';
import { isNetworkFailure } from '../../../utils/isNetworkFailure';
import { showAlert } from '../../../utils/showAlert';
import { tell } from '../../../utils/tell';
import { readOpenPlan } from '../queries';
import { placeInTeam } from '../records';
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

type Answer = {
  plan?: Pick<PersonDisease, 'id' | 'care_team' | 'person'> | null;
  choice: InvitationChoice;
};

/** Answers an invitation and says what came of it; `afterwards` hears whether it went well. */
export const useInvitationAnswer = (afterwards?: (isAnswered: boolean) => void) => {
  const sendAnswer = useSendAnswer();
  const doctorId = useDoctorId();

  // A plan that can't be read, for whatever reason, counts as not joined: the doctor then gets the
  // plain failure text instead of a second error.
  const hasJoined = async (planId: Id) => {
    const plan = await readOpenPlan(planId).catch(() => null);
    return !!placeInTeam(plan?.care_team, doctorId)?.is_accepted;
  };

  const [answer, isAnswering] = useAction({
    about: ({ plan }: Answer) => ({
      matter: 'CareplanPending.invitation',
      name: plan?.person?.name,
    }),
    run: async (news, { plan, choice }) => {
      const careTeamId = plan?.care_team?.id;
      // Without a care team there is nothing to answer: no request goes out and `afterwards` isn't
      // called.
      if (!careTeamId) return showAlert('CareplanNewDetail.alertCareteam');
      const { done, failed } = texts[choice];
      const outcome = await sendAnswer(careTeamId, choice).then(
        () => done,
        async (failure: RequestFailure) => {
          if (isNetworkFailure(failure)) return undefined;
          if (failure.response?.status === 404) return 'common.invitationGone';
          // He had accepted it, and only the answer to that was lost.
          const isIn = choice === 'decline' && (await hasJoined(plan.id));
          return isIn ? 'CareplanNewDetail.joinedBefore' : failed;
        },
      );
      if (outcome === done) news.tell(translate(done));
      else if (outcome) news.alert(translate(outcome), () => tell(translate(outcome)));
      // A toast would give way to the one about the connection.
      else news.alert(translate('CareplanNewDetail.answerUnclear'));
      // True for the success key only. 'CareplanNewDetail.joinedBefore' gives false, since the
      // decline itself didn't go through.
      afterwards?.(outcome === done);
    },
  });

  return { answer, isAnswering };
};
