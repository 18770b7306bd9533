import { searchWords } from './searchWords';
import { useDebounced } from './useDebounced';

/** What the doctor looks for, once he has stopped typing for `pause` milliseconds */
export const useSearchText = (typed: string, pause = 250) =>
  useDebounced(searchWords(typed), pause);
