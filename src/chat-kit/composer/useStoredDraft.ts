import { useEffect } from 'react';
import { AppState } from 'react-native';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatMessage } from '../../platform/chat/records';
import type { ChatStore } from '../../platform/chatStore/ChatStore';
import type { DecryptedTexts } from '../../platform/encryption/DecryptedTexts';
import { unseal } from '../../platform/secrets/sealer';
import { useChatContext } from '../base/ChatContext';
import { photoTakenSince } from '../base/device/photoTakenSince';
import { type KeptUpload, uploadAgain } from './attachments';
import type { Composer } from './Composer';
import { type ComposerState, type Draft, joined } from './composerState';
import { draftKeeper } from './draftKeeper';

type Lasting = Omit<Draft, 'uploads'> & { files: KeptUpload[] };
type Kept = Lasting &
  Pick<ComposerState, 'cameraSince'> & {
    correction?: Lasting & { message: ChatMessage; original: string };
  };

const lastingOf = ({ text, mentionedUsers, quotedMessage, uploads }: Draft) => ({
  text,
  mentionedUsers,
  quotedMessage,
  files: uploads.map(({ kind, file, attachment }) => ({ kind, file, attachment }) as KeptUpload),
});

/** The draft as text to store; empty if there is nothing */
const contentOf = ({ editing, ...held }: ComposerState) => {
  const { cameraSince } = held;
  const draft = { ...lastingOf(editing?.setAside ?? held), cameraSince };
  const isEmpty = !draft.text.trim() && draft.files.length === 0 && !cameraSince;
  if (!editing) return isEmpty ? '' : JSON.stringify(draft);
  const { message, text: original } = editing;
  const correction = { ...lastingOf(held), message, original };
  return JSON.stringify({ ...draft, correction } satisfies Kept);
};

/** What is being sent leaves the draft only once the conversation has taken it over. */
const afterSending = ({ store }: Composer, run: () => void) => {
  if (!store.getState().sending) return run();
  const stop = store.subscribe(({ sending }) => {
    if (sending) return;
    stop();
    run();
  });
};

const draftOf = ({ files, ...written }: Lasting): Draft => ({
  ...written,
  uploads: files.map(uploadAgain),
});

/** The doctor may have begun to write before the stored draft was read: both stay. */
const restore = async (composer: Composer, stored: Promise<string | undefined>) => {
  const content = await stored;
  if (!content) return;
  const kept: Kept = JSON.parse(await unseal(content));
  const { correction, cameraSince, ...draft } = kept;
  const photo = cameraSince && photoTakenSince(cameraSince);
  const asked = correction ?? draft;
  if (photo) asked.files = [...asked.files, { kind: 'image', file: photo }];
  afterSending(composer, () => {
    const { store, uploads } = composer;
    const { editing, ...held } = store.getState();
    if (editing) {
      const setAside = joined(draftOf(draft), editing.setAside);
      store.setState({ editing: { ...editing, setAside } });
      return;
    }
    store.setState(joined(draftOf(draft), held));
    if (correction) {
      const { message, original, ...written } = correction;
      composer.edit(message, original);
      store.setState(draftOf(written));
    }
    uploads.resume();
  });
};

type Place = { channel: ChatChannel; threadId?: string };

/** If the same draft is open in two browser tabs and sent from one, removes it from the other. */
const followTabs = (
  composer: Composer,
  { channel, threadId }: Place,
  decryptedTexts: DecryptedTexts,
) =>
  channel.on('message.new', async ({ message, isOfOtherTab }) => {
    if (!isOfOtherTab || message?.status !== 'sending' || message.parent_id !== threadId) return;
    const sent = await decryptedTexts.decrypt(message, channel);
    if ('text' in sent) composer.leave(sent.text, message.attachments);
  });

/**
 * Of the composers that have read their stored draft; after that, the composer itself is up to date.
 * A keeper lives as long: the one of an earlier visit to the chat could store an older text last.
 */
const keepers = new WeakMap<Composer, ReturnType<typeof draftKeeper>>();
const followed = new WeakSet<Composer>();

const draftPlace = (store: ChatStore, { channel, threadId }: Place) => {
  let { cid } = channel;
  return {
    read: () => store.getDraft(channel, threadId),
    async keep(content: string) {
      const former = cid;
      cid = channel.cid;
      await store.keepDraft(channel, threadId, content);
      // With the first message the service gives the conversation its name.
      if (cid !== former) await store.keepDraft({ cid: former }, threadId, '');
    },
  };
};

/** Stores the draft, so that it survives a restart of the app. */
export const useStoredDraft = (composer: Composer, channel: ChatChannel, threadId?: string) => {
  const { decryptedTexts, offlineStore } = useChatContext();
  useEffect(() => {
    if (!offlineStore) return;
    const place = draftPlace(offlineStore, { channel, threadId });
    const known = keepers.get(composer);
    const keeper = known ?? draftKeeper(place.keep);
    keepers.set(composer, keeper);
    const leaving = AppState.addEventListener('change', (state) => {
      if (state !== 'active') keeper.save();
    });
    // Typed before there was a store
    keeper.change(contentOf(composer.store.getState()));
    const stop = composer.store.subscribe((state, before) => {
      keeper.change(contentOf(state));
      if (before.sending && !state.sending) keeper.keepAgain();
    });
    const keepRestored = () => {
      keeper.change(contentOf(composer.store.getState()));
      keeper.save();
    };
    if (!known) restore(composer, place.read()).then(keepRestored, () => {});
    return () => {
      keeper.save();
      afterSending(composer, () => {
        stop();
        leaving.remove();
        keeper.save();
      });
    };
  }, [composer, channel, threadId, offlineStore]);

  // The composer lives on when another chat is opened.
  useEffect(() => {
    if (!decryptedTexts || followed.has(composer)) return;
    followed.add(composer);
    followTabs(composer, { channel, threadId }, decryptedTexts);
  }, [composer, channel, threadId, decryptedTexts]);
};
