/*
 * Checks when the hook shares the chat's keys, by rendering it with changing props and counting
 * the calls.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useChatContext } from '../../../chat-kit/root/ChatContext';
import { useKeysForNewcomers } from './useKeysForNewcomers';

jest.mock('../../../chat-kit/root/ChatContext');

it('shares the keys anew whenever the circle has got more or fewer members', async () => {
  // Already initialized, so the hook goes straight to `shareKeys` and the stub needs no `watch`.
  const channel = { initialized: true };
  const shareKeys = jest.fn().mockResolvedValue(undefined);
  // The same objects come back on every render, so only the id or the member count can set off the
  // effect.
  jest.mocked(useChatContext).mockReturnValue({
    client: { channel: () => channel },
    decryptedTexts: { shareKeys },
  } as never);
  const see = (id: string | null, members: number) => ({ id, members });
  const { rerender } = renderHook(
    (props: ReturnType<typeof see>) => useKeysForNewcomers(props.id, props.members),
    {
      initialProps: see(null, 2),
    },
  );
  const calls = [];
  for (const props of [see(null, 2), see('ab', 2), see('ab', 2), see('ab', 3)]) {
    await act(async () => rerender(props));
    calls.push(shareKeys.mock.calls.length);
  }
  // No channel: 0. The id arrives: 1. Nothing changes: still 1. A third member: 2.
  expect(calls).toEqual([0, 1, 1, 2]);
});
