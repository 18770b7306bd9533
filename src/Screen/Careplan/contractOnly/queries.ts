/*
 * Loads a patient's documents on one plan page by page through allRows, as long as isWanted holds.
 */
import { backEnd } from '../../../api/backEnd';
import { allRows } from '../../../api/pages';
import type { GivenId } from '../../../api/records/values';
import { useScreenQuery } from '../../../api/useScreenQuery';

/**
 * Both ids enter the query key as strings, so 7 and '7' share one entry.
 */
type Place = { person_id?: GivenId; person_diseases_id?: GivenId };

/** The documents of a patient on one plan. */
export const usePersonDocuments = (
  { person_id = '', person_diseases_id = '' }: Place,
  isWanted: boolean,
) =>
  useScreenQuery({
    queryKey: ['person_documents', String(person_id), String(person_diseases_id)],
    // Page 1 is asked for without a page parameter, since spreading false adds nothing; page 2
    // sends page: 2.
    queryFn: () =>
      allRows((page) =>
        backEnd().getCarePlanDocument(person_id, { person_diseases_id, ...(page > 1 && { page }) }),
      ),
    enabled: isWanted,
  });
