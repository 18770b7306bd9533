/*
 * Stores the test results in a table and lists those of a plan, newest first. Results of the same
 * moment go by id, the higher one first, so their order stays fixed between requests.
 */
import type { PersonTestValue, TestResultDetail } from '../../src/api/records/monitoring.ts';
import { now } from '../clock.ts';
import { Table } from '../Table.ts';

export type TestResult = TestResultDetail & { planId: number; values: PersonTestValue[] };

export const testResults = new Table<TestResult>(7601);

/**
 * `rest` is spread last, so it overrides the defaults, also with null.
 */
export const addTestResult = (
  planId: number,
  test_result_name: string | null,
  rest: Partial<TestResult> = {},
) =>
  testResults.add({
    planId,
    test_result_name,
    test_result_desc: '',
    created_at: now().toISOString(),
    created_by: null,
    pac: null,
    document: [],
    person_exploration: [],
    values: [],
    ...rest,
  });

/** A plan's results, the newest first. */
export const resultsOf = (planId: number) =>
  testResults.rows
    .filter((result) => result.planId === planId)
    .sort((a, b) => b.created_at.localeCompare(a.created_at) || b.id - a.id);
