/*
 * Opens the list of a circle against a faked back end and checks what the doctor sees: who may
 * learn the author of an anonymous post, and how votes and deletions hold up against slow, failed
 * or lost answers. The tests share the mocks for reading the list and for voting, and change their
 * answers midway to put the server's replies in an awkward order. Who owns the circle is set by
 * the argument of open.
 */
import { act, screen } from '@testing-library/react-native';
import { Alert, Image } from 'react-native';
import type { CircleTopic } from '../../../api/records/forum';
import { changeLanguage } from '../../../i18n/i18n';
import { navigate } from '../../../navigation/navigationService';
import { setAuthStack } from '../../../store/actions';
import { store } from '../../../store/store';
import { envelope, openScreen } from '../../../testing/openScreen';
import { press } from '../../../testing/press';
import type { ForumParams } from '../routes';
import CircleTopicList from './CircleTopicList';

// Navigation is only recorded, so no other screen opens and a test can read the params that were
// passed.
jest.mock('../../../navigation/navigationService', () => ({ navigate: jest.fn() }));
jest.mock('../../../Components/pictures/PictureViewer', () => ({ PictureViewer: () => null }));
/**
 * Without a native dialog no button gets pressed, unless a test gives the mock an implementation
 * that does it.
 */
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});

const USER = 1001;
const AUTHOR = 'Tuyet Mai';

/**
 * The row carries the name and picture of its author although the screen shows it as anonymous, so
 * hiding them is up to the app. The author, 1002, isn't the signed-in user, 1001.
 */
const post = {
  id: 1,
  circle_id: 8501,
  title: 'Less insulin?',
  description: null,
  is_incognito: 2,
  user: { id: 1002, name: AUTHOR, avatar: 'mai.png' },
  created_at: new Date().toISOString(),
  circle_topic_media: [],
  circle_topic_tags: [],
  is_voted: false,
  is_bookmarked: false,
} as unknown as CircleTopic;

const reply = (data: unknown) => ({ status: 200, headers: {}, data });
const listOf = (row: CircleTopic) =>
  reply({ data: [row], page: { page_num: 1, total_page: 1, total: 1 } });
const getCircleTopicList = jest.fn();
const upvoteCircleTopic = jest.fn();

/**
 * With USER the signed-in doctor owns the circle; with another number, such as 1003, he is a
 * member only.
 */
const open = (created_by: number) =>
  openScreen(
    CircleTopicList,
    {
      getCircleTopicList,
      getCircleDetail: async () => envelope({ id: 8501, type: 1, created_by }),
      getMemberCircle: async () => envelope({ id: 5, role: 2, status: 2 }),
      upvoteCircleTopic,
      deleteCircleTopic: async () => reply({}),
    },
    { circle_id: 8501 },
  );

/**
 * Images without an address give undefined, which join turns into an empty string. One joined
 * string also finds the file name inside a longer address.
 */
const pictures = () => screen.UNSAFE_getAllByType(Image).map(({ props }) => props.source?.uri);
/**
 * Looks at texts, accessibility labels and picture addresses, since each of them could give the
 * author away. The label is matched in part, as the name may stand inside a longer one.
 */
const expectNobody = () => {
  expect(screen.queryByText(AUTHOR)).toBeNull();
  expect(screen.queryByLabelText(AUTHOR, { exact: false })).toBeNull();
  expect(pictures().join()).not.toContain('mai.png');
};

// Setting the answer anew also replaces a promise that an earlier test left pending, which would
// otherwise keep the next list from loading.
beforeEach(async () => {
  await changeLanguage('en');
  store.dispatch(setAuthStack({ userID: USER } as never));
  getCircleTopicList.mockResolvedValue(listOf(post));
});

test('nothing on the screen tells who is anonymous, until the circle’s owner asks', async () => {
  await open(USER);
  await screen.findByText('Anonymous');
  expectNobody();
  await press('button', /^Options/);
  await press('button', 'Show who posted this');
  expect(screen.getByText(AUTHOR)).toBeTruthy();
  expect(pictures().join()).toContain('mai.png');
  await press('button', /^Options/);
  await press('button', 'Hide who posted this');
  expectNobody();
});

