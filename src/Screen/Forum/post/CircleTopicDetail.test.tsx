/*
 * Plays through the forum's post screen, its list and its editor against made-up requests. Screens
 * are queued in steps, and each mount of NextStep takes the next, so that openAnew can bring up a
 * second screen after the first. The read requests are shared mocks, which a write changes as it
 * answers; the tests can thus tell what comes from a fresh reading from what the app knew already.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { type ComponentType, useState } from 'react';
import { Alert } from 'react-native';
import type { CircleTopicChange } from '../../../api/records/forum';
import { changeLanguage } from '../../../i18n/i18n';
import { drafts } from '../../../session/drafts';
import { setAuthStack } from '../../../store/actions';
import { store } from '../../../store/store';
import { envelope, openScreen } from '../../../testing/openScreen';
import { press } from '../../../testing/press';
import { REFRESH } from '../../../utils/queryClient';
import CreateEditCircleTopic from '../editor/CreateEditCircleTopic';
import CircleTopicList from '../list/CircleTopicList';
import CircleTopicDetail from './CircleTopicDetail';

jest.mock('../../../Components/pictures/PictureViewer', () => ({ PictureViewer: () => null }));

const user = { id: 9, name: 'Minh Anh' };
const post = { id: 5, circle_id: 7, title: 'Gout?', description: 'Old', is_incognito: 1, user };
const comment = {
  id: 3,
  circle_topic_id: 5,
  parent_id: 0,
  content: '5 mg',
  created_by_infor: user,
};

const reply = (data: unknown) => ({ status: 200, headers: {}, data });
/**
 * Never settles: a reading that gets it hangs for good.
 */
const never = new Promise<never>(() => {});

const getCircleTopicDetail = jest.fn();
const getCircleTopicCommentList = jest.fn();
const getCircleTopicList = jest.fn();

/** The post, and above it the form that changes it */
let steps: ComponentType[];
/**
 * The initializer runs once per mount, so a screen stays the same when it renders again. With
 * steps used up, the post is shown.
 */
const NextStep = () => {
  const [Screen = CircleTopicDetail] = useState(() => steps.shift());
  return <Screen />;
};

const open = (more: object = {}) => {
  // From the change on, reading again never ends, so whatever the screen then shows must come from
  // the app itself. The answer keeps the old content, too: after '5 mg' is changed to '50 mg', the
  // server has said '50 mg' nowhere.
  const saved = (answer: jest.Mock, record: object) => async () => {
    answer.mockReturnValue(never);
    return reply(record);
  };
  const requests = {
    getCircleTopicDetail,
    getCircleTopicCommentList,
    getCircleTopicList,
    getCircleDetail: async () => envelope({ id: 7 }),
    getMemberCircle: async () => envelope({ id: 1, role: 2, status: 2 }),
    // The answer still holds the old title; only the next reading of the post has the new one.
    editCircleTopic: async (_: number, { title, is_incognito }: CircleTopicChange) => {
      getCircleTopicDetail.mockResolvedValue(reply({ ...post, title, is_incognito }));
      return reply(post);
    },
    // The list says 8 only when it is read after the comment was sent.
    createCircleTopicComment: async () => {
      getCircleTopicList.mockResolvedValue(reply({ data: [{ ...post, comment_count: 8 }] }));
      return reply({ ...comment, id: 4 });
    },
    editCircleTopicComment: saved(getCircleTopicCommentList, comment),
    deleteCircleTopicComment: saved(getCircleTopicCommentList, {}),
    ...more,
  };
  return openScreen(NextStep, requests, { id: 5, topic_id: 5, circle_id: 7 });
};

beforeEach(async () => {
  steps = [CircleTopicDetail, CreateEditCircleTopic];
  drafts.forget();
  // User 9 wrote both the post and the comment, so the entries for changing and deleting them are
  // there.
  store.dispatch(setAuthStack({ jwtToken: 'token', userID: 9 } as never));
  await changeLanguage('en');
  getCircleTopicDetail.mockResolvedValue(reply(post));
  getCircleTopicCommentList.mockResolvedValue(reply({ data: [comment] }));
});

