import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import type { GivenId, Id } from '../../../api/records/values';
import { dataOf, request } from '../../../api/request';

// Read anew whenever their screen comes to the front.

export const usePatient = (id: GivenId) =>
  useQuery({
    queryKey: ['patient', String(id)],
    queryFn: async () => dataOf(await request().getPatientInfor(id)),
    enabled: useIsFocused(),
  });

/** All that the doctor may read, also without belonging to their care teams. */
export const usePatientCareplans = (person_id: GivenId) =>
  useQuery({
    queryKey: ['careplans', 'patient', String(person_id)],
    queryFn: async () =>
      dataOf(await request().getCarePlanList({ sort: 'created_at', sort_by: 'desc', person_id }))
        .data,
    enabled: useIsFocused(),
  });

/** The others whom the patient's account holds. */
export const useFamily = (accountId: Id | null | undefined) =>
  useQuery({
    queryKey: ['patient', 'family', accountId],
    queryFn: async () => dataOf(await request().getPatientFamily({ user_id: accountId ?? 0 })).data,
    enabled: useIsFocused() && !!accountId,
  });

export const useSurveyAnswers = (groupId: GivenId, user_id: GivenId) =>
  useQuery({
    queryKey: ['patient', 'survey', String(groupId), String(user_id)],
    queryFn: async () =>
      dataOf(await request().getSurveyGroupsAnswer(groupId, { limit: 100, user_id })),
    enabled: useIsFocused(),
  });
