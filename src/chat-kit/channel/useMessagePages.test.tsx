/*
 * Runs the hook on a real channel whose requests are answered by a function in each test. That
 * function picks the ids by the paging it is given, and the tests then compare the ids that the
 * channel holds, in order. The channel outlives the hook, so a conversation can be closed and
 * opened again with what was loaded before.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { ChatChannel } from '../../platform/chat/ChatChannel';
import { ChatContext, type ChatContextValue } from '../base/ChatContext';
import { useMessagePages } from './useMessagePages';
import { TRY_AGAIN_AFTER } from './useRetries';

type Paging = { id_around?: string; id_lt?: string; id_gte?: string; limit: number };

/** A conversation whose service answers with the messages of these ids */
const open = async (answer: (paging: Paging) => string[], messageId?: string) => {
  const request = async (_method: string, _path: string, body: { messages: Paging }) => {
    const messages = answer(body.messages).map((id) => ({
      id,
      type: 'regular',
      created_at: new Date(Number(id)),
    }));
    return { channel: { id: 'ward', cid: 'messaging:ward' }, messages };
  };
  const client = { rest: { request }, userID: '1', dispatch: () => {} } as never;
  const channel = new ChatChannel(client, 'messaging', 'ward');
  // Without an `offlineStore`, and online, everything shown has to come from `request`.
  const context = { client, isOnline: true } as unknown as ChatContextValue;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ChatContext value={context}>{children}</ChatContext>
  );
  const show = async (wanted: { messageId?: string }) => {
    const { result, unmount } = renderHook(() => useMessagePages(channel, wanted), { wrapper });
    // A channel that is refused altogether gets no place, so an error ends the wait as well.
    await waitFor(() => expect(result.current.place ?? result.current.error).toBeDefined());
    return { pages: result.current, unmount };
  };
  const { pages, unmount } = await show({ messageId });
  // Only the hook goes; the channel keeps its messages, and the new hook looks for its place
  // afresh, this time without a wanted message.
  const reopen = () => {
    unmount();
    return show({});
  };
  return { pages, reopen, shown: () => channel.state.messages.map(({ id }) => id) };
};

const ids = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, index) => String(from + index));

/** At an answer that stands in a thread only, so the service doesn't find it there */
const openAtReply = async (isMember: boolean) => {
  const { pages, shown } = await open(({ id_around }) => {
    // A member is refused only the page around the answer; anybody else is refused every page.
    if (!isMember || id_around) throw { response: { status: 404 } };
    return ['9'];
  }, 'reply');
  return { error: pages.error, shown: shown() };
};

test('a message that the channel does not have leads to the newest ones', async () => {
  expect(await openAtReply(true)).toEqual({ error: undefined, shown: ['9'] });
});

test('a refusal of the channel itself is told', async () => {
  expect(await openAtReply(false)).toEqual({ error: { response: { status: 404 } }, shown: [] });
});

test('an older page that fails comes by itself once the service is back', async () => {
  const newest = Array.from({ length: 30 }, (_, index) => String(100 + index));
  // Only a request for older messages has `id_lt`; the first load gets the thirty newest, 100 to
  // 129.
  const answer = jest.fn(({ id_lt }: Paging) => (id_lt ? ['99'] : newest));
  const { pages, shown } = await open(answer);
  jest.useFakeTimers();
  // Set after the conversation has opened, so that the failure hits the older page and the next
  // try gets '99'.
  answer.mockImplementationOnce(() => {
    throw { response: { status: 503 } };
  });
  const loading = pages.loadMore();
  // Moves the clock to the next try, since `loadMore` resolves only when its page has come.
  await act(() => jest.advanceTimersByTimeAsync(TRY_AGAIN_AFTER));
  await loading;
  expect(shown()).toEqual(['99', ...newest]);
});

test('older and newer messages come also while the others are on their way', async () => {
  // Around 50 come 35 to 64, before them 10 to 34, and from 64 on 64 to 88. The pages overlap at
  // 64, which must be shown once.
  const answer = ({ id_around, id_lt, id_gte }: Paging) => {
    if (id_around) return ids(35, 64);
    if (id_lt) return ids(10, 34);
    return id_gte ? ids(64, 88) : ids(171, 200);
  };
  for (const isOlderFirst of [true, false]) {
    const { pages, shown } = await open(answer, '50');
    const loads = [pages.loadMore, pages.loadMoreRecent];
    // Both loads start before either is awaited, and the second round starts them the other way
    // round, as neither may depend on the other's being first.
    await act(() => Promise.all((isOlderFirst ? loads : loads.reverse()).map((load) => load())));
    expect(shown()).toEqual(ids(10, 88));
  }
});

test('a conversation left at an old message opens at its newest ones again', async () => {
  // The part around 50 ends at 64, far from the newest, 171 to 200. Reopening must replace it
  // rather than join the two across the gap.
  const answer = ({ id_around }: Paging) => (id_around ? ids(35, 64) : ids(171, 200));
  const { reopen, shown } = await open(answer, '50');
  expect(shown()).toEqual(ids(35, 64));
  await reopen();
  expect(shown()).toEqual(ids(171, 200));
});
