/*
 * Tests the screen that opens a new topic, from choosing a plan and files to landing in the
 * created topic. The screen runs in a harness with faked endpoints, while navigation, pickers and
 * photo resizing are replaced by mocks. Promises that a test resolves by hand hold the picking and
 * resizing of a photo at a chosen point. Drafts and the signed-in doctor live in shared modules,
 * so they are set up anew before each test.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { drafts } from '../../../session/drafts';
import { setAuthStack } from '../../../store/actions';
import { store } from '../../../store/store';
import { envelope, openScreen, refusal } from '../../../testing/openScreen';
import { press } from '../../../testing/press';
import { showDocumentWithImagePicker } from '../../../utils/files/showDocumentWithImagePicker';
import { NETWORK_ERROR } from '../../../utils/isNetworkFailure';
import { tell } from '../../../utils/tell';
import { wait } from '../../../utils/wait';
import NewTopic from './NewTopic';

/**
 * The prefix "mock" is required: Jest lifts jest.mock calls to the top and lets their factories
 * refer only to outer variables named this way.
 */
const mockReplace = jest.fn();
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ isFocused: () => true }),
}));
jest.mock('../../../navigation/navigationService', () => ({
  ...jest.requireActual('../../../navigation/navigationService'),
  // Wrapped in a function so that mockReplace is looked up when called. Handing it over directly
  // could touch it before it is initialised.
  replace: (...route: unknown[]) => mockReplace(...route),
}));
jest.mock('../../../utils/tell', () => ({ tell: jest.fn() }));
jest.mock('../../../utils/files/showDocumentWithImagePicker');
/**
 * Can be settled only once for all tests here, so just one of them may pick a photo. The same goes
 * for mockResizing.
 */
const mockPicking = Promise.withResolvers<object>();
jest.mock('../../../utils/layers', () => ({
  ...jest.requireActual('../../../utils/layers'),
  openOverApp: () => mockPicking.promise,
}));
const mockResizing = Promise.withResolvers<object>();
jest.mock('../../../utils/pictures/resizePhoto', () => ({
  uploadWidth: () => 900,
  resizePhoto: () => mockResizing.promise,
}));
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});

const message = () => screen.getByLabelText('Enter your message');
/**
 * A plan with the same number as its own id and as person_diseases_id, which is what the screen
 * sends as planId.
 */
const plan = (id: number, diseases_name: string) => ({
  id,
  diseases_name,
  care_team: { person_diseases_id: id },
});

/**
 * Counts on through all tests, so two files of the same name still get different addresses, such
 * as file:1 and file:2.
 */
let picked = 0;
const pickDocument = async (name: string) => {
  // Valid for one pick only; each further document needs its own call of pickDocument.
  jest.mocked(showDocumentWithImagePicker).mockImplementationOnce(async (_, onDone) => {
    const uri = `file:${++picked}`;
    onDone([{ name, uri, type: 'application/pdf', category: 'document' }]);
  });
  await press('button', 'Document');
};

const createTopic = jest.fn();
const getCarePlanList = jest.fn();
const getCareplanTopics = jest.fn();
const open = () =>
  openScreen(
    NewTopic,
    { getCarePlanList, createTopic, getCareplanTopics },
    { name: 'Hoa', person_id: 20001 },
  );

// The tests write to the same patient and so to the same draft key. Without forgetting the drafts,
// the text of one test would turn up in the next.
beforeEach(async () => {
  drafts.forget();
  await changeLanguage('en');
  store.dispatch(setAuthStack({ doctorID: 501 } as never));
  // By default no topic is found on the plan, so sending again after a failure does create one.
  getCareplanTopics.mockResolvedValue(envelope({ data: [] }));
});

it('opens a topic on the chosen plan, once, and takes the doctor to it', async () => {
  getCarePlanList.mockResolvedValue(envelope({ data: [plan(1, 'Asthma'), plan(2, 'Gout')] }));
  // The first attempt is refused by the server, the later ones succeed with topic 8100.
  createTopic.mockRejectedValueOnce(refusal(500)).mockResolvedValue(envelope({ id: 8100 }));
  const { goBack, openRoute } = await open();
  // There is no text yet, and that alone disables the button.
  expect(screen.getByRole('button', { name: 'Send' })).toBeDisabled();
  fireEvent.press(screen.getByRole('button', { name: /^Care Plan/ }));
  fireEvent.press(screen.getByRole('radio', { name: 'Gout' }));
  await pickDocument('a.pdf');
  // A file without a word can be lost, too.
  await goBack();
  expect([openRoute(), alert.mock.calls.length]).toEqual(['Screen', 1]);
  fireEvent.changeText(message(), 'Less salt');
  await pickDocument('a.pdf');

  await press('button', 'Send');
  // After the refusal both the text and the two files must still be there, ready for the second
  // attempt.
  expect(message().props.value).toBe('Less salt');
  expect(screen.getAllByRole('button', { name: 'a.pdf' })).toHaveLength(2);
  const send = screen.getByRole('button', { name: 'Send' });
  // Both presses fall into one act, before the screen is drawn again, so a disabled button can't
  // be what stops the second one.
  await act(async () => {
    fireEvent.press(send);
    fireEvent.press(send);
  });
  // One call for the refused attempt and one for the double press. If the second press got
  // through, there would be three.
  expect(createTopic.mock.calls.map(([planId]) => planId)).toEqual([2, 2]);
  expect(jest.mocked(tell).mock.calls.map(([text]) => text)).toEqual([
    'Create failed',
    'Create successfully',
  ]);
  expect(mockReplace.mock.calls).toEqual([
    ['TopicDetail', { topic_id: 8100, person_id: 20001, person_diseases_id: 2 }],
  ]);
});

