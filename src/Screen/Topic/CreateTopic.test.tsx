/*
 * Drives the form for a new topic and its two pickers by their labels and buttons, with mocks in
 * place of the server's calls. The mocked navigate and replace record where a screen wants to go,
 * and a choice in a picker is made by calling the onSet that went along as a route parameter. The
 * tests follow a message from typing to the posted body, then through a refusal, a lost answer and
 * a change of patient.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { reload } from '../../api/reload';
import { changeLanguage } from '../../i18n/i18n';
import { setAuthStack } from '../../store/actions';
import { store } from '../../store/store';
import { envelope, openScreen, refusal } from '../../testing/openScreen';
import { CAREPLANS } from '../Careplan/queries';
import CreateTopic from './CreateTopic';
import CreateTopicChooseCarePlan from './CreateTopicChooseCarePlan';
import CreateTopicChoosePatient from './CreateTopicChoosePatient';

const mockNavigate = jest.fn();
const mockReplace = jest.fn();
// Jest lifts this call above the imports and lets its factory name outer variables that begin with
// "mock". The arrow functions put off reading them until a screen navigates, when both constants
// exist.
jest.mock('../../navigation/navigationService', () => ({
  ...jest.requireActual('../../navigation/navigationService'),
  navigate: (...route: unknown[]) => mockNavigate(...route),
  replace: (...route: unknown[]) => mockReplace(...route),
}));
jest.spyOn(Alert, 'alert').mockImplementation(() => {});

const postCreateTopic = jest.fn();
const getListTopicUsers = jest.fn();
const getCarePlanDetail = async () => envelope({ id: 7001, person_id: 20001 });
/**
 * Nested as the server answers: the response, its body, then a page that holds the rows.
 */
const listOf = (...data: object[]) => ({ status: 200, data: { data: { data } } });
const send = () => act(async () => fireEvent.press(screen.getByRole('button', { name: 'Send' })));
const type = (label: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(label), text);
/**
 * The field must be pressed first: that press makes the navigate call from whose parameters onSet
 * is taken. act is needed because onSet changes the form's state.
 */
const choose = (field: RegExp, choice: object) => {
  fireEvent.press(screen.getByRole('button', { name: field }));
  act(() => mockNavigate.mock.lastCall[1].onSet(choice));
};

beforeEach(async () => {
  await changeLanguage('en');
  store.dispatch(setAuthStack({ doctorID: 501 } as never));
  getListTopicUsers.mockResolvedValue(listOf());
  postCreateTopic.mockResolvedValue({ status: 200, data: { data: { ID: 8100 } } });
});

