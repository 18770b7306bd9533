/*
 * Opens TopicDetail with fake requests and checks what a doctor sees and what is sent for him.
 * Before each test the drafts are emptied, doctor 501 is signed in, the comments are one empty
 * page and camera and microphone are granted; a test changes the answers it cares about before it
 * opens the screen. Navigation, the file picker, the picture viewer and the permissions are
 * mocked, so the tests read the calls made to them.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import type { DoctorTopic } from '../../../api/records/topics';
import { PictureViewer } from '../../../Components/pictures/PictureViewer';
import { changeLanguage } from '../../../i18n/i18n';
import { coveringMeeting } from '../../../navigation/liveRooms';
import { navigate } from '../../../navigation/navigationService';
import { videoAccess } from '../../../platform/permissions/videoAccess';
import { drafts } from '../../../session/drafts';
import { setAuthStack } from '../../../store/actions';
import { store } from '../../../store/store';
import { envelope, openScreen, refusal } from '../../../testing/openScreen';
import { showDocumentWithImagePicker } from '../../../utils/files/showDocumentWithImagePicker';
import { NETWORK_ERROR } from '../../../utils/isNetworkFailure';
import { queryClient } from '../../../utils/queryClient';
import { OLDER_TOPIC, TOPIC } from '../queries';
import TopicDetail from './TopicDetail';

// Jest lifts these mocks above the imports, so the screen gets them too.
jest.mock('../../../navigation/navigationService', () => ({
  navigate: jest.fn(),
  goBack: jest.fn(),
}));
jest.mock('../../../platform/permissions/videoAccess', () => ({
  videoAccess: { request: jest.fn(), openSettings: jest.fn() },
}));
// Without a factory Jest makes the functions return undefined; a test that picks a file gives its
// own implementation.
jest.mock('../../../utils/files/showDocumentWithImagePicker');
// Draws nothing; the caption is read from the props of its last call.
jest.mock('../../../Components/pictures/PictureViewer', () => ({
  PictureViewer: jest.fn(() => null),
}));
/**
 * Silenced, so that a dialog is recorded without being opened.
 */
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
/**
 * Keeps the second argument, the text, and drops the title. It reads all calls recorded so far, so
 * the exact lists below need a record that starts empty in each test.
 */
const alerts = () => alert.mock.calls.map(([, text]) => text);

const DOCTOR = 501;
const PATIENT = 20001;
const doctor = { id: DOCTOR, name: 'Minh Anh', user: null };
const person = (id: number, name: string) => ({ id, name, user: null });
/**
 * Has neither doctor nor person, so a test names the author itself. The changes are spread last
 * and win over the defaults.
 */
const comment = (id: number, changes: object) => ({
  id,
  content: `Comment ${id}`,
  medias: [],
  doctor: null,
  person: null,
  ...changes,
});

/**
 * Asked by the patient herself: person.id and person_diseases.person_id are both 20001. A test
 * turns the asker into a relative by giving another person id.
 */
const topic = {
  id: 8001,
  type: 8,
  content: 'More pills?',
  medias: [],
  doctor_read: 0,
  doctor: null,
  person: person(PATIENT, 'Hoa'),
  person_diseases: { id: 7001, person_id: PATIENT },
} as unknown as DoctorTopic;

/**
 * Its id 6001 is what the topics below name in attach.invoice.appt_id, and its person is the same
 * patient as the topic's.
 */
const appointment = {
  id: 6001,
  method: 2,
  status: 2,
  note: 'Bring the diary',
  person_id: PATIENT,
  person: { id: PATIENT, name: 'Hoa', user: { id: 3001 } },
  invoice: { id: 6501, token: 'secret', price: 150_000, status: 3 },
  room_call: { token: 'open', doctor_id: DOCTOR, room_name: 'visit' },
};

const readTopic = jest.fn(async () => envelope(null));
const addComment = jest.fn();
const getTopicComments = jest.fn();
const getAppointmentDetail = jest.fn();

/**
 * Changes go into the topic that the server answers with; params replace the route's parameters as
 * a whole, so {} opens the screen without a topic.
 */
const open = (changes: object = {}, params: object = { topic_id: '8001' }) =>
  openScreen(
    TopicDetail,
    {
      getTopicDetail: async () => envelope({ ...topic, ...changes }),
      readTopic,
      addComment,
      getTopicComments,
      getAppointmentDetail,
    },
    params,
  );

