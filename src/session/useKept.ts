import { useEffect, useRef } from 'react';
import { drafts } from './drafts';
import { useDraft } from './useDraft';

/**
 * A note about a form's last send that lives as long as the form's draft. `read` gives the latest
 * value at once, without waiting for a redraw.
 */
export const useKept = <Value>(key: string | undefined) => {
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
      if (key) drafts.noteSend(key, value);
    },
  };
};
