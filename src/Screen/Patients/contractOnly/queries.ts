/*
 * Reads one user's answers to one group of questions in a single request for at most 100.
 */
import { backEnd } from '../../../api/backEnd';
import type { GivenId } from '../../../api/records/values';
import { useScreenQuery } from '../../../api/useScreenQuery';

/**
 * Both ids are part of the key, so no two patients or groups share an entry; as strings, 7 and "7"
 * give the same one.
 */
export const useSurveyAnswers = (groupId: GivenId, user_id: GivenId) =>
  useScreenQuery({
    queryKey: ['patient', 'survey', String(groupId), String(user_id)],
    queryFn: () => backEnd().getSurveyGroupsAnswer(groupId, { limit: 100, user_id }),
  });
