import { useEffect, useRef } from 'react';
import { drafts } from './drafts';
import { useDraft } from './useDraft';

/** What a form knows of its sends, for as long as its draft; known at once, whatever is drawn. */
export const useKept = <Value>(key: string) => {
  const [kept, keep] = useDraft<Value | undefined>(key, undefined);
  const now = useRef(kept);
  useEffect(() => {
    now.current = kept;
  }, [kept]);
  return {
    read: () => now.current,
    write(value?: Value) {
      now.current = value;
      keep(value);
      drafts.noteSend(key, value);
    },
  };
};
