import { useIsShown } from '../utils/useIsShown';
import { drafts } from './drafts';
import { useOpenDraft } from './useOpenDraft';

/** A note about a form's last send that lives as long as the form's draft. */
export const useKept = <Value>(key?: string) => {
  const draft = useOpenDraft(key);
  const name = key ?? '';
  const isOpen = useIsShown();
  return {
    read: () => draft.parts.get(name) as Value | undefined,
    write(value?: Value) {
      if (value === undefined) drafts.clear(draft, name);
      else drafts.note(draft, name, value);
    },
    /**
     * The server has everything. If the session expired before it said so, the entries still wait
     * for the next sign-in, and the note stays with them.
     */
    end() {
      if (isOpen.current) drafts.clear(draft, name);
    },
  };
};

export type Kept<Value> = ReturnType<typeof useKept<Value>>;
