import { useEffect, useState } from 'react';
import { drafts } from './drafts';
import { useOpenDraft } from './useOpenDraft';

/**
 * Like `useState`, for what a doctor types in a form. `key` names the form and its record, and after
 * a slash a further part of it; without one nothing is kept.
 */
export const useDraft = <Value>(key: string | undefined, initial: Value) => {
  const draft = useOpenDraft(key);
  const [first] = useState(() => initial);
  const [value, setValue] = useState(() => (key && (draft.parts.get(key) as Value)) || first);

  useEffect(() => {
    if (!key) return;
    if (value === first) drafts.clear(draft, key);
    else drafts.keep(draft, key, value);
  }, [draft, key, value, first]);

  useEffect(() => {
    if (key) return drafts.listen(key, (back) => setValue(() => back as Value));
  }, [key]);

  return [value, setValue] as const;
};
