import { act, renderHook } from '@testing-library/react-native';
import { useChatContext } from '../../../chat-kit/root/ChatContext';
import { getGroup, loadGroup } from '../../../platform/encryption/groupOperations';
import { useKeysForNewcomers } from './useKeysForNewcomers';

jest.mock('../../../chat-kit/root/ChatContext');
jest.mock('../../../platform/encryption/groupOperations');

const group = {} as never;

it.each([
  ['that this phone holds', '1007', group, undefined, true],
  ['that the owner has made', '1007', null, group, true],
  ['that nobody has made, for the owner', '1001', null, undefined, true],
  ['that nobody has made, for a member', '1007', null, undefined, false],
])('shares or makes the keys %s', async (_, userID, held, loaded, isShared) => {
  const channel = { cid: 'messaging:ab', initialized: true };
  const shareKeys = jest.fn().mockResolvedValue(undefined);
  jest.mocked(useChatContext).mockReturnValue({
    client: { userID, channel: () => channel },
    decryptedTexts: { shareKeys },
  } as never);
  jest.mocked(getGroup).mockResolvedValue(held);
  jest.mocked(loadGroup).mockResolvedValue(loaded);
  renderHook(() => useKeysForNewcomers('ab', { created_by: 1001, member_count: 2 }));
  await act(async () => {});
  expect(shareKeys.mock.calls).toEqual(isShared ? [[channel]] : []);
});
