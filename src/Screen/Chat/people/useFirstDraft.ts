import { type RefObject, useEffect, useRef } from 'react';
import { draftKeeper } from '../../../chat-kit/composer/draftKeeper';
import { useChatContext } from '../../../chat-kit/root/ChatContext';
import { unseal } from '../../../platform/secrets/sealer';

export type FirstText = {
  text: string;
  onChange: (text: string) => void;
  /** For whom the text is kept. It stays in the field when the doctor chooses other people. */
  place: RefObject<string | undefined>;
};

/**
 * Keeps the first message to people who have no conversation yet, until the doctor comes back to
 * them.
 */
export const useFirstDraft = (members: string[], { text, onChange, place }: FirstText) => {
  const { offlineStore } = useChatContext();
  const latest = useRef({ text, onChange });
  latest.current = { text, onChange };
  const keeper = useRef<ReturnType<typeof draftKeeper>>(undefined);
  const cid = `new:${[...members].sort().join()}`;

  useEffect(() => {
    if (!offlineStore) return;
    const begun = draftKeeper((draft) => offlineStore.keepDraft({ cid }, '', draft));
    keeper.current = begun;
    begun.change(latest.current.text);
    // The text now belongs to the newly chosen people, so remove it from the draft to the former
    // ones.
    if (latest.current.text && place.current && place.current !== cid)
      void offlineStore.keepDraft({ cid: place.current });
    place.current = cid;
    const restore = async () => {
      const sealed = await offlineStore.getDraft({ cid });
      const kept = sealed && (await unseal(sealed));
      if (!kept || latest.current.text || keeper.current !== begun) return;
      begun.change(kept);
      begun.save();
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