// A post always carries the mark. In a circle of type 1 the comment does as well, which makes 2;
// in type 2 only the post's is left.
it.each([
  ['whoever writes where only doctors do is called an expert', 1, 2],
  ['no comment is called an expert’s where patients write, too', 2, 1],
])('%s', async (_, type, count) => {
  await open({ getCircleDetail: async () => envelope({ id: 7, type }) });
  await screen.findByText('5 mg');
  expect(screen.queryAllByText('• Expert')).toHaveLength(count);
});

it('a post that is being deleted offers nothing, and counts as deleted if it is gone', async () => {
  // Held open by hand, so that the screen can be looked at while the deletion is under way, before
  // it ends with 404.
  const deletion = Promise.withResolvers<never>();
  const { openRoute } = await open({ deleteCircleTopic: () => deletion.promise });
  // Answers the question at once by pressing its last button, the one that deletes.
  const alert = jest
    .spyOn(Alert, 'alert')
    .mockImplementation((_, __, buttons) => buttons?.at(-1)?.onPress?.());
  const options = () => screen.getAllByRole('button', { name: /^Options/ });
  await act(async () => fireEvent.press(options()[0] as never));
  await press('button', 'Delete post');
  expect(screen.getByRole('status')).toHaveTextContent('Deleting ...');
  // The post's options are gone and only the comment's are left.
  expect(options()).toHaveLength(1);
  await act(async () => deletion.reject({ response: { status: 404 } }));
  // The one alert is the question itself: the 404 adds no error.
  expect(alert).toHaveBeenCalledTimes(1);
  expect(openRoute()).not.toBe('Screen');
});

it('a changed post is shown as it is now', async () => {
  const { openAnew } = await open();
  // Once for the post and once for the comment; when the post turns anonymous, the comment's is
  // left.
  expect(screen.getAllByText('Minh Anh')).toHaveLength(2);
  await openAnew();
  fireEvent.changeText(screen.getByLabelText('Title'), 'Sepsis?');
  await press('switch', 'Post anonymously');
  await press('button', 'Update');
  screen.getByText('Sepsis?');
  screen.getByText('Anonymous');
  expect(screen.getAllByText('Minh Anh')).toHaveLength(1);
});

it('who asks a circle that is gone hears so, and isn’t sent to try again for ever', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  const refused = { response: { status: 404, data: { message: 'This circle is gone' } } };
  const createCircleTopic = async () => Promise.reject(refused);
  // Without a topic_id, the editor writes a new post.
  await openScreen(CreateEditCircleTopic, { createCircleTopic }, { circle_id: 7 });
  fireEvent.changeText(screen.getByLabelText('Title'), 'Gout?');
  await press('button', 'Post');
  expect(alert.mock.lastCall?.[1]).toBe('This circle is gone');
});

it.each([
  ['the questions', CircleTopicList],
  ['one of them', CircleTopicDetail],
])('who is taken out of the circle while he reads %s is told so', async (_, Screen) => {
  jest.useFakeTimers();
  getCircleTopicList.mockResolvedValue(reply({ data: [post] }));
  steps = [Screen];
  await open({ getMemberCircle: async () => envelope(null) });
  const refused = { response: { status: 403, data: { message: 'Not allowed' } } };
  // Refused only after the first reading has worked, so the question is on the screen already and
  // has to stay there next to the notice.
  for (const read of [getCircleTopicList, getCircleTopicDetail, getCircleTopicCommentList])
    read.mockRejectedValue(refused);
  await act(() => jest.advanceTimersByTimeAsync(REFRESH + 100_000));
  screen.getByText('Gout?');
  screen.getByText('You are no longer a member of this circle.');
  expect(screen.queryByText(/out of date/)).toBeNull();
  jest.useRealTimers();
});

