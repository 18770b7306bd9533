/*
 * Holds the queries for test results, their details and studies. Lists go through usePages page by
 * page, while the details of one result are read with a single request. The queries are enabled
 * only while their screen is focused, so a screen in the background doesn't fetch by itself.
 */
import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { pageOfPaginator, usePages } from '../../../api/pages';
import type { GivenId, Id } from '../../../api/records/values';
import { dataOf, request } from '../../../api/request';

export const useTestResults = (planId: GivenId) =>
  usePages({
    queryKey: ['test_results', String(planId)],
    // The plan's id is a string in the key, so 5 and "5" share one cache entry.
    load: async (page) =>
      pageOfPaginator(
        await request().getTestResult({ person_diseases_id: planId, limit: 150, page }),
      ),
    enabled: useIsFocused(),
  });

/**
 * The detail queries ask for this page alone, which means at most 150 rows.
 */
const FIRST_PAGE = { limit: 150, page: 1 };

export const useTestValues = (planId: GivenId, resultId: Id) =>
  useQuery({
    queryKey: ['test_values', resultId],
    queryFn: async () =>
      dataOf(
        await request().getPersonTestResult2(planId, {
          ...FIRST_PAGE,
          person_test_result_id: resultId,
        }),
      ).data,
    enabled: useIsFocused(),
  });

/** The explorations and pictures of a test result. */
export const useTestAttachments = (resultId: Id) =>
  useQuery({
    queryKey: ['test_attachments', resultId],
    queryFn: async () =>
      dataOf(
        await request().getTestResultDocument(resultId, {
          ...FIRST_PAGE,
          person_test_result_id: resultId,
        }),
      ),
    enabled: useIsFocused(),
  });

export const useStudies = (planId: GivenId) =>
  usePages({
    queryKey: ['file_PACS', String(planId)],
    load: async (page) =>
      pageOfPaginator(
        await request().getFilePACS({
          person_diseases_id: planId,
          limit: 1000,
          has_file: 1,
          page,
        }),
      ),
    enabled: useIsFocused(),
  });

/** Where a study can be seen. */
export const studyAddress = async (accession: string) =>
  dataOf(await request().getPACSurl({ accession }));
