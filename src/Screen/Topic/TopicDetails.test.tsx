/*
 * Opens one topic against mocked server calls and a fake clock, and checks what the doctor sees,
 * what is marked as read and what is sent. Pushes are imitated by calling the handlers that the
 * screen has registered, and a meeting on top by setting coveringMeeting. Several tests hold an
 * answer back with a promise, to look at the screen while a read is under way or to let it arrive
 * too late. The comments' tests turn on the difference between a refusal and an answer that got
 * lost.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert, FlatList } from 'react-native';
import { changeLanguage } from '../../i18n/i18n';
import { coveringMeeting } from '../../navigation/liveRooms';
import { navigate } from '../../navigation/navigationService';
import type { PushMessage } from '../../platform/push/records';
import { startTwilioVoiceCall } from '../../session/calls/startTwilioVoiceCall';
import { setAuthStack } from '../../store/actions';
import { store } from '../../store/store';
import { openScreen, refusal } from '../../testing/openScreen';
import { queryClient, REFRESH } from '../../utils/queryClient';
import { OLDER_TOPIC } from './queries';
import { isTopicSeen } from './shared/seenTopics';
import TopicDetails from './TopicDetails';

jest.mock('../../navigation/navigationService', () => ({ navigate: jest.fn() }));
jest.mock('../../platform/permissions/callAccess', () => ({}));
jest.mock('../../session/calls/startTwilioVoiceCall', () => ({ startTwilioVoiceCall: jest.fn() }));
/**
 * The handlers are kept outside the mock so that a test can send a push to them, and can see by
 * the size whether the screen has removed its own.
 */
const mockHandlers = new Set<(message: PushMessage) => void>();
jest.mock('../../platform/push/pushClient', () => ({
  pushClient: {
    onMessage: (handler: (message: PushMessage) => void) => {
      mockHandlers.add(handler);
      return { remove: () => mockHandlers.delete(handler) };
    },
  },
}));
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});

const DOCTOR = 501;
const hoa = { id: 3001, name: 'Hoa', avatar: null };
/**
 * The second argument decides the author: with 501 the record has a doctor and no person, without
 * it Hoa's account and no doctor.
 */
const comment = (ID: number, doctor_id: number | null = null) => ({
  ID,
  doctor_id,
  content: `Comment ${ID}`,
  CreatedAt: '2024-07-03T02:05:00Z',
  ...(doctor_id
    ? { doctor: { User: { name: `Doctor ${doctor_id}` } } }
    : { person: { user: hoa } }),
});
/**
 * Carries the id in both spellings, ID and id. The comments run from oldest to newest, and
 * doctor_read is 1, so merely opening the topic has nothing to mark.
 */
const topic = {
  ...comment(8001),
  id: 8001,
  person_id: 20001,
  doctor_read: 1,
  topic_comments: [comment(1), comment(2, DOCTOR), comment(3, 502)],
};

const getInfoTopic = jest.fn();
const postTopicMarkread = jest.fn();
const postCreateTopicComment = jest.fn();
const updateComment = jest.fn().mockResolvedValue({ code: 200, data: null });

/**
 * The changes overwrite fields of the topic as the server returns it. The route gets just ID and
 * title, so the rest on the screen must come from getInfoTopic.
 */
const open = async (changes: object = {}) => {
  getInfoTopic.mockResolvedValue({ status: 200, data: { data: { ...topic, ...changes } } });
  await openScreen(
    TopicDetails,
    { getInfoTopic, postTopicMarkread, postCreateTopicComment, updateComment },
    { topicItem: { ID: 8001, title: 'Sugar' } },
  );
  // The thread can be touched once the newest comment is in its place.
  await act(() => jest.advanceTimersByTimeAsync(250));
};

/**
 * A thread 3000 high in a window of 700. The newest comment is at y = 0, so a larger y means
 * further back.
 */
const scrolledTo = (y: number) => ({
  nativeEvent: {
    contentOffset: { x: 0, y },
    contentSize: { height: 3000, width: 390 },
    layoutMeasurement: { height: 700, width: 390 },
  },
});

/**
 * The index chooses among buttons of the same name, in the order of the screen. A missing name
 * throws, but an index beyond the last presses nothing, so the test must check the effect.
 */
const press = (name: string | RegExp, index = 0) =>
  act(async () => {
    const button = screen.getAllByRole('button', { name })[index];
    if (button) fireEvent.press(button);
  });

