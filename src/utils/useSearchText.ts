import { useDebounced } from '../../../utils/useDebounced';

const TYPING_PAUSE = 250;

/** Whom the doctor looks for, once he has stopped typing */
export const useSearchText = (typed: string) => useDebounced(typed.trim(), TYPING_PAUSE);