/**
 * By default page 1 of 1, so there is nothing older to load.
 */
const page = (rows: object[], current_page = 1, last_page = 1) =>
  envelope({ data: rows, current_page, last_page });

/**
 * Fails unless exactly one button has the name, so each press also proves that there is no second
 * one.
 */
const button = (name: string) => screen.getByRole('button', { name });
/**
 * The async act also lets the promises started by the press settle before the test goes on.
 */
const press = (name: string) => act(async () => fireEvent.press(button(name)));
/**
 * Gives null while the composer is closed, which lets a test assert that too.
 */
const composer = () => screen.queryByLabelText('Enter content ...');

// Drafts and the store live outside the screen, so what one test typed would otherwise be there in
// the next.
beforeEach(async () => {
  drafts.forget();
  await changeLanguage('en');
  store.dispatch(setAuthStack({ doctorID: DOCTOR } as never));
  getTopicComments.mockResolvedValue(page([]));
  jest.mocked(videoAccess.request).mockResolvedValue({ camera: 'granted', microphone: 'granted' });
});

it('a question says when it was asked, not only when somebody last answered', async () => {
  // 09:00 UTC on the 21st is expected as 16:00, seven hours ahead. The anchored pattern below
  // needs a text with just this time, so the later update on the 24th can't satisfy it.
  await open({ created_at: '2026-12-21T09:00:00Z', updated_at: '2026-12-24T09:05:00Z' });
  screen.getByText('More pills?');
  screen.getByText(/^16:00 21\/12\/2026$/);
});

it('a question or comment says that it was changed: others may have agreed to it before', async () => {
  const created_at = '2026-12-24T09:00:00Z';
  // Changed five minutes after it was written. Comment 2 counts as edited by that, comment 1 with
  // equal times doesn't, and the topic doesn't either: its later update alone is no sign of an
  // edit. That makes one mark.
  const changed = { created_at, updated_at: '2026-12-24T09:05:00Z' };
  const rows = [comment(2, changed), comment(1, { created_at, updated_at: created_at })];
  getTopicComments.mockResolvedValue(page(rows));
  await open(changed);
  expect(screen.getAllByText(/ • Edited$/)).toHaveLength(1);
  screen.unmount();
  // With an entry in update_histories the topic is marked as well, which makes two.
  await open({ ...changed, update_histories: [{ content: 'Less?' }] });
  expect(screen.getAllByText(/ • Edited$/)).toHaveLength(2);
});

it('names the patient where one of her family asks', async () => {
  const getPatientInfor = async () => envelope({ name: 'Hoa' });
  const medias = [{ id: 1, path: 'a/1.jpg', name: 'Wound' }];
  // Person 7 asks about patient 20001, so the patient's name has to come from getPatientInfor. The
  // helper open() doesn't offer that request, hence the direct call of openScreen.
  const asked = { ...topic, medias, person: person(7, 'Hùng') };
  const getTopicDetail = async () => envelope(asked);
  const requests = { getTopicDetail, getTopicComments, readTopic, getPatientInfor };
  await openScreen(TopicDetail, requests, { topic_id: '8001' });
  screen.getByText('Hùng (Relative)');
  screen.getByText('Hoa');
  // The photo that he has sent covers the whole screen.
  await press('Wound');
  expect(jest.mocked(PictureViewer).mock.lastCall?.[0].caption).toBe('Hoa');
});

// In the first case no patient is known; in the second person 7 isn't patient 20001 and open() has
// no request that would give her name. Both fall back to the name of the asker.
it.each([
  ['is no care plan’s', { person_diseases: undefined }],
  ['is about a patient who can’t be read', { person: person(7, 'Hoa') }],
])('names whoever asks where a topic %s', async (_, changes) => {
  await open({ type: 10, attach: { service_name: 'Diet plan' }, ...changes });
  expect(await screen.findByText('Hoa')).toBeOnTheScreen();
});

