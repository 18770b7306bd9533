/*
 * Checks what a move does about channels and keys that exist already, and that a new attempt waits
 * for the clearing up after a failed one. The back end and the key operations are mocks that
 * succeed by default, and the tests replace single answers to make one step go wrong.
 */
import { findUsers } from '../../../platform/encryption/findUsers';
import { createGroup, deleteGroup } from '../../../platform/encryption/groupOperations';
import { moveConversation } from './moveConversation';

jest.mock('../../../platform/encryption/groupOperations', () => ({
  createGroup: jest.fn(),
  deleteGroup: jest.fn(),
}));
jest.mock('../../../platform/encryption/findUsers', () => ({ findUsers: jest.fn() }));
jest.mock('../../../session/encryption/startEncryption', () => ({
  startEncryption: async () => ({}),
}));

/**
 * Two members are the fewest that a move accepts. Their ids are numbers here and have to reach
 * createGroup as strings.
 */
const moved = {
  migrate_channel_get_streams: { created_by: 1001, cid: 'messaging:ab', channel_id: 'ab' },
  user_migrated: [{ id: 1001 }, { id: 1007 }],
};
const getChatChannel = jest.fn();
const postChatCreateChannel = jest.fn();
const postChatDeleteChannel = jest.fn();

beforeEach(() => {
  jest.mocked(findUsers).mockResolvedValue({} as never);
  jest.mocked(createGroup).mockResolvedValue({} as never);
  getChatChannel.mockResolvedValue({ code: 200, data: {} });
  postChatCreateChannel.mockResolvedValue({ status: 200, headers: {}, data: moved });
  postChatDeleteChannel.mockResolvedValue({ code: 200, data: null });
  globalThis.$rf = {
    getRequest: () => ({ getChatChannel, postChatCreateChannel, postChatDeleteChannel }),
  } as never;
});

it('leaves the keys alone that somebody else has just made, and replaces what nobody can open', async () => {
  expect(await moveConversation('CH1')).toEqual({ channelId: 'ab' });
  expect(deleteGroup).not.toHaveBeenCalled();

  // The first createGroup gives nothing, while findUsers still finds the members. So the old group
  // is deleted and the second createGroup gets the default answer.
  jest.mocked(createGroup).mockResolvedValueOnce(undefined);
  expect(await moveConversation('CH1')).toEqual({ channelId: 'ab' });
  expect(deleteGroup).toHaveBeenCalledWith('group_messaging:ab');
  expect(createGroup).toHaveBeenLastCalledWith('group_messaging:ab', ['1001', '1007'], '1001');
});

it('touches neither a channel that is in use nor keys that can’t be checked', async () => {
  getChatChannel.mockResolvedValueOnce({ code: 200, data: { channel_id: 'cd' } });
  expect(await moveConversation('CH1')).toEqual({ channelId: 'cd' });
  expect(postChatCreateChannel).not.toHaveBeenCalled();

  // Again no group is made, but now the members can't be looked up either. Nothing shows that the
  // old keys are useless, so they have to stay.
  jest.mocked(createGroup).mockResolvedValueOnce(undefined);
  jest.mocked(findUsers).mockResolvedValueOnce(undefined as never);
  await expect(moveConversation('CH1')).rejects.toThrow('no keys');
  expect(deleteGroup).not.toHaveBeenCalled();
});

it('waits for the half-made channel to be gone before it tries again', async () => {
  // Ends the deletion that the failed first attempt begins. Until the test calls it, that deletion
  // stays pending.
  let endRemoval = () => {};
  postChatDeleteChannel.mockReturnValue(
    new Promise<void>((resolve) => {
      endRemoval = resolve;
    }),
  );
  // Removals are kept by conversation for as long as the module lives, so CH2 has none left over
  // from the tests above.
  postChatCreateChannel.mockRejectedValueOnce(new Error('Network Error'));
  await expect(moveConversation('CH2')).rejects.toThrow('Network Error');

  const next = moveConversation('CH2');
  // Lets the waiting promise callbacks run. Without the wait for the removal, the second attempt
  // would have asked for a channel by now, and the count would be 2.
  await new Promise(setImmediate);
  expect(postChatCreateChannel).toHaveBeenCalledTimes(1);
  endRemoval();
  expect(await next).toEqual({ channelId: 'ab' });
});
