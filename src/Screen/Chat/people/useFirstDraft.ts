import { type RefObject, useEffect, useRef } from 'react';
import { useChatContext } from '../../../chat-kit/base/ChatContext';
import { draftKeeper } from '../../../chat-kit/composer/draftKeeper';
import { unseal } from '../../../platform/secrets/sealer';

type Keeper = ReturnType<typeof draftKeeper>;

export type FirstText = {
  text: string;
  onChange: (text: string) => void;
  /** For whom the text is kept (`cid`), the draft that was `found` for them, and what stores it */
  place: RefObject<{ cid: string; found: string; keeper?: Keeper }>;
};

/**
 * Keeps the first message to people who have no conversation yet, until the doctor comes back to
 * them.
 */
export const useFirstDraft = (members: string[], { text, onChange, place }: FirstText) => {
  const { offlineStore } = useChatContext();
  const latest = useRef({ text, onChange });
  latest.current = { text, onChange };
  const keeper = useRef<Keeper>(undefined);
  const cid = `new:${[...members].sort().join()}`;

  useEffect(() => {
    if (!offlineStore) return;
    const begun = draftKeeper((draft) => offlineStore.keepDraft({ cid }, '', draft));
    keeper.current = begun;
    const former = place.current;
    place.current = { cid, found: former.cid === cid ? former.found : '', keeper: begun };
    if (former.cid !== cid) {
      // An unchanged draft stays with the people it was written to. A text that was written now stays
      // in the field for the newly chosen ones, so remove it from the draft to the former ones.
      if (latest.current.text === former.found) {
        latest.current.text = '';
        latest.current.onChange('');
      } else former.keeper?.change('');
    }
    begun.change(latest.current.text);
    const restore = async () => {
      const sealed = await offlineStore.getDraft({ cid });
      const kept = sealed && (await unseal(sealed));
      if (!kept || latest.current.text || keeper.current !== begun) return;
      begun.change(kept);
      begun.save();
      place.current.found = kept;
      latest.current.onChange(kept);
    };
    restore().catch(() => {});
    return () => {
      keeper.current = undefined;
      begun.end();
    };
  }, [cid, offlineStore, place]);

  useEffect(() => keeper.current?.change(text), [text]);
  /** Once it has been sent */
  return () => keeper.current?.change('');
};