it('knows the patient, his relatives and the doctor’s own words, opened from a notice', async () => {
  // One comment by the signed-in doctor 501, one by doctor 502 without content, and one by person
  // 7, who isn't the patient.
  getTopicComments.mockResolvedValue(
    page([
      comment(3, { doctor }),
      comment(2, { doctor: { ...doctor, id: 502 }, content: null }),
      comment(1, { person: person(7, 'Hùng') }),
    ]),
  );
  await open();
  expect(screen.getByText('Hoa (Patient)')).toBeOnTheScreen();
  expect(screen.getByText('Relative')).toBeOnTheScreen();
  expect(screen.getByText('No content')).toBeOnTheScreen();
  expect(readTopic).toHaveBeenCalledWith('8001');

  // Passes with a single Edit button on the screen, so neither the topic nor the comment of doctor
  // 502 offers one.
  await press('Edit');
  // The sheet adds a second button of the same name; the last one is the sheet's.
  await act(async () =>
    fireEvent.press(screen.getAllByRole('button', { name: 'Edit' }).at(-1) as never),
  );
  expect(navigate).toHaveBeenCalledWith(
    'TopicCreate',
    expect.objectContaining({ id: 3, note: 'Comment 3', isComment: true }),
  );
});

it('keeps a comment that fails, says why, and sends it once however often the doctor taps', async () => {
  const message = 'This isn’t your patient';
  const forbidden = { response: { status: 403, data: { message } } };
  // Queued in order: the first three sends fail with 500, 413 and 403, and later ones succeed.
  for (const failure of [refusal(500), refusal(413), forbidden])
    addComment.mockRejectedValueOnce(failure);
  addComment.mockResolvedValue(envelope(null));
  await open();
  // A made-up entry of the other topic cache. It has to be gone once the comment is sent, which is
  // checked further down.
  queryClient.setQueryData([TOPIC, '8001'], 'without it');
  await press('Enter your comment ...');
  // Nothing is typed yet, so this ends in an alert and doesn't count among the requests.
  await press('Send');
  expect(alerts()).toEqual(['Please enter content']);

  fireEvent.changeText(composer() as never, 'No, wait.');
  await press('Send');
  expect(composer()?.props.value).toBe('No, wait.');
  expect(screen.getByText('Something went wrong. Please try again later')).toBeOnTheScreen();
  await press('Send');
  expect(screen.getByText(/too much at once\. Please shorten it/)).toBeOnTheScreen();
  await press('Send');
  expect(screen.getByText(message)).toBeOnTheScreen();
  // A comment that failed doesn't appear in the thread under the doctor's name.
  expect(screen.queryByText('Minh Anh')).toBeNull();

  getTopicComments.mockResolvedValue(page([comment(1, { doctor, content: 'No, wait.' })]));
  const send = button('Send');
  // Both presses come in one act, before the screen can render a disabled button.
  await act(async () => {
    fireEvent.press(send);
    fireEvent.press(send);
  });
  // Three failures and one success; the second of the two quick taps adds no request.
  expect(addComment).toHaveBeenCalledTimes(4);
  expect(composer()).toBeNull();
  await screen.findByText('Minh Anh');
  expect(queryClient.getQueryData([TOPIC, '8001'])).toBeUndefined();
  // Opened again, the composer is empty, so the draft went with the comment that was sent.
  await press('Enter your comment ...');
  expect(composer()?.props.value).toBe('');
});

it('asks before a comment is lost of which there is only a file', async () => {
  // Stands in for the picker and hands over one document at once. No text is typed, so the file
  // alone must count as something to lose.
  jest.mocked(showDocumentWithImagePicker).mockImplementationOnce(async (_, onDone) => {
    onDone([{ name: 'a.pdf', uri: 'file:1', type: 'application/pdf', category: 'document' }]);
  });
  const { goBack, openRoute } = await open();
  await press('Enter your comment ...');
  await press('Document');
  await goBack();
  // Still on the same route, with one question asked.
  expect([openRoute(), alerts().length]).toEqual(['Screen', 1]);
});

it('after a lost answer, knows a comment that is there already', async () => {
  // A network error leaves open whether the server has stored the comment.
  addComment.mockRejectedValueOnce({ message: NETWORK_ERROR });
  await open();
  await press('Enter your comment ...');
  fireEvent.changeText(composer() as never, 'No, wait.');
  await press('Send');
  expect(composer()?.props.value).toBe('No, wait.');
  expect(screen.getByText(/this may not be saved/)).toBeOnTheScreen();
  // The server now has the doctor's own comment with the same words and a fresh time, as if the
  // first request had arrived. The second Send finds it and closes the composer without posting
  // again, so the count stays at 1.
  const created_at = new Date().toISOString();
  const stored = comment(1, { doctor, content: 'No, wait.', created_at });
  getTopicComments.mockResolvedValue(page([stored]));
  await press('Send');
  expect(addComment).toHaveBeenCalledTimes(1);
  expect(composer()).toBeNull();
});