it('writes to the patient of a plan, once, and keeps the text when the server refuses', async () => {
  // Here person_id is the account, 3001, while the plan's own person_id is 20001. The posted
  // receiverUserId must be the former.
  const params = { person_diseases_id: 7001, person_id: 3001 };
  await openScreen(CreateTopic, { postCreateTopic, getListTopicUsers, getCarePlanDetail }, params);
  expect(screen.queryByRole('button', { name: /Patient/ })).toBeNull();
  // Three spaces trim to an empty title, so Send stays disabled although the contents are filled
  // in.
  type('Topic title', '   ');
  type('Contents', 'Monday, 7 a.m. ');
  await send();
  expect(postCreateTopic).not.toHaveBeenCalled();

  type('Topic title', ' Blood test ');
  postCreateTopic.mockRejectedValueOnce(refusal(500));
  await send();
  expect(Alert.alert).toHaveBeenCalledTimes(1);
  expect(mockReplace).not.toHaveBeenCalled();
  // Both presses go to the same element within one act, so the second can't rely on a new render
  // having disabled the button.
  const button = screen.getByRole('button', { name: 'Send' });
  await act(async () => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  // One call was refused and one was accepted, so the double tap added a single call.
  expect(postCreateTopic).toHaveBeenCalledTimes(2);
  expect(postCreateTopic).toHaveBeenLastCalledWith({
    title: 'Blood test',
    content: 'Monday, 7 a.m.',
    receiverUserId: 3001,
    person_disease_id: 7001,
  });
  expect(mockReplace).toHaveBeenCalledWith('TopicDetails', { topicItem: { ID: 8100 } });
});

it('says to whom the message goes, also when the browser has loaded the page anew', async () => {
  // The route brings nothing but ids, as after a reload, so the name has to come from the plan's
  // details.
  const getCarePlanDetail = async () => envelope({ id: 7002, person: { name: 'Hoa' } });
  const params = { person_diseases_id: 7002, person_id: 3001 };
  await openScreen(CreateTopic, { getCarePlanDetail, getListTopicUsers }, params);
  expect(screen.getByText('Hoa')).toBeVisible();
});

it('forgets the plan when another patient is chosen', async () => {
  await openScreen(CreateTopic, { postCreateTopic, getListTopicUsers });
  type('Topic title', 'Blood test');
  type('Contents', 'Monday');
  expect(screen.queryByRole('button', { name: /^Health Profile/ })).toBeNull();
  choose(/^Patient/, { id: 20001, user_id: 3001, name: 'Hoa' });
  choose(/^Health Profile/, { id: 7001, diseases_name: 'Gout' });
  // Gout belongs to Hoa. Choosing Minh must clear it, which leaves person_disease_id empty and
  // Send disabled until a plan of his is chosen.
  choose(/^Patient/, { id: 20002, user_id: 3002, name: 'Minh' });
  await send();
  expect(postCreateTopic).not.toHaveBeenCalled();
  choose(/^Health Profile/, { id: 7009, diseases_name: 'Asthma' });
  // The plans are looked up by the patient's id, 20002, whereas the message goes to his user_id,
  // 3002.
  expect(mockNavigate.mock.lastCall[1].patientID).toBe(20002);
  await send();
  expect(postCreateTopic.mock.lastCall[0]).toMatchObject({
    receiverUserId: 3002,
    person_disease_id: 7009,
  });
});

it('after a lost answer, opens the topic that is there already', async () => {
  await openScreen(
    CreateTopic,
    {
      postCreateTopic,
      getListTopicUsers,
      getCarePlanDetail,
    },
    { person_diseases_id: 7001, person_id: 3001 },
  );
  type('Topic title', 'Blood test');
  type('Contents', 'Monday');
  // Unlike refusal(500), this error carries no response, so the topic may or may not have been
  // saved.
  postCreateTopic.mockRejectedValueOnce({ message: 'Network Error' });
  await send();
  const topic = (ID: number, receiver_person_id: number, doctor_id: number, age = 0) => ({
    ID,
    doctor_id,
    title: 'Blood test',
    content: 'Monday',
    CreatedAt: new Date(Date.now() - age).toISOString(),
    receiver_person_id,
    // One mother's children
    receiverPersonInfo: { user: { id: 3001 } },
  });
  // All four have the same words and the same account, 3001. The first is for another child, the
  // second by another doctor, the third a minute too old. That leaves 4.
  getListTopicUsers.mockResolvedValue(
    listOf(
      topic(1, 20002, 501),
      topic(2, 20001, 502),
      topic(3, 20001, 501, 60_000),
      topic(4, 20001, 501),
    ),
  );
  await send();
  expect(postCreateTopic).toHaveBeenCalledTimes(1);
  expect(mockReplace).toHaveBeenCalledWith('TopicDetails', {
    topicItem: expect.objectContaining({ ID: 4 }),
  });
});

it('offers no former list of plans once there is a new one', async () => {
  const getCarePlanList = jest.fn();
  getCarePlanList.mockResolvedValueOnce(envelope({ data: [{ id: 1, diseases_name: 'Gout' }] }));
  const params = { patientID: 20001, onSet: () => {} };
  const { goBack, openAnew } = await openScreen(
    CreateTopicChooseCarePlan,
    { getCarePlanList },
    params,
  );
  screen.getByText('Gout');
  await goBack();
  await act(() => reload(CAREPLANS));
  // This promise never settles, so a plan seen after reopening could come only from the former
  // list.
  getCarePlanList.mockReturnValue(new Promise(() => {}));
  await openAnew();
  expect(screen.queryByText('Gout')).toBeNull();
});

it('says why a patient without an account is not among those to write to', async () => {
  const getPatients = async () => envelope({ data: [], current_page: 1, last_page: 1 });
  await openScreen(CreateTopicChoosePatient, { getPatients }, { onSet: jest.fn() });
  expect(screen.getByText(/Only patients with an account/)).toBeVisible();
});
