import { createGroup, deleteGroup } from '../../../platform/encryption/groupOperations';
import { moveConversation } from './moveConversation';

jest.mock('../../../platform/encryption/groupOperations', () => ({
  createGroup: jest.fn(),
  deleteGroup: jest.fn(),
}));

const moved = {
  migrate_channel_get_streams: { created_by: 1001, cid: 'messaging:ab', channel_id: 'ab' },
  user_migrated: [{ id: 1001 }, { id: 1007 }],
};
const postChatCreateChannel = jest.fn();
const postChatDeleteChannel = jest.fn();

beforeEach(() => {
  jest.clearAllMocks();
  postChatCreateChannel.mockResolvedValue({ status: 200, headers: {}, data: moved });
  postChatDeleteChannel.mockResolvedValue({ code: 200, data: null });
  globalThis.$rf = {
    getRequest: () => ({ postChatCreateChannel, postChatDeleteChannel }),
  } as never;
});

it('leaves the keys alone that somebody else has just made, and replaces what nobody can open', async () => {
  jest.mocked(createGroup).mockResolvedValue({} as never);
  expect(await moveConversation('CH1')).toEqual({ channelId: 'ab' });
  expect(deleteGroup).not.toHaveBeenCalled();

  jest.mocked(createGroup).mockResolvedValueOnce(undefined);
  expect(await moveConversation('CH1')).toEqual({ channelId: 'ab' });
  expect(deleteGroup).toHaveBeenCalledWith('group_messaging:ab');
  expect(createGroup).toHaveBeenLastCalledWith('group_messaging:ab', ['1001', '1007'], '1001');
});

it('waits for the half-made channel to be gone before it tries again', async () => {
  let endRemoval = () => {};
  postChatDeleteChannel.mockReturnValue(
    new Promise<void>((resolve) => {
      endRemoval = resolve;
    }),
  );
  postChatCreateChannel.mockRejectedValueOnce(new Error('Network Error'));
  await expect(moveConversation('CH2')).rejects.toThrow('Network Error');

  const next = moveConversation('CH2');
  await new Promise(setImmediate);
  expect(postChatCreateChannel).toHaveBeenCalledTimes(1);
  endRemoval();
  expect(await next).toEqual({ channelId: 'ab' });
});
