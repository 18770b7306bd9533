import { useDebounced } from './useDebounced';

/** What the doctor looks for, once he has stopped typing for `pause` milliseconds */
export const useSearchText = (typed: string, pause = 250) => useDebounced(typed.trim(), pause);
