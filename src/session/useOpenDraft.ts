import { useEffect, useMemo } from 'react';
import { getToken } from './currentSession';
import { type Draft, drafts } from './drafts';

/**
 * The draft of an open form. If the doctor's session expires, it waits for his next sign-in; if he
 * leaves the form himself, it is dropped. Without a `key` it only lives here.
 */
export const useOpenDraft = (key?: string): Draft => {
  const draft = useMemo(() => (key ? drafts.of(key) : { form: '', parts: new Map() }), [key]);
  useEffect(() => {
    drafts.take(draft);
    return () => {
      if (getToken()) drafts.drop(draft);
    };
  }, [draft]);
  return draft;
};
