import { useScreenQuery } from './useScreenQuery';

type Options<Answer> = Parameters<typeof useScreenQuery<Answer>>[0] & { queryKey: unknown[] };

/**
 * Loads the initial values of a form: always fresh when the form opens, since cached data may be
 * outdated, and never reloaded while the doctor is editing.
 */
export const useFormQuery = <Answer>({ queryKey, ...options }: Options<Answer>) =>
  useScreenQuery<Answer>({
    ...options,
    queryKey: ['form', ...queryKey],
    gcTime: 0,
    staleTime: Number.POSITIVE_INFINITY,
  });
