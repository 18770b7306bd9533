/*
 * Runs the migration screen against a scripted back end and checks both what the doctor reads and
 * which requests went out. `open` takes the answers to successive moves, and the endpoints write
 * every move and removal into the shared `sent` list, whose order the tests then compare.
 * Navigation, session and encryption are mocked, so the cases turn on ownership and on those
 * answers alone.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { replace } from '../../../navigation/navigationService';
import { createGroup } from '../../../platform/encryption/groupOperations';
import { useSession } from '../../../session/useSession';
import { envelope, openScreen } from '../../../testing/openScreen';
import CircleChatMigration from './CircleChatMigration';

jest.mock('../../../navigation/navigationService', () => ({ replace: jest.fn() }));
jest.mock('../../../session/useSession', () => ({ useSession: jest.fn() }));
jest.mock('../../../platform/encryption/groupOperations', () => ({
  createGroup: jest.fn(),
  deleteGroup: jest.fn(),
}));
jest.mock('../../../session/encryption/startEncryption', () => ({
  startEncryption: async () => ({}),
}));

/**
 * A move that succeeds: a channel, and two members who came along.
 */
const moved = {
  migrate_channel_get_streams: { created_by: 1001, cid: 'messaging:ab', channel_id: 'ab' },
  user_migrated: [{ id: 1001 }, { id: 1007 }],
};
/**
 * Six names, two more than the screen shows one by one, so that the counter appears as well.
 */
const away = ['Châu Thanh Bình', 'Lê Vân', 'Bùi Mai', 'Đỗ Hùng', 'Vũ Sơn', 'Hồ Tú'];

const sent: unknown[] = [];

/** Opens the screen before a back end that answers so, one move after the other. */
const open = async (...answers: object[]) => {
  // The list is shared by the tests and has to be emptied before each screen opens.
  sent.length = 0;
  const circle = {
    created_by: 1001,
    twilio_conversation: { twilio_conv_id: 'CH1', name: 'Nội tiết' },
  };
  const endpoints = {
    getChatChannel: async () => envelope({}),
    // Each call uses up one answer, so a test must supply as many as the moves it sets off.
    postChatCreateChannel: async ({ next_migrate }: { next_migrate: boolean }) => {
      sent.push(next_migrate ? 'go on' : 'move');
      return { status: 200, headers: {}, data: answers.shift() };
    },
    postChatDeleteChannel: async () => {
      sent.push('remove');
      return envelope(null);
    },
  };
  await openScreen(CircleChatMigration, endpoints, { CircleDetails: circle });
};
const press = (name: string) => act(async () => fireEvent.press(screen.getByText(name)));

beforeEach(() => {
  // The default user is the circle's creator; a test for another member overrides this before
  // opening the screen.
  jest.mocked(useSession).mockReturnValue({ userID: 1001 } as never);
  jest.mocked(createGroup).mockResolvedValue({} as never);
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  return changeLanguage('en');
});

it('is the owner’s matter', async () => {
  jest.mocked(useSession).mockReturnValue({ userID: 1007 } as never);
  // No answers are needed, since no move may be sent.
  await open();
  await press('Retry');
  screen.getByText('Only the admin can convert it');
  // Covers the opening of the screen as well as the press on Retry.
  expect(sent).toEqual([]);
});

it('asks before it leaves anybody behind', async () => {
  const user_not_migrate = away.map((name, id) => ({ id, name, avatar: null }));
  // The first answer moves nobody and names six who can't come; the second, after the doctor
  // agrees, brings the channel although the same six stay behind.
  await open({ user_migrated: [], user_not_migrate }, { ...moved, user_not_migrate });
  // The last word of each of the first four names is shown, and 6 - 4 = 2 gives "2+". Sơn is the
  // fifth and must not appear.
  for (const word of ['Bình', 'Vân', 'Mai', 'Hùng', '2+']) screen.getByText(word);
  expect(screen.queryByText('Sơn')).toBeNull();
  await press('Continue converting');
  // The channel of the first attempt is removed before the second one starts.
  expect(sent).toEqual(['move', 'remove', 'go on']);
  await press('Access new version');
  expect(replace).toHaveBeenCalledWith('ChannelScreen', { channelId: 'ab' });
});

// In the second case a channel does come back, but with one moved member, which still counts as
// too few.
it.each([
  ['needs two members', { code: 200032 }, 'Circle needs 2 or more members to convert'],
  [
    'needs two who can be moved',
    { ...moved, user_migrated: [{ id: 1001 }] },
    'Circle needs 2 or more members to convert',
  ],
  ['gets no channel', {}, 'Please try again or contact ADMIN.'],
])('says why it has failed and can be tried again: it %s', async (_, answer, reason) => {
  await open(answer, moved);
  screen.getByText(reason);
  await press('Retry');
  screen.getByText('The transition was successful');
  // The failed attempt is cleaned up before the retry, and the successful one is not removed.
  expect(sent).toEqual(['move', 'remove', 'move']);
});
