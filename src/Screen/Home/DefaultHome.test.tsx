/*
 * Opens the home screen against a mocked back end and checks what the doctor sees and where his
 * taps lead. `backEnd` has a default answer for each request it lists, `open` replaces single
 * ones, and `statistic` wraps the figures that several tests are about. The store is shared by the
 * tests, so the session, profile, workspace and supplier are set again before each of them.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Animated } from 'react-native';
import { changeLanguage } from '../../i18n/i18n';
import { navigate } from '../../navigation/navigationService';
import {
  SetDoctorInfoReducer,
  SetWorkspaceAction,
  setAuthStack,
  setEcomSupplier,
} from '../../store/actions';
import type { Session } from '../../store/records';
import { store } from '../../store/store';
import { envelope, openScreen, refusal } from '../../testing/openScreen';
import DefaultHome from './DefaultHome';

// Without a factory, Jest puts mocks in place of the module's functions, so `navigate` records its
// calls and goes nowhere.
jest.mock('../../navigation/navigationService');
// It asks the phone.
jest.mock('../../platform/permissions/checkAndroidPermissionOnTop', () => ({
  checkAndroidPermissionOnTop() {},
}));

// The figures are kept for a while after the home has gone, which would hold up the tests.
beforeEach(() => jest.useFakeTimers());

// The pile moves at once.
jest.spyOn(Animated, 'timing').mockImplementation((value, { toValue }) => {
  // Sets the end value as soon as the animation starts. A callback given to `start` isn't run, and
  // the returned object has no other method, so a component that relies on either needs more than
  // this.
  const start = () => (value as Animated.Value).setValue(toValue as number);
  return { start } as Animated.CompositeAnimation;
});

/**
 * Puts the data straight into the answer, while other requests below are answered with an
 * `envelope`. A replaced answer should keep the form its request has here.
 */
const reply = (data: unknown) => ({ status: 200, headers: {}, data });

const profile = { id: 501, name: 'Minh Anh' };

/**
 * The statistics are empty by default, so each test names only the figures it needs.
 * `Promise<unknown>` lets `open` accept answers of another shape, such as an error.
 */
const backEnd = {
  getMe: async (): Promise<unknown> => reply(profile),
  getMeNonMobile: async (): Promise<unknown> => reply({ conference: [31] }),
  getUnreadCount: async (): Promise<unknown> => envelope({ count: 0 }),
  wsServices: async (): Promise<unknown> => envelope({}),
  getClinicInfor: async (): Promise<unknown> =>
    envelope({ id: 301, name: '', settings: '{"ehc_config":1}' }),
  getHealthRecordList: async (): Promise<unknown> => reply({ total: 4 }),
  getRoomBedInHome: async (): Promise<unknown> => reply({ total_patient: 14, empty_bed_count: 94 }),
  checkVoucherRole: async (): Promise<unknown> => envelope([{ partner_role_id: 12 }]),
  getWorkspaceStatistic: async (): Promise<unknown> => envelope({}),
};

/**
 * The later spread wins, so an answer given by a test replaces the default of the same name.
 */
const open = (answers: Partial<typeof backEnd> = {}) =>
  openScreen(DefaultHome, { ...backEnd, ...answers });

const statistic = (fields: object) => ({ getWorkspaceStatistic: async () => envelope(fields) });
const button = (name: string | RegExp) => screen.getByRole('button', { name });
const press = (name: string | RegExp) => fireEvent.press(button(name));

// The tests look for English texts, hence the language. Setting the supplier to null takes back
// what the test with a market dispatches.
beforeEach(async () => {
  await changeLanguage('en');
  store.dispatch(setAuthStack({ doctorID: 501, jwtToken: 'token' } as Session));
  store.dispatch(SetDoctorInfoReducer(profile));
  store.dispatch(SetWorkspaceAction(301));
  store.dispatch(setEcomSupplier(null));
});

test('three of the next visits are shown, by the clock of the clinic, and all are counted', async () => {
  // Four visits are sent, three are shown and the heading says 7, so the number must come from
  // `apptCountUpcoming` and not from the length of the list.
  const visit = (id: number) => ({ id, patient_name: `Patient ${id}`, method: 2 });
  const time = '2026-03-05T09:00:00Z';
  await open(
    statistic({
      previewAppt: [{ ...visit(1), time }, visit(2), visit(3), visit(4)],
      apptCountUpcoming: 7,
    }),
  );
  screen.getByText('Examination/Consultation (7)');
  expect(screen.queryAllByText(/^Patient /)).toHaveLength(3);
  screen.getByText('09:00');
  press(/Patient 1/);
  expect(navigate).toHaveBeenCalledWith('TelemedicineDetailScreen', { id: 1 });
});