it('leaves a topic unread whose comments haven’t come yet', async () => {
  // This promise never settles, so the comments stay on their way while the topic is shown.
  getTopicComments.mockReturnValue(new Promise(() => {}) as never);
  await open();
  expect(screen.getByText('Hoa (Patient)')).toBeOnTheScreen();
  expect(readTopic).not.toHaveBeenCalled();
});

it('shows what others write meanwhile', async () => {
  // Set before the screen opens, so that its polling runs on the fake clock.
  jest.useFakeTimers();
  await open();
  // Older ones that didn't load don't keep them away.
  getTopicComments.mockRejectedValueOnce(refusal(500));
  // With exact, the refetch is limited to this key and leaves longer keys that begin with it
  // alone.
  const pages = { queryKey: [OLDER_TOPIC, '8001', 'comments'], exact: true };
  await act(() => queryClient.refetchQueries(pages));
  getTopicComments.mockResolvedValue(page([comment(1, { person: person(PATIENT, 'Hoa') })]));
  // Just over the three seconds between two polls.
  await act(() => jest.advanceTimersByTimeAsync(3100));
  expect(screen.getByText('Comment 1')).toBeOnTheScreen();
  // What came in before the doctor's eyes isn't unread on his home.
  expect(readTopic).toHaveBeenCalledTimes(2);

  // A meeting lies over the screen as long as shrink is set. Comment 2 arrives meanwhile and isn't
  // marked as read, so the count stays at 2 until the meeting is gone and then becomes 3.
  await act(async () => coveringMeeting.setState({ shrink: () => {} }));
  getTopicComments.mockResolvedValue(page([comment(2, { person: person(PATIENT, 'Hoa') })]));
  await act(() => jest.advanceTimersByTimeAsync(3100));
  expect(readTopic).toHaveBeenCalledTimes(2);
  await act(async () => coveringMeeting.setState({ shrink: undefined }));
  await act(() => jest.advanceTimersByTimeAsync(3100));
  expect(readTopic).toHaveBeenCalledTimes(3);

  // This poll is still under way when the screen is closed. Its answer comes afterwards and must
  // not mark the topic as read.
  const late = Promise.withResolvers();
  getTopicComments.mockReturnValueOnce(late.promise as never);
  await act(() => jest.advanceTimersByTimeAsync(3100));
  screen.unmount();
  await act(async () => late.resolve(page([comment(3, { person: person(PATIENT, 'Hoa') })])));
  expect(readTopic).toHaveBeenCalledTimes(3);
});

it('doesn’t complain of a lost connection every three seconds', async () => {
  jest.useFakeTimers();
  const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
  await open();
  getTopicComments.mockRejectedValue({ message: NETWORK_ERROR });
  await wait(3100);
  // Taken after the first failed poll, so the test doesn't depend on how many requests the opening
  // makes.
  const asked = getTopicComments.mock.calls.length;
  // At 53.1 seconds on the clock there is no new request, and by 63.1 seconds there is exactly
  // one: after a network failure the polling slows down.
  await wait(50_000);
  expect(getTopicComments).toHaveBeenCalledTimes(asked);
  await wait(10_000);
  expect(getTopicComments).toHaveBeenCalledTimes(asked + 1);
});

