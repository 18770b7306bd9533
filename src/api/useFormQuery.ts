import { READ_ONCE, useScreenQuery } from './useScreenQuery';

type Options<Answer> = Parameters<typeof useScreenQuery<Answer>>[0] & { queryKey: unknown[] };

/** What the keys of all forms begin with. */
export const FORM = ['form'];

/**
 * Loads the initial values of a form: always fresh when the form opens, since cached data may be
 * outdated. While the doctor is editing, it is only reloaded when an earlier save of his ends.
 */
export const useFormQuery = <Answer>({ queryKey, ...options }: Options<Answer>) =>
  useScreenQuery<Answer>({
    ...options,
    ...READ_ONCE,
    queryKey: [...FORM, ...queryKey],
    gcTime: 0,
    staleTime: Number.POSITIVE_INFINITY,
  });