beforeEach(async () => {
  jest.useFakeTimers();
  await changeLanguage('en');
  store.dispatch(setAuthStack({ doctorID: DOCTOR } as never));
  postTopicMarkread.mockResolvedValue({ status: 200 });
  // A reset also drops answers queued with the Once methods that an earlier test didn't use up.
  postCreateTopicComment.mockReset();
});

it('shows the newest comment first, and marks what is unread as read', async () => {
  await open();
  expect(screen.getAllByText(/^Comment \d$/).map((text) => text.props.children)).toEqual([
    'Comment 3',
    'Comment 2',
    'Comment 1',
  ]);
  expect(postTopicMarkread).not.toHaveBeenCalled();
  screen.unmount();

  // Marking as read may fail without taking the thread away from the doctor.
  postTopicMarkread.mockRejectedValue(refusal(500));
  await open({ doctor_read: 0 });
  expect(postTopicMarkread.mock.calls).toEqual([[{ topicid: 8001 }]]);
  expect(screen.getByText('Comment 1')).toBeOnTheScreen();
});

it('says who is a doctor, however a patient calls himself', async () => {
  // The patient calls himself "Dr. Lan" but his comment has no doctor_id, so the label must appear
  // once, on comment 2.
  const pretended = { ...comment(1), person: { user: { ...hoa, name: 'Dr. Lan' } } };
  await open({ topic_comments: [pretended, comment(2, DOCTOR)] });
  expect(screen.getAllByText(/^Doctor • /)).toHaveLength(1);
});

it('leads to the photo that a patient has sent without a word', async () => {
  await open({ topic_comments: [comment(1), { ...comment(2), content: '' }] });
  await press('Photos & attachments');
  expect(navigate).toHaveBeenCalledWith('TopicMedia', { TopicId: 8001, patient: 'Hoa' });
});

it('reads anew when the patient has written in this topic', async () => {
  await open();
  // A push brings the id as a string, '8001', while the topic's ID is the number 8001. The two
  // must still match.
  const push = (topic_id: string) =>
    act(async () => {
      for (const handler of mockHandlers) handler({ data: { topic_id } });
    });
  await push('8002');
  expect(getInfoTopic).toHaveBeenCalledTimes(1);
  // Held back so that the spinner can be looked at while the second read is still under way.
  const answer = Promise.withResolvers();
  getInfoTopic.mockReturnValueOnce(answer.promise);
  await push('8001');
  expect(getInfoTopic).toHaveBeenCalledTimes(2);
  // The spinner for it would move what the doctor is reading.
  const { refreshControl } = screen.UNSAFE_getByType(FlatList).props;
  expect(refreshControl.props.refreshing).toBe(false);
  await act(async () => answer.resolve({ status: 200, data: { data: topic } }));

  // Reading it marks it as read, which it isn't below a meeting.
  await act(async () => coveringMeeting.setState({ shrink: () => {} }));
  // The push below the meeting isn't lost: the count stays at 2 for now and goes to 3 as soon as
  // the meeting no longer covers the topic.
  await push('8001');
  expect(getInfoTopic).toHaveBeenCalledTimes(2);
  await act(async () => coveringMeeting.setState({ shrink: undefined }));
  expect(getInfoTopic).toHaveBeenCalledTimes(3);
  screen.unmount();
  expect(mockHandlers.size).toBe(0);
});

it('counts a new comment as read only once the doctor has come back to the newest', async () => {
  await open();
  expect([isTopicSeen('8001'), isTopicSeen('8002')]).toEqual([true, false]);
  const scrollTo = (y: number) =>
    act(async () => fireEvent.scroll(screen.UNSAFE_getByType(FlatList), scrolledTo(y)));
  // Far enough from the newest comment that the topic no longer counts as seen, although it is
  // still open.
  await scrollTo(900);
  expect(isTopicSeen('8001')).toBe(false);
  postTopicMarkread.mockClear();
  // The regular refresh now finds the topic unread, yet nothing may be marked while the doctor
  // reads further back.
  getInfoTopic.mockResolvedValue({ status: 200, data: { data: { ...topic, doctor_read: 0 } } });
  await act(() => jest.advanceTimersByTimeAsync(REFRESH));
  expect(postTopicMarkread).not.toHaveBeenCalled();
  // Back at the newest. The ten seconds leave room for whatever delay the marking has; its exact
  // length isn't tested.
  await scrollTo(0);
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(postTopicMarkread).toHaveBeenCalled();
  expect(isTopicSeen('8001')).toBe(true);
  await act(async () => coveringMeeting.setState({ shrink: () => {} }));
  expect(isTopicSeen('8001')).toBe(false);
  // This state lives outside the screen, so it would otherwise carry over into the next test.
  await act(async () => coveringMeeting.setState({ shrink: undefined }));
});