it('the list below counts a new comment before the doctor is back there', async () => {
  getCircleTopicList.mockResolvedValue(reply({ data: [{ ...post, comment_count: 7 }] }));
  steps = [CircleTopicList, CircleTopicDetail];
  const { openAnew } = await open();
  await screen.findByText('7 comments');
  await openAnew();
  fireEvent.changeText(screen.getByPlaceholderText(/comment/i), 'Rather 10 mg');
  await press('button', 'Send comment');
  // The list is still covered by the post, hence the hidden elements.
  await screen.findByText('8 comments', { includeHiddenElements: true });
});

const openOptionsOfComment = async () => {
  // The first button belongs to the post, the second to the comment.
  const [, button] = screen.getAllByRole('button', { name: /^Options/ });
  await act(async () => fireEvent.press(button as never));
};

it('a changed comment is shown as it is now, and a deleted one is gone', async () => {
  jest.useFakeTimers();
  await open();
  await openOptionsOfComment();
  await press('button', 'Edit comment');
  fireEvent.changeText(screen.getByDisplayValue('5 mg'), '50 mg');
  await press('button', 'Send comment');
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(screen.queryByDisplayValue('50 mg')).toBeNull();
  screen.getByText('50 mg');

  jest.spyOn(Alert, 'alert').mockImplementation((_, __, buttons) => buttons?.at(-1)?.onPress?.());
  await openOptionsOfComment();
  await press('button', 'Delete comment');
  expect(screen.queryByText('50 mg')).toBeNull();
});

it('who gives up a change whose answer got lost isn’t told that it is unsaved', async () => {
  // An error without a response leaves open whether the change arrived, so the alert may claim
  // neither.
  const editCircleTopicComment = async () => Promise.reject({ message: 'Network Error' });
  await open({ editCircleTopicComment });
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  await openOptionsOfComment();
  await press('button', 'Edit comment');
  fireEvent.changeText(screen.getByDisplayValue('5 mg'), '50 mg');
  await press('button', 'Send comment');
  await press('button', 'Cancel');
  expect(alert.mock.lastCall?.[1]).toMatch(/may or may not be saved/);
});

// 0 makes it a comment of its own, 2 an answer to comment 2.
it.each([0, 2])(
  'a change whose answer got lost counts as saved once the comment has it',
  async (parent_id) => {
    jest.useFakeTimers();
    // Asked for the right parent_id, it gives the comment with the given content; otherwise
    // comment 2, by another user, with one reply. With parent_id 2, the first list thus shows
    // 'Dose?', and its reply is loaded by 'View 1 more comment'.
    const answer = (content: string) => async (params: { parent_id: number }) =>
      reply({
        data:
          params.parent_id === parent_id
            ? [{ ...comment, parent_id, content }]
            : [
                {
                  ...comment,
                  id: 2,
                  content: 'Dose?',
                  created_by_infor: { id: 1 },
                  reply_count: 1,
                },
              ],
      });
    getCircleTopicCommentList.mockImplementation(answer('5 mg'));
    await open({
      editCircleTopicComment: async () => Promise.reject({ message: 'Network Error' }),
    });
    if (parent_id) await press('button', 'View 1 more comment');
    await openOptionsOfComment();
    await press('button', 'Edit comment');
    fireEvent.changeText(screen.getByDisplayValue('5 mg'), '50 mg');
    await press('button', 'Send comment');
    screen.getByText(/may not be saved/);
    // The change had arrived after all; the next refresh finds '50 mg' and takes the notice away.
    getCircleTopicCommentList.mockImplementation(answer('50 mg'));
    await act(() => jest.advanceTimersByTimeAsync(REFRESH));
    screen.getByText('50 mg');
    expect(screen.queryByText(/may not be saved/)).toBeNull();
  },
);
