import { type RefObject, useEffect, useRef } from 'react';
import { draftKeeper } from '../../../chat-kit/composer/draftKeeper';
import { useChatContext } from '../../../chat-kit/root/ChatContext';
import { unseal } from '../../../platform/secrets/sealer';

export type FirstText = {
  text: string;
  onChange: (text: string) => void;
  /** For whom it is kept. It goes along when the doctor chooses others. */
  place: RefObject<string | undefined>;
};

/** The first text to people who have no conversation yet waits for the doctor to come back to them. */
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
    // What was meant for somebody else must not wait in the box to him.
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
