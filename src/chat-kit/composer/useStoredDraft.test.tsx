/*
 * Runs useStoredDraft with a real Composer and a store made of a few functions, and looks at what
 * reaches keepDraft or comes back into the composer. Most of it is about order: typing before the
 * store is open or read, and sending while a draft is being encrypted or written. Promises that a
 * test resolves by itself and fake timers fix that order.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatStore } from '../../platform/chatStore/ChatStore';
import { ChatContext, type ChatContextValue } from '../base/ChatContext';
import { Composer } from './Composer';
import { useStoredDraft } from './useStoredDraft';

/**
 * Jest lets the factory of a mock use outer variables only if their names begin with "mock". It is
 * read at each call of seal, so a test can put in a promise of its own and hold the encryption
 * back.
 */
let mockIsSealed = Promise.resolve();
jest.mock('../../platform/secrets/sealer', () => ({
  seal: (text: string) => mockIsSealed.then(() => `sealed ${text}`),
  unseal: async (sealed: string) => sealed.slice('sealed '.length),
}));

// The cache folder as it is now. The last test stores a path with A1 in this place.
jest.mock('expo-file-system', () => ({
  Paths: { cache: { uri: 'file:///var/Data/B2/Library/Caches/' } },
}));

const channel = { cid: 'messaging:noi-tiet', on: () => () => {} } as unknown as ChatChannel;

test('a text typed before the phone has opened its store is kept there', async () => {
  jest.useFakeTimers();
  const composer = new Composer(channel);
  const keepDraft = jest.fn(async (..._: Parameters<ChatStore['keepDraft']>) => {});
  const store = { keepDraft, getDraft: async () => undefined } as unknown as ChatStore;
  // The wrapper reads this variable at each rendering, so the store appears with the rerender
  // below, after the text was typed.
  let offlineStore: ChatStore | undefined;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ChatContext value={{ offlineStore } as ChatContextValue}>{children}</ChatContext>
  );
  const { rerender } = await renderHook(() => useStoredDraft(composer, channel), { wrapper });
  composer.store.setState({ text: 'Insulin 20 đơn vị' });
  offlineStore = store;
  await rerender({});
  // One second covers both the pause after typing and the longest wait of draftKeeper.
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(keepDraft.mock.calls.map(([, , content]) => content)).toEqual([
    expect.stringContaining('Insulin 20 đơn vị'),
  ]);
});

const openDraft = (composer: Composer, store: Partial<ChatStore>) => {
  // Made once, outside the wrapper, so that a new rendering doesn't look like a new store.
  const value = { offlineStore: store } as ChatContextValue;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ChatContext value={value}>{children}</ChatContext>
  );
  return renderHook(() => useStoredDraft(composer, channel), { wrapper });
};

test('a stored draft and what is typed before it has been read both stay', async () => {
  const composer = new Composer(channel);
  const draft = { text: 'Kali 6,1', mentionedUsers: [], files: [] };
  // Stays open until the text has been typed, so the stored draft arrives second. It still comes
  // first in the box, with the typed text on a line below.
  const stored = Promise.withResolvers<string>();
  await openDraft(composer, { getDraft: () => stored.promise, keepDraft: async () => {} });
  composer.store.setState({ text: 'Gấp' });
  await act(async () => stored.resolve(`sealed ${JSON.stringify(draft)}`));
  expect(composer.store.getState().text).toBe('Kali 6,1\nGấp');
});

test('of a message that is sent after he has left the chat nothing stays but the next text', async () => {
  const composer = new Composer(channel);
  let kept = '';
  const { unmount } = await openDraft(composer, {
    getDraft: async () => undefined,
    keepDraft: async (_, __, content = '') => {
      kept = content;
    },
  });
  // "Gấp" is typed on behind the text that is being sent. The chat is left before the sending
  // ends, so the rest must be kept without the mounted hook.
  composer.store.setState({ text: 'Kali 6,1 Gấp', sending: true });
  await unmount();
  composer.store.setState({ text: 'Gấp' });
  await act(async () => composer.store.setState({ sending: false }));
  // The quotes of the JSON matter: "Kali 6,1 Gấp" as a whole text also ends in Gấp, but doesn't
  // contain it with a quote in front.
  expect(kept).toContain('"Gấp"');
});