describe('with an appointment', () => {
  const attach = { method: 2, start_time: '', invoice: { appt_id: 6001 } };
  // The changes go to the appointment here, not to the topic.
  const openVisit = (changes: object = {}) => {
    getAppointmentDetail.mockResolvedValue(envelope({ ...appointment, ...changes }));
    return open({ type: 7, attach });
  };

  it('leads to the invoice and into the call', async () => {
    await openVisit();
    expect(screen.getByText('Paid')).toBeOnTheScreen();
    await press('Receipt');
    expect(navigate).toHaveBeenLastCalledWith('InvoiceScreen', { id: 6501, token: 'secret' });
    const join = button('Join');
    await act(async () => {
      fireEvent.press(join);
      fireEvent.press(join);
    });
    // One call for the receipt and one for the meeting, though Join was tapped twice.
    expect(navigate).toHaveBeenCalledTimes(2);
    expect(navigate).toHaveBeenLastCalledWith('MainScreen2', {
      patientDetail: appointment.person,
      roomDetail: appointment.room_call,
      is_meeting: true,
      isVideoEnabled: true,
      isAudioEnabled: true,
    });
  });

  it('says that nobody can be called before it opens a camera', async () => {
    // Without a user there is nobody to ring, and this is found out before any permission is
    // requested.
    await openVisit({ person: { ...appointment.person, user: null } });
    await press('Join');
    expect(alerts()).toEqual(["Can't find the patient. Please try again later."]);
    expect(videoAccess.request).not.toHaveBeenCalled();
  });

  it('says what the phone lacks for the call', async () => {
    await openVisit();
    // The answers are used up in order. Missing hardware gives a plain alert; a blocked
    // microphone, even with the camera granted, gives the box that leads to the settings.
    jest
      .mocked(videoAccess.request)
      .mockResolvedValueOnce({ camera: 'unavailable', microphone: 'unavailable' })
      .mockResolvedValueOnce({ camera: 'granted', microphone: 'blocked' });
    await press('Join');
    expect(alerts()).toEqual(['Camera and Micro not available']);
    await press('Join');
    await press('Open setting');
    expect(videoAccess.openSettings).toHaveBeenCalled();
    expect(navigate).not.toHaveBeenCalled();
  });

  it('at the clinic has neither price nor call', async () => {
    // With method 1 the note is still shown, but the price and the call are left out.
    await openVisit({ method: 1 });
    expect(screen.getByText('Bring the diary')).toBeOnTheScreen();
    expect(screen.queryByText('Price')).toBeNull();
    expect(screen.queryByRole('button', { name: 'Join' })).toBeNull();
  });
});

it('says whose appointment is gone, and shows what is written though a file has no name', async () => {
  // The appointment is answered with null instead of an error. The file below has a path but no
  // name, so "a/diet.pdf" is shown by its last part, "diet.pdf".
  getAppointmentDetail.mockResolvedValue(envelope(null));
  getTopicComments.mockResolvedValue(
    page([comment(1, { medias: [{ id: 1, path: 'a/diet.pdf' }] })]),
  );
  await open({ type: 6, attach: { invoice: { appt_id: 6001 } } });
  expect(screen.getByText('Hoa')).toBeOnTheScreen();
  expect(screen.getByText('This appointment no longer exists.')).toBeOnTheScreen();
  expect(screen.getByText('Comment 1')).toBeOnTheScreen();
  expect(screen.getByText('diet.pdf')).toBeOnTheScreen();
});

it('says who has paid for a service', async () => {
  await open({ type: 10, attach: { service_name: 'Diet plan' } });
  expect(screen.getByText('Diet plan')).toBeOnTheScreen();
  expect(screen.getByText('Hoa')).toBeOnTheScreen();
});

it('asks again for what didn’t load', async () => {
  // Topic, comments and appointment each fail once and then succeed.
  const getTopicDetail = jest.fn().mockRejectedValueOnce(refusal(500));
  const attach = { invoice: { appt_id: 6001 } };
  getTopicDetail.mockResolvedValue(envelope({ ...topic, type: 7, attach }));
  getTopicComments.mockRejectedValueOnce(refusal(500));
  getAppointmentDetail.mockRejectedValueOnce(refusal(500));
  getAppointmentDetail.mockResolvedValue(envelope(appointment));
  await openScreen(
    TopicDetail,
    { getTopicDetail, getTopicComments, getAppointmentDetail, readTopic },
    { topic_id: 8001 },
  );
  // Topic and comments share the first Reload. The topic then names an appointment, whose own
  // failure brings the second one; press would fail if two stood there at once.
  await press('Reload');
  await press('Reload');
  expect(screen.getByText('Bring the diary')).toBeOnTheScreen();
});

it('says so when no topic is named, and asks for nothing', async () => {
  // Empty params replace the default topic id.
  await open({}, {});
  await waitFor(() => expect(alerts()).toHaveLength(1));
  expect(getTopicComments).not.toHaveBeenCalled();
});
