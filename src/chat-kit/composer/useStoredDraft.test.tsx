import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatStore } from '../../platform/chatStore/ChatStore';
import { ChatContext, type ChatContextValue } from '../root/ChatContext';
import { Composer } from './Composer';
import { useStoredDraft } from './useStoredDraft';

jest.mock('../../platform/secrets/sealer', () => ({
  seal: async (text: string) => `sealed ${text}`,
  unseal: async (sealed: string) => sealed.slice('sealed '.length),
}));

const channel = { cid: 'messaging:noi-tiet', on: () => () => {} } as unknown as ChatChannel;

test('a text typed before the phone has opened its store is kept there', async () => {
  jest.useFakeTimers();
  const composer = new Composer(channel);
  const keepDraft = jest.fn(async (..._: Parameters<ChatStore['keepDraft']>) => {});
  const store = { keepDraft, getDraft: async () => undefined } as unknown as ChatStore;
  let offlineStore: ChatStore | undefined;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ChatContext value={{ offlineStore } as ChatContextValue}>{children}</ChatContext>
  );
  const { rerender } = await renderHook(() => useStoredDraft(composer, channel), { wrapper });
  composer.store.setState({ text: 'Insulin 20 đơn vị' });
  offlineStore = store;
  await rerender({});
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(keepDraft.mock.calls.map(([, , content]) => content)).toEqual([
    expect.stringContaining('Insulin 20 đơn vị'),
  ]);
});
