import { useEffect } from 'react';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatStore } from '../../platform/chatStore/ChatStore';
import { seal, unseal } from '../../platform/secrets/sealer';
import { takeTurns } from '../../utils/takeTurns';
import { useChatContext } from '../root/ChatContext';
import type { Composer } from './Composer';
import type { ComposerState, Draft } from './composerState';

/** After the last key */
const DELAY = 300;

/** Once for each composer: later it knows better than the store. */
const restored = new WeakSet<Composer>();

const restore = async (composer: Composer, stored: Promise<string | undefined>) => {
  if (restored.has(composer)) return;
  restored.add(composer);
  const content = await stored;
  const { text, uploads, editing, quotedMessage } = composer.store.getState();
  if (!content || text || uploads.length > 0 || editing || quotedMessage) return;
  composer.store.setState(JSON.parse(await unseal(content)) as Partial<Draft>);
};

/** What lasts: a file has to be chosen again. Empty for nothing. */
const contentOf = ({ editing, ...held }: ComposerState) => {
  const { text, mentionedUsers, quotedMessage } = editing?.setAside ?? held;
  return text.trim() ? JSON.stringify({ text, mentionedUsers, quotedMessage }) : '';
};

const follow = (composer: Composer, keep: (content: string) => Promise<unknown>) => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let last = contentOf(composer.store.getState());
  const inTurn = takeTurns();
  const save = () => {
    clearTimeout(timer);
    const content = contentOf(composer.store.getState());
    if (content === last) return;
    last = content;
    inTurn(async () => keep(content && (await seal(content)))).catch(() => {});
  };
  const stop = composer.store.subscribe((state) => {
    clearTimeout(timer);
    // What has been sent must not come back.
    if (contentOf(state)) timer = setTimeout(save, DELAY);
    else save();
  });
  return () => {
    stop();
    save();
  };
};

const draftPlace = (store: ChatStore, channel: ChatChannel, threadId?: string) => ({
  read: () => store.getDraft(channel, threadId),
  keep: (content: string) => store.keepDraft(channel, threadId, content),
});

/** What is being written outlives the app, readable only on this phone. */
export const useStoredDraft = (composer: Composer, channel: ChatChannel, threadId?: string) => {
  const { offlineStore } = useChatContext();
  useEffect(() => {
    if (!offlineStore) return;
    const place = draftPlace(offlineStore, channel, threadId);
    restore(composer, place.read()).catch(() => {});
    return follow(composer, place.keep);
  }, [composer, channel, threadId, offlineStore]);
};
