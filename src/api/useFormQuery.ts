import { useScreenQuery } from './useScreenQuery';

type Options<Answer> = Parameters<typeof useScreenQuery<Answer>>[0] & { queryKey: unknown[] };

/**
 * What a form begins with: read for each visit, as what an earlier screen knew may have changed
 * since, and never replaced under the doctor's hands.
 */
export const useFormQuery = <Answer>({ queryKey, ...options }: Options<Answer>) =>
  useScreenQuery<Answer>({
    ...options,
    queryKey: ['form', ...queryKey],
    gcTime: 0,
    staleTime: Number.POSITIVE_INFINITY,
  });
