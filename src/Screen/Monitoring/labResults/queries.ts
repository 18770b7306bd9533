/*
 * Loads a plan's test results in pages, and the values and attachments of one result as single
 * requests.
 */
import { backEnd } from '../../../api/backEnd';
import { rowsOf, usePages } from '../../../api/pages';
import type { GivenId, Id } from '../../../api/records/values';
import { useScreenQuery } from '../../../api/useScreenQuery';
import { uploadsKey } from '../../Careplan/queries';

/**
 * The limit is part of the key, so lists fetched with different limits are kept apart.
 */
export const useTestResults = (planId: GivenId, limit = 150) =>
  usePages({
    queryKey: [...uploadsKey(planId), 'results', limit],
    load: (page) => backEnd().getTestResult({ person_diseases_id: planId, limit, page }),
  });

/**
 * Nothing asks for a second page here, so a test shows at most its first 150 values.
 */
const FIRST_PAGE = { limit: 150, page: 1 };

/**
 * The key leaves out the plan, so the result's id alone must identify its values.
 */
export const useTestValues = (planId: GivenId, resultId: Id) =>
  useScreenQuery({
    queryKey: ['test_values', resultId],
    queryFn: async () => {
      const page = { ...FIRST_PAGE, person_test_result_id: resultId };
      return rowsOf(await backEnd().getPersonTestResult2(planId, page));
    },
  });

/** The explorations and pictures of a test result. */
export const useTestAttachments = (resultId: Id) =>
  useScreenQuery({
    queryKey: ['test_attachments', resultId],
    queryFn: () =>
      backEnd().getTestResultDocument(resultId, {
        ...FIRST_PAGE,
        person_test_result_id: resultId,
      }),
  });
