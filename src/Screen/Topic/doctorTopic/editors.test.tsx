/*
 * Drives the two writing screens, NewTopic and TopicCreate, from typing to leaving. Requests go to
 * fake endpoints, the file picker is replaced by one that answers at once, and toasts, alerts and
 * navigation are recorded instead of shown. Most weight lies on failure: a refused request must
 * keep the form as it was, and only a later success may leave the screen.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { navigate } from '../../../navigation/navigationService';
import { envelope, openScreen, refusal } from '../../../navigation/openScreen';
import { showDocumentWithImagePicker } from '../../../utils/files/showDocumentWithImagePicker';
import { showToast } from '../../../utils/showToast';
import NewTopic from './NewTopic';
import TopicCreate from './TopicCreate';

// Replaced so that the test can read which screen was asked for and with what parameters.
jest.mock('../../../navigation/navigationService', () => ({
  navigate: jest.fn(),
  goBack: jest.fn(),
}));
jest.mock('../../../utils/showToast', () => ({ showToast: jest.fn() }));
jest.mock('../../../utils/files/showDocumentWithImagePicker');
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});

const press = (name: string) =>
  act(async () => fireEvent.press(screen.getByRole('button', { name })));
/**
 * The same id stands in both places, so the expected plan id holds whichever of the two is read.
 */
const plan = (id: number, diseases_name: string) => ({
  ...{ id, diseases_name },
  care_team: { person_diseases_id: id },
});

/**
 * Numbers the picked files across the whole run; beforeEach does not reset it.
 */
let picked = 0;
/**
 * Queues one answer for the picker, then presses the button that consumes it. Two calls with
 * "a.pdf" give equal names but different URIs, as two separate files would.
 */
const pickDocument = async (name: string) => {
  jest.mocked(showDocumentWithImagePicker).mockImplementationOnce(async (_, onDone) => {
    const uri = `file:${++picked}`;
    onDone([{ name, uri, type: 'application/pdf', category: 'document' }]);
  });
  await press('Document');
};

beforeEach(async () => {
  // Clears recorded calls but keeps implementations, so the alert stays silent while its count
  // restarts for each test.
  jest.clearAllMocks();
  await changeLanguage('en');
});

/**
 * The plans vary by test because they decide whether a topic can be sent at all.
 */
const openNewTopic = (plans: object[], createTopic: jest.Mock) =>
  openScreen(
    NewTopic,
    { getCarePlanList: async () => envelope({ data: plans }), createTopic },
    { name: 'Hoa', person_id: 20001 },
  );
/**
 * A function, so each use finds the field as currently rendered.
 */
const message = () => screen.getByLabelText('Enter your message');

it('opens a topic on the chosen plan and takes the doctor to it', async () => {
  const createTopic = jest
    .fn()
    .mockRejectedValueOnce(refusal(500))
    .mockResolvedValue(envelope({ id: 8100 }));
  const { openRoute } = await openNewTopic([plan(1, 'Asthma'), plan(2, 'Gout')], createTopic);
  expect(screen.getByRole('button', { name: 'Send' })).toBeDisabled();
  fireEvent.press(screen.getByRole('combobox'));
  fireEvent.press(screen.getByRole('radio', { name: 'Gout' }));
  fireEvent.changeText(message(), 'Less salt');
  await pickDocument('a.pdf');
  await pickDocument('a.pdf');

  // This send is refused. The text and both equally named files must survive it, so the doctor can
  // simply try again.
  await press('Send');
  expect(message().props.value).toBe('Less salt');
  expect(screen.getAllByRole('button', { name: 'a.pdf' })).toHaveLength(2);
  // Looked up once, so both presses below hit the same button before a redraw can come between
  // them.
  const send = screen.getByRole('button', { name: 'Send' });
  await act(async () => {
    fireEvent.press(send);
    fireEvent.press(send);
  });
  // Three presses make two requests: the refused one and a single one for the double press. Both
  // carry plan 2, the chosen Gout, not the first in the list.
  expect(createTopic.mock.calls.map(([planId]) => planId)).toEqual([2, 2]);
  // The text is the third argument of showToast; the order shows the failure reported before the
  // success.
  expect(jest.mocked(showToast).mock.calls.map(([, , text]) => text)).toEqual([
    'Create failed',
    'Create successfully',
  ]);
  expect(openRoute()).toBe('Before');
  // The id 8100 comes from the server's answer, the other two from the patient and the chosen
  // plan.
  expect(navigate).toHaveBeenCalledWith('TopicDetail', {
    ...{ topic_id: 8100, person_id: 20001, person_diseases_id: 2 },
  });
});

it('has nowhere to put a topic for a patient without care plans', async () => {
  const createTopic = jest.fn();
  await openNewTopic([], createTopic);
  fireEvent.press(screen.getByRole('combobox'));
  expect(screen.getByText('No careplan')).toBeOnTheScreen();
  fireEvent.changeText(message(), 'Less salt');
  await press('Send');
  // Send is enabled by the text alone, so the missing plan shows only on pressing: one alert and
  // no request.
  expect(alert).toHaveBeenCalledTimes(1);
  expect(createTopic).not.toHaveBeenCalled();
});

it.each([
  ['comment', true, 'updateComment'],
  ['topic', false, 'updateTopic'],
])('changes a %s and leaves only when that is saved', async (_, isComment, endpoint) => {
  // The refusal comes first, so the same edit is sent twice and only the second attempt may leave.
  const update = jest.fn().mockRejectedValueOnce(refusal(500)).mockResolvedValue(envelope(null));
  const stored = { id: 4, name: 'stored.pdf', path: 'stored.pdf' };
  const { openRoute } = await openScreen(
    TopicCreate,
    { [endpoint]: update },
    { id: 3, note: 'More salt', medias: [stored], isComment },
  );
  expect(screen.getByText('stored.pdf')).toBeOnTheScreen();
  fireEvent.changeText(screen.getByLabelText('Content'), 'Less salt');
  await press('Send');
  expect(alert).toHaveBeenCalledTimes(1);
  expect(openRoute()).toBe('Screen');
  await press('Send');
  // The first argument is the id of the edited item; the body is left open here.
  expect(update).toHaveBeenLastCalledWith(3, expect.anything());
  expect(openRoute()).toBe('Before');
});