test('a doctor without patients is led to his first steps', async () => {
  await open();
  screen.getByText("You don't have any topic yet");
  for (const [name, route] of [
    ['Set up work schedule', 'SetupWorkingTimeSlot'],
    ['Add Care Plan', 'CareplanCreateStep1'],
    ['Khoa khám bệnh', 'WorkspaceListingScreen'],
  ] as const) {
    press(name);
    // Looks at the last call only, so that each button is checked against its own route and not
    // against one opened by an earlier press.
    expect(navigate).toHaveBeenLastCalledWith(route);
  }
  screen.getByText(/no scheduled meetings/);
});

test('nobody reads that he has no patients while that is not known', async () => {
  const noPatients = "You don't have any topic yet";
  // Takes over the `reject` of the first request, so the test can look at the home while it is
  // still waiting and then decide when the request fails.
  let fail = (_: unknown) => {};
  // The answers come in this order: a request that stays open until `fail`, a body with code 500,
  // an envelope with an error inside, and at last real figures. The last one isn't limited to a
  // single call, so later requests get it too.
  const getWorkspaceStatistic = jest
    .fn()
    .mockReturnValueOnce(new Promise((_, reject) => (fail = reject)))
    .mockResolvedValueOnce(reply({ code: 500, message: 'Busy' }))
    .mockResolvedValueOnce(envelope({ error: 'Busy' }))
    .mockResolvedValue(envelope({ patientCount: { allTime: 28 } }));
  await open({ getWorkspaceStatistic });
  expect(screen.queryByText(noPatients)).toBeNull();
  await act(async () => fail(refusal(500)));
  expect(screen.queryByText(noPatients)).toBeNull();
  // The two names only label the rounds. Each press on Reload takes the next answer in line, and
  // neither of these may be read as having no patients.
  for (const _ of ['refused', 'an error inside']) {
    await act(async () => press('Reload'));
    expect(screen.queryByText(noPatients)).toBeNull();
  }
  await act(async () => press('Reload'));
  screen.getByText('28');
  expect(screen.queryByText(noPatients)).toBeNull();
});

test('a tap on the pile spreads it out, a tap on a topic opens it above the list', async () => {
  // `ID` is 1 in all topics while `topic_id` differs. The `ID: 12` expected further down therefore
  // proves that the topic's id is passed on in its place.
  const topic = (id: number) => ({
    topic_id: id,
    ID: 1,
    userInfo: { name: `Patient ${id}`, avatar: null },
    title: `Title ${id}`,
    content: `Question ${id}`,
    doctorRead: 0,
  });
  // The ids run from 11 to 60. Of these fifty, the pile draws ten.
  const previewTopicUnread = Array.from({ length: 50 }, (_, index) => topic(11 + index));
  await open(statistic({ previewTopicUnread, unReadTopicCount: 50 }));
  expect(screen.getAllByText(/^Title/)).toHaveLength(10);
  // As long as the topics are piled up, only the uppermost one shows its question.
  screen.getByText('Question 11');
  expect(screen.queryByText('Question 12')).toBeNull();

  // The same topic is pressed twice: the first tap only spreads the pile and must not navigate,
  // the second one opens the topic.
  press(/Title 12/);
  expect(navigate).not.toHaveBeenCalled();
  screen.getByText('Question 12');

  press(/Title 12/);
  expect(navigate).toHaveBeenCalledWith('ListTopic');
  expect(navigate).toHaveBeenCalledWith('TopicDetails', {
    topicItem: expect.objectContaining({ ID: 12 }),
  });

  press(/^See Less/);
  expect(screen.queryByText('Question 12')).toBeNull();
});

// A market does more than add a tile: Circle moves from the first place to the one behind
// Organization. The texts are found in the order in which they are drawn, so comparing the lists
// checks the order as well.
test.each([
  [false, ['Circle', 'Workspace', 'Organization', 'Vouchers']],
  [true, ['Market', 'Workspace', 'Organization', 'Circle', 'Vouchers']],
])('what there is to explore with a market: %s', async (hasMarket, expected) => {
  // Must happen before `open`, so that the home finds the supplier in the store when it is first
  // drawn.
  if (hasMarket)
    store.dispatch(setEcomSupplier({ id: 71, org_id: 201, scope: 'organization', scope_id: 201 }));
  await open();
  screen.getByText('Vouchers');
  const tiles = screen.getAllByText(/^(Market|Circle|Workspace|Organization|Vouchers)$/);
  expect(tiles.map(({ props }) => props.children)).toEqual(expected);
});
