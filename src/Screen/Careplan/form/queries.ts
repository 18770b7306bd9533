import { backEnd, openAnswer } from '../../../api/backEnd';
import { isStoredSince } from '../../../api/lostAnswers';
import { NEWEST_FIRST, usePages } from '../../../api/pages';
import type { PersonDisease, PersonDiseaseBody } from '../../../api/records/carePlans';
import type { Id } from '../../../api/records/values';
import { reload, thenReload } from '../../../api/reload';
import { request } from '../../../api/request';
import { READ_ONCE } from '../../../api/useScreenQuery';
import { useSendOnce } from '../../../Components/forms/useSendOnce';
import { useDoctorId } from '../../../session/useDoctorId';
import { useWorkspaceId } from '../../../session/useWorkspaceId';
import { withoutGone } from '../../Workspace/records';
import { CAREPLANS, DETAIL, HISTORY, reloadCareplans } from '../queries';
import { placeInTeam } from '../records';
import { hasTextsOf, isOpenTo } from './records';

export const useTemplates = (search: string) => {
  const workspace = useWorkspaceId();
  return usePages({
    ...READ_ONCE,
    queryKey: ['create_careplan_select_templates', workspace, search],
    load: async (page) =>
      workspace ? backEnd().getDiseasesTemplates(workspace, { limit: 10, page, search }) : [],
  });
};

export const useDiseasesCodes = (code: string) =>
  usePages({
    ...READ_ONCE,
    queryKey: ['create_careplan_select_diseases_code', code],
    load: (page) => backEnd().getDiseasesCode({ limit: 50, page, code }),
  });

/** Nobody where the doctor has no workspace: he may be in the team of a plan all the same. */
export const useWorkspaceDoctors = (search: string) => {
  const workspace = useWorkspaceId();
  return usePages({
    queryKey: ['create_careplan_select_doctor', workspace, search],
    load: async (page) =>
      workspace
        ? withoutGone(
            await backEnd().getClinicDoctor(workspace, {
              limit: 10,
              page,
              ...NEWEST_FIRST,
              search,
            }),
          )
        : [],
  });
};

export const readPlan = (id: Id) => backEnd().getCarePlanDetail(id);

/** A new plan, or the changes to the one whose `id` is given. */
export type SentPlan = PersonDiseaseBody & { id?: Id };

/** Tells whether the plan stands already: the service may take its time. */
const send = async ({ id, ...body }: SentPlan) => {
  const answer = await (id
    ? request().updateCarePlan({ ...body, id })
    : request().createCarePlan(body));
  openAnswer(answer);
  return answer.code === 200 || answer.status === 200;
};

export const useSendPlan = (draft: string) => {
  const reloadPlan = (id: string) => {
    // Further below, with all the pages that lead to the doctor's place: nobody waits for them.
    void reload(CAREPLANS);
    void reload([HISTORY, id]);
    return reload([DETAIL, id]);
  };
  const doctorId = useDoctorId();
  const createOnce = useSendOnce<PersonDiseaseBody, { id?: Id; isDone: boolean }>({
    draft,
    send: async (body) => ({ isDone: await send(body) }),
    find: async (body, since) => {
      const query = { limit: 20, page: 1, person_id: body.person_id, ...NEWEST_FIRST };
      const { data } = await backEnd().getCarePlanList(query);
      // A colleague may have made one for the patient from the same template, with another team.
      const isOwn = ({ care_team }: PersonDisease) =>
        !care_team || !isOpenTo(doctorId, body) || !!placeInTeam(care_team, doctorId);
      const plan = data.find(
        (one) => isOwn(one) && hasTextsOf(one, body) && isStoredSince(one.created_at, since),
      );
      return plan && { id: plan.id, isDone: true };
    },
    edit: ({ id }, body) => send({ ...body, id }),
    canEdit: (former) => isOpenTo(doctorId, former),
    describe: ({ diseases_name = '' }) => diseases_name,
  });
  return (plan: SentPlan) =>
    plan.id
      ? thenReload(send(plan), () => reloadPlan(String(plan.id)))
      : thenReload(createOnce(plan), reloadCareplans).then(({ isDone }) => isDone);
};
