import { useEffect, useState } from 'react';
import { getToken } from './currentSession';
import { drafts } from './drafts';

/**
 * Like `useState`, for what a doctor types in a form. If his session expires, the form has it again
 * after the next sign-in; if he leaves the form himself, it is dropped. `key` names the form and
 * its record; without one nothing is kept.
 */
export const useDraft = <Value>(key: string | undefined, initial: Value) => {
  const [first] = useState(() => initial);
  const [value, setValue] = useState(() => (key && drafts.read<Value>(key)) || first);

  useEffect(() => {
    if (!key) return;
    if (value === first) drafts.drop(key);
    else drafts.keep(key, value);
  }, [key, value, first]);

  useEffect(() => {
    if (!key) return;
    const close = drafts.open(key, (back) => setValue(() => back as Value));
    return () => {
      close();
      if (getToken()) drafts.drop(key);
    };
  }, [key]);

  return [value, setValue] as const;
};
