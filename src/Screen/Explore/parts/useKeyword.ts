import { useEffect, useState } from 'react';

/** A search text that is applied once the typing has paused, and the header's way to hand it over. */
export const useKeyword = (pause = 300) => {
  const [typed, setTyped] = useState('');
  const [keyword, setKeyword] = useState('');

  useEffect(() => {
    const apply = setTimeout(() => setKeyword(typed), pause);
    return () => clearTimeout(apply);
  }, [typed, pause]);

  return [keyword, setTyped] as const;
};