test('a text that replaces the one being sent is kept again once that has taken its place', async () => {
  const composer = new Composer(channel);
  let kept = '';
  await openDraft(composer, {
    getDraft: async () => undefined,
    keepDraft: async (_, __, content = '') => {
      kept = content;
    },
  });
  jest.useFakeTimers();
  composer.store.setState({ text: 'Kali 6,1', sending: true });
  composer.store.setState({ text: 'Gấp' });
  // Time enough to keep "Gấp" while the other text is still being sent. After the deletion it must
  // be written a second time, although it hasn't changed.
  await act(() => jest.advanceTimersByTimeAsync(1000));
  // With the message its draft is deleted.
  kept = '';
  composer.store.setState({ sending: false });
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(kept).toContain('"Gấp"');
});

test('a draft that waits to be kept while its message is sent does not come back', async () => {
  const composer = new Composer(channel);
  // Holds the first write open: "Kali" is being kept while "Kali 6,1" waits behind it. By the time
  // it is released the text is empty, so '' follows and "Kali 6,1" is never written.
  const first = Promise.withResolvers<void>();
  const kept: string[] = [];
  await openDraft(composer, {
    getDraft: async () => undefined,
    keepDraft: async (_, __, content = '') => {
      kept.push(content);
      await first.promise;
    },
  });
  jest.useFakeTimers();
  for (const text of ['Kali', 'Kali 6,1']) {
    composer.store.setState({ text });
    await act(() => jest.advanceTimersByTimeAsync(1000));
  }
  composer.store.setState({ text: '' });
  await act(async () => first.resolve());
  expect(kept).toEqual([expect.stringContaining('"Kali"'), '']);
});

test('a draft that is still being encrypted when its message is sent does not come back', async () => {
  jest.useFakeTimers();
  const composer = new Composer({
    ...channel,
    id: 'noi-tiet',
    getConfig: () => undefined,
  } as never);
  let kept = '';
  const store: Partial<ChatStore> = {
    getDraft: async () => undefined,
    keepDraft: async (_, __, content = '') => {
      kept = content;
    },
  };
  const { unmount } = await openDraft(composer, store);
  const sealing = Promise.withResolvers<void>();
  // From here on seal waits. The second of fake time starts the saving, which then stays in the
  // middle of the encryption.
  mockIsSealed = sealing.promise;
  composer.store.setState({ text: 'Kali 6,1' });
  await act(() => jest.advanceTimersByTimeAsync(1000));
  await unmount();
  // The chat is opened again with the same composer, so the message is sent under another mounted
  // hook than the one whose draft is still being encrypted.
  await openDraft(composer, store);
  await composer.send({
    encrypt: async (text) => text,
    sendMessage: () => {},
    editMessage: async () => {},
  });
  // Only now could the old draft reach the store; kept must still be empty.
  await act(async () => sealing.resolve());
  expect(kept).toBe('');
});

test('a photo in a draft is found after an update has moved the folders of an iPhone', async () => {
  const composer = new Composer(channel);
  const file = { name: 'photo.jpg', uri: 'file:///var/Data/A1/Library/Caches/ImagePicker/1.jpg' };
  const draft = { text: '', mentionedUsers: [], files: [{ kind: 'image', file }] };
  await openDraft(composer, {
    getDraft: async () => `sealed ${JSON.stringify(draft)}`,
    keepDraft: async () => {},
  });
  // Lets the reading and decrypting of the draft finish before the uploads are looked at.
  await act(async () => {});
  // What follows the cache folder, ImagePicker/1.jpg, stays; the part before it is taken from the
  // present folder.
  expect(composer.store.getState().uploads).toMatchObject([
    { file: { uri: 'file:///var/Data/B2/Library/Caches/ImagePicker/1.jpg' } },
  ]);
});