it('isn’t sent without a photo that was just picked', async () => {
  getCarePlanList.mockResolvedValue(envelope({ data: [plan(1, 'Asthma')] }));
  await open();
  fireEvent.changeText(message(), 'Take these');
  await press('button', 'Image');
  expect(screen.getByRole('button', { name: 'Send' })).toBeDisabled();
  // The photo is chosen now but not yet resized, so the button has to stay disabled. Only the
  // resized file below makes it available.
  await act(async () => mockPicking.resolve({ assets: [{ uri: 'file:photo' }] }));
  expect(screen.getByRole('button', { name: 'Send' })).toBeDisabled();
  mockResizing.resolve({ uri: 'file:small', name: 'pills.jpg' });
  await screen.findByRole('button', { name: 'Delete: pills.jpg' });
  expect(screen.getByRole('button', { name: 'Send' })).toBeEnabled();
});

it('keeps the message with its plan and file when the session expires', async () => {
  getCarePlanList.mockResolvedValue(envelope({ data: [plan(1, 'Asthma'), plan(2, 'Gout')] }));
  // Reset so that answers queued by another test can't be used up here.
  createTopic.mockReset().mockResolvedValue(envelope({ id: 8100 }));
  const session = { doctorID: 501, jwtToken: 'token' } as never;
  store.dispatch(setAuthStack(session));
  await open();
  fireEvent.press(screen.getByRole('button', { name: /^Care Plan/ }));
  fireEvent.press(screen.getByRole('radio', { name: 'Gout' }));
  fireEvent.changeText(message(), 'Less salt');
  await pickDocument('a.pdf');
  // Signing out and unmounting stand for the expired session; the same doctor then signs in and
  // opens the screen afresh.
  act(() => void store.dispatch(setAuthStack(null)));
  screen.unmount();

  store.dispatch(setAuthStack(session));
  await open();
  expect(message().props.value).toBe('Less salt');
  expect(screen.getByRole('button', { name: 'a.pdf' })).toBeOnTheScreen();
  await press('button', 'Send');
  // Plan 1 heads the list and would be preselected, so the 2 shows that the choice was kept along
  // with the text.
  expect(createTopic.mock.calls.map(([planId]) => planId)).toEqual([2]);
});

it('tells a patient without care plans from plans that can’t be asked for', async () => {
  getCarePlanList
    .mockRejectedValueOnce({ message: NETWORK_ERROR })
    .mockResolvedValue(envelope({ data: [] }));
  await open();
  // While the plans couldn't be loaded there is no choice at all, only the button to load them
  // again. An empty list, in contrast, shows the choice with its own notice.
  expect(screen.queryByRole('button', { name: /^Care Plan/ })).toBeNull();
  await press('button', 'Reload');
  fireEvent.press(screen.getByRole('button', { name: /^Care Plan/ }));
  expect(screen.getByText('No careplan')).toBeOnTheScreen();
  fireEvent.changeText(message(), 'Less salt');
  await press('button', 'Send');
  // With no plan the check fails: the doctor is alerted and nothing goes to the server.
  expect(alert).toHaveBeenCalledTimes(1);
  expect(createTopic).not.toHaveBeenCalled();
});

it('after a lost answer, opens the topic that is there already', async () => {
  getCarePlanList.mockResolvedValue(envelope({ data: [plan(1, 'Asthma')] }));
  // The request ends in a network error, so the screen can't know whether the topic was created.
  createTopic.mockReset().mockRejectedValueOnce({ message: NETWORK_ERROR });
  await open();
  fireEvent.changeText(message(), 'Less salt,\nmore water');
  await pickDocument('a.pdf');
  await press('button', 'Send');
  const topic = (id: number, files: number) => ({
    id,
    // As a browser sends it
    content: 'Less salt,\r\nmore water',
    doctor: { id: 501 },
    medias: Array(files).fill({}),
    created_at: new Date().toISOString(),
  });
  // Both topics carry the same text and doctor, but one file was sent. So 8100 with one file
  // matches and 8101 with none doesn't, though it comes first.
  getCareplanTopics.mockResolvedValue(envelope({ data: [topic(8101, 0), topic(8100, 1)] }));
  await press('button', 'Send');
  // Still only the first call: the second press found the topic instead of creating another.
  expect(createTopic).toHaveBeenCalledTimes(1);
  expect(mockReplace.mock.lastCall).toEqual([
    'TopicDetail',
    expect.objectContaining({ topic_id: 8100 }),
  ]);
});

it('preselects the plan that is the latest now, not the one of an earlier visit', async () => {
  store.dispatch(setAuthStack({ doctorID: 501, jwtToken: 'token' } as never));
  getCarePlanList.mockResolvedValue(envelope({ data: [plan(1, 'Asthma')] }));
  const { goBack, openAnew } = await open();
  await goBack();
  await act(() => wait(10));
  // Gout now heads the list. If the preselection of the first visit had survived, Asthma would
  // still be shown.
  getCarePlanList.mockResolvedValue(envelope({ data: [plan(2, 'Gout'), plan(1, 'Asthma')] }));
  await openAnew();
  screen.getByText('Gout');
});
