import { useState } from 'react';
import { useDebounced } from '../../../utils/useDebounced';

/** The text that a list is searched for, and the header's way to hand it over. */
export const useKeyword = (pause = 300) => {
  const [typed, setTyped] = useState('');
  return [useDebounced(typed, pause), setTyped] as const;
};