it('leaves unread what comes only after the doctor has left', async () => {
  await open();
  postTopicMarkread.mockClear();
  const answer = Promise.withResolvers();
  getInfoTopic.mockReturnValueOnce(answer.promise);
  await act(async () => {
    for (const handler of mockHandlers) handler({ data: { topic_id: '8001' } });
  });
  // The order matters: the read begins while the topic is open and ends after it has closed. Its
  // unread comment must not be marked then.
  screen.unmount();
  const data = { ...topic, doctor_read: 0, topic_comments: [comment(4)] };
  await act(async () => answer.resolve({ status: 200, data: { data } }));
  expect(postTopicMarkread).not.toHaveBeenCalled();
});

it('shows what a colleague has answered, though no push tells of it', async () => {
  await open();
  // Comment 4 is by another doctor, 502. No handler is called here, so the refresh alone must
  // bring it in.
  const data = { ...topic, topic_comments: [...topic.topic_comments, comment(4, 502)] };
  getInfoTopic.mockResolvedValue({ status: 200, data: { data } });
  await act(() => jest.advanceTimersByTimeAsync(REFRESH));
  expect(screen.getByText('Comment 4')).toBeOnTheScreen();
});

it('keeps a comment until the server has it, and sends it as typed', async () => {
  await open();
  // Something has to be in the cache under this key, so that the end of the test can show that
  // sending a comment has removed it.
  queryClient.setQueryData([OLDER_TOPIC, '8001', 'comments'], 'without it');
  await press('Enter your comment ...');
  const input = () => screen.getByLabelText('Enter content ...');
  await press(/^Send/);
  expect(postCreateTopicComment).not.toHaveBeenCalled();

  fireEvent.changeText(input(), '  Well done ');
  // A refusal is a definite answer: one alert, and the text stays in the bar with its blanks for
  // another try.
  postCreateTopicComment.mockRejectedValueOnce(refusal(422));
  await press(/^Send/);
  expect(alert).toHaveBeenCalledTimes(1);
  expect(input().props.value).toBe('  Well done ');

  postCreateTopicComment.mockResolvedValueOnce({ status: 200, data: {} });
  await press(/^Send/);
  expect(postCreateTopicComment).toHaveBeenLastCalledWith({
    topicID: 8001,
    title: '',
    content: '  Well done ',
  });
  expect(screen.queryByLabelText('Enter content ...')).toBeNull();
  expect(screen.getByRole('button', { name: 'Enter your comment ...' })).toBeOnTheScreen();
  expect(getInfoTopic).toHaveBeenCalledTimes(3);
  expect(queryClient.getQueryData([OLDER_TOPIC, '8001', 'comments'])).toBeUndefined();
});

// In the first row the server's comment is new, so the second press recognises it and the one post
// remains the only one. In the second it is 60 s old and thus another comment, so the text is
// posted again: two calls.
it.each([
  ['is there already', 0, 1],
  ['never arrived, unlike an older one with its words', 60_000, 2],
])('after a lost answer, a comment that %s is there once', async (_, age, sent) => {
  await open();
  await press('Enter your comment ...');
  fireEvent.changeText(screen.getByLabelText('Enter content ...'), 'Yes ');
  postCreateTopicComment
    .mockRejectedValueOnce({ message: 'Network Error' })
    .mockResolvedValueOnce({ status: 200, data: {} });
  const CreatedAt = new Date(Date.now() - age).toISOString();
  const topic_comments = [{ ...comment(4, DOCTOR), content: 'Yes', CreatedAt }];
  // Must be set before the press, so that a read after the failure already finds the comment. The
  // server's 'Yes' has to match the typed 'Yes ' despite the blank.
  getInfoTopic.mockResolvedValue({ status: 200, data: { data: { ...topic, topic_comments } } });
  await press(/^Send/);
  expect(screen.getByText(/this may not be saved/)).toBeOnTheScreen();
  // One is the text in the bar, the other what the server has.
  expect(screen.getAllByText('Yes')).toHaveLength(2);
  await press(/^Send/);
  expect(postCreateTopicComment).toHaveBeenCalledTimes(sent);
  expect(screen.queryByLabelText('Enter content ...')).toBeNull();
  expect(screen.getByText('Yes')).toBeOnTheScreen();
});