test('a list of one author’s posts leaves out his anonymous ones, whatever the server sends', async () => {
  await open(USER);
  await screen.findByText('Anonymous');
  await press('button', 'Filter');
  // The filter screen is never shown. The test takes the callback from the recorded params and
  // calls it as that screen would.
  const [, params] = jest.mocked(navigate).mock.lastCall ?? [];
  const { onSubmitFilter } = params as unknown as ForumParams['CircleTopicFilter'];
  // The mock goes on sending the anonymous post whatever the filter says, so only the app itself
  // can leave it out.
  await act(async () => onSubmitFilter({ tags: [], users: [{ title: AUTHOR, value: 1002 }] }));
  await screen.findByText('No posts found');
  expect(screen.queryByText('Anonymous')).toBeNull();
});

test('a member isn’t offered to see who is anonymous', async () => {
  await open(1003);
  await screen.findByText('Anonymous');
  await press('button', /^Options/);
  await screen.findByText('Save post');
  expect(screen.queryByText('Show who posted this')).toBeNull();
});

test('a vote counts at once and only once, and is taken back when it fails', async () => {
  await open(USER);
  await screen.findByText('0 vote');
  // A promise runs its executor at once, so this placeholder is already replaced by the real
  // reject when the vote is pressed.
  let fail = (_: unknown) => {};
  upvoteCircleTopic.mockReturnValue(
    new Promise((_, reject) => {
      fail = reject;
    }),
  );
  await press('button', 'Vote (0)');
  // The button now reads 1 although the request is still pending. This second press must neither
  // send another request nor change the count.
  await press('button', 'Vote (1)');
  expect(screen.getByText('1 vote')).toBeTruthy();
  expect(upvoteCircleTopic.mock.calls).toEqual([[{ type_able_id: 1 }]]);
  const message = 'You are no longer a member';
  // The refusal brings the count back from 1 to 0, and the server's own message is what the alert
  // shows.
  await act(async () => fail({ response: { status: 403, data: { message } } }));
  expect(screen.getByText('0 vote')).toBeTruthy();
  expect(alert.mock.calls.map(([, text]) => text)).toEqual([message]);
});

test('a vote stands when only its answer was lost', async () => {
  await open(USER);
  await screen.findByText('0 vote');
  // The server has counted the vote before the connection breaks: the list already holds it when
  // the error is thrown. An error without a response leaves open whether the vote arrived, so the
  // count has to agree with the list.
  upvoteCircleTopic.mockImplementationOnce(async () => {
    getCircleTopicList.mockResolvedValue(listOf({ ...post, is_voted: true, vote_count: 1 }));
    throw { message: 'Network Error' };
  });
  await press('button', 'Vote (0)');
  expect(await screen.findByText('1 vote')).toBeTruthy();
});

test('an answer from before a vote doesn’t undo it', async () => {
  const { openAnew, goBack } = await open(USER);
  await screen.findByText('0 vote');
  // Holds back the list's answer until after the vote. It then brings the row as it was before,
  // without the vote, and the count must still be 1.
  let answer = (_: object) => {};
  getCircleTopicList.mockReturnValue(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  await openAnew();
  await goBack();
  upvoteCircleTopic.mockResolvedValueOnce(reply({}));
  await press('button', 'Vote (0)');
  await act(async () => answer(listOf(post)));
  expect(screen.getByText('1 vote')).toBeTruthy();
});

test('a deleted post is gone, however long it takes to read the others anew', async () => {
  // The post is the doctor's own while the circle belongs to 1003, so he deletes it as its author
  // and not as the owner.
  const user = { id: USER, name: 'Minh Anh' };
  getCircleTopicList.mockResolvedValue(listOf({ ...post, user }));
  await open(1003);
  await screen.findByText('Less insulin?');
  // This promise never settles, so the post can't vanish thanks to a fresh list; the app has to
  // remove it by itself.
  getCircleTopicList.mockReturnValue(new Promise(() => {}));
  // Presses the last button of the confirmation as soon as it appears.
  alert.mockImplementationOnce((_, __, buttons) => buttons?.at(-1)?.onPress?.());
  await press('button', /^Options/);
  await press('button', 'Delete post');
  expect(screen.queryByText('Less insulin?')).toBeNull();
});
