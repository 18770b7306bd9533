import { useIsShown } from '../utils/useIsShown';
import { useOpenDraft } from './useOpenDraft';

/** A note about a form's last send that lives as long as the form's draft. */
export const useKept = <Value>(key?: string) => {
  const { parts } = useOpenDraft(key);
  const name = key ?? '';
  const isOpen = useIsShown();
  return {
    read: () => parts.get(name) as Value | undefined,
    write(value?: Value) {
      if (value === undefined) parts.delete(name);
      else parts.set(name, value);
    },
    /**
     * The server has everything. If the session expired before it said so, the entries still wait
     * for the next sign-in, and the note stays with them.
     */
    end() {
      if (isOpen.current) parts.delete(name);
    },
  };
};

export type Kept<Value> = ReturnType<typeof useKept<Value>>;