// The first text, '5 mg', did reach the server as comment 4. Posting '50 mg' as well would leave
// two doses in the thread, hence the question.
it('after a lost answer, asks before a changed comment takes the place of the first', async () => {
  await open();
  await press('Enter your comment ...');
  const type = (words: string) =>
    fireEvent.changeText(screen.getByLabelText('Enter content ...'), words);
  type('5 mg');
  postCreateTopicComment.mockRejectedValueOnce({ message: 'Network Error' });
  await press(/^Send/);
  const sent = { ...comment(4, DOCTOR), content: '5 mg', CreatedAt: new Date().toISOString() };
  getInfoTopic.mockResolvedValue({
    status: 200,
    data: { data: { ...topic, topic_comments: [sent] } },
  });
  type('50 mg');
  await press(/^Send/);
  expect(updateComment).not.toHaveBeenCalled();
  // The third argument of Alert.alert is its list of buttons. As the alert is mocked, nothing can
  // be pressed, and the test calls onPress itself.
  const [replace] = alert.mock.lastCall?.[2] ?? [];
  expect(replace?.text).toBe('Replace the first');
  await act(async () => replace?.onPress?.());
  // Comment 4 is changed in place; the single post is the one whose answer was lost.
  expect(updateComment.mock.calls).toEqual([[4, expect.anything()]]);
  expect(postCreateTopicComment).toHaveBeenCalledTimes(1);
});

it('lets a doctor change only his own comments', async () => {
  await open();
  // The header's menu and the topic come first.
  await press(/^Options/, 2);
  expect(screen.queryByRole('button', { name: 'Edit' })).toBeNull();
  await press('Editing history');
  expect(navigate).toHaveBeenLastCalledWith('TopicHistory', {
    topicItem: expect.objectContaining({ ID: 3, isMine: false }),
    patient: 'Hoa',
  });
  // With the newest first, index 2 was comment 3 by doctor 502, so index 3 is comment 2, by 501
  // himself.
  await press(/^Options/, 3);
  await press('Edit');
  expect(navigate).toHaveBeenLastCalledWith('TopicCreate', {
    id: 2,
    isComment: true,
    note: 'Comment 2',
    patient: 'Hoa',
  });
});

it('calls the patient, on whichever side of the topic he is', async () => {
  // Without a person on the topic there is nobody to call, even though the comments below still
  // name Hoa. An alert must come instead.
  await open({ person_id: undefined, person: undefined });
  await press('Voice Call');
  expect(startTwilioVoiceCall).not.toHaveBeenCalled();
  expect(alert).toHaveBeenCalledTimes(1);
  screen.unmount();

  const receiverPersonInfo = { user: hoa };
  // Now the doctor has begun the topic, so the patient is its receiver. A person_id of 0 must
  // count as none, and the call goes to account 3001, not to person 7.
  await open({
    ...comment(8001, DOCTOR),
    person: undefined,
    person_id: 0,
    receiver_person_id: 7,
    receiverPersonInfo,
  });
  await press('Voice Call');
  expect(startTwilioVoiceCall).toHaveBeenCalledWith('BN3001', 'Hoa', null);
});

it('names the patient above what one of her family asks, not him', async () => {
  // The person's record, 20001, says Hoa, while the account used for writing says Hùng. The header
  // and the call need the former, his own words the latter.
  const getPatientInfor = jest.fn(async () => ({ code: 200, data: { name: 'Hoa' } }));
  const husband = { person: { user: { ...hoa, name: 'Hùng' } } };
  getInfoTopic.mockResolvedValue({ status: 200, data: { data: { ...topic, ...husband } } });
  await openScreen(TopicDetails, { getInfoTopic, getPatientInfor }, { topicItem: { ID: 8001 } });
  await act(() => jest.advanceTimersByTimeAsync(250));
  expect(getPatientInfor).toHaveBeenCalledWith(20001);
  // Of his own words
  screen.getByRole('button', { name: 'Options: Hùng' });
  await press('Voice Call');
  expect(startTwilioVoiceCall).toHaveBeenLastCalledWith('BN3001', 'Hoa', null);
});

it('says when the topic can’t be read, and asks again', async () => {
  getInfoTopic.mockRejectedValueOnce(refusal(500));
  // This item has its id in lower case, the other spelling that the screen accepts.
  await openScreen(TopicDetails, { getInfoTopic }, { topicItem: { id: 8001 } });
  getInfoTopic.mockResolvedValue({ status: 200, data: { data: topic } });
  await press('Reload');
  expect(screen.getByText('Comment 1')).toBeOnTheScreen();
});
