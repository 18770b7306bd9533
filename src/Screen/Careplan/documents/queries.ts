/*
 * Loads a patient's documents on one plan with a single request that names no page, while the
 * screen is focused and isWanted holds.
 */
import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import type { GivenId } from '../../../api/records/values';
import { dataOf, request } from '../../../api/request';

/**
 * Ids become strings in the query key, so 7 and '7' meet in one entry.
 */
type Place = { person_id?: GivenId; person_diseases_id?: GivenId };

/** The newest documents of a patient on one plan. */
export const usePersonDocuments = (
  { person_id = '', person_diseases_id = '' }: Place,
  isWanted: boolean,
) =>
  useQuery({
    queryKey: ['person_documents', String(person_id), String(person_diseases_id)],
    // Unwraps the answer down to its list of rows.
    queryFn: async () =>
      dataOf(await request().getCarePlanDocument(person_id, { person_diseases_id })).data,
    enabled: useIsFocused() && isWanted,
  });
