/*
 * Opens the patient hub with a faked API and checks what the doctor sees, which calls go out and
 * where the buttons lead. `open` lays changes over the shared plan and hands on to `openHub`,
 * which leaves the plan's answer to the test, so that it can fail, hang or be null. The signed-in
 * doctor and the default answers are set before each test, but the answer of getCarePlanDetail is
 * not. Many checks compare whole lists of calls, so these hold only if the calls are cleared
 * between tests.
 */
import { act, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Alert } from 'react-native';
import { reload } from '../../../api/reload';
import { changeLanguage } from '../../../i18n/i18n';
import { navigate } from '../../../navigation/navigationService';
import { AppUserStore } from '../../../session/AppUserStore';
import { startTwilioVoiceCall } from '../../../session/calls/startTwilioVoiceCall';
import { SetWorkspaceAction, setAuthStack } from '../../../store/actions';
import { store } from '../../../store/store';
import { envelope, openScreen, refusal } from '../../../testing/openScreen';
import { press } from '../../../testing/press';
import CareplanListNewFromChat from '../CareplanListNewFromChat';
import { uploadsKey } from '../queries';
import CareplanParticipatingDetail from './CareplanParticipatingDetail';

// Jest lifts these mocks above the imports, so the screen already gets the fakes when it is
// loaded.
jest.mock('../../../navigation/navigationService', () => ({ navigate: jest.fn() }));
jest.mock('../../../platform/permissions/callAccess', () => ({}));
jest.mock('../../../session/calls/startTwilioVoiceCall', () => ({
  startTwilioVoiceCall: jest.fn(),
}));
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
/**
 * The second argument of Alert.alert is the message; the title is left out. Being a function, it
 * reads the calls made up to the moment of the check.
 */
const alerts = () => alert.mock.calls.map(([, text]) => text);

/**
 * Both ids belong to the signed-in doctor: member(501, 1) gets user_id 501 + 500 = 1001, which is
 * ACCOUNT. Change one without the other, and the health tab no longer takes him for the main
 * doctor.
 */
const DOCTOR = 501;
const ACCOUNT = 1001;

/**
 * Of the roles used below, 1 is the main doctor, 4 a treating doctor and 2 a supporter.
 */
const member = (id: number, role: number) => ({
  role,
  doctor_id: id,
  doctor: { id, user_id: id + 500 },
});
/**
 * Plan 7001, person 20001, account 3001 and sign 71 all differ, so a call that gets the wrong id
 * fails its test.
 */
const plan = {
  id: 7001,
  person_id: 20001,
  person: { id: 20001, name: 'Hoa', avatar: 'hoa.png', user: { id: 3001, avatar: null } },
  diseases_name: 'Gout',
  sign: { id: 71, health_flag: 1, diary_flag: 1, document_flag: 1 },
  care_team: { care_team_doctor: [member(DOCTOR, 1)] },
};

const getCarePlanDetail = jest.fn();
const getCarePlanDocument = jest.fn();
const updateCareplanSign = jest.fn();
const readPersonDiseases = jest.fn();
/**
 * Page 1 of 1, so there is no further page to ask for.
 */
const noRows = { data: [], current_page: 1, last_page: 1 };

/**
 * The changes replace whole top-level fields. A test that alters one flag or the patient's account
 * has to spread plan.sign or plan.person again.
 */
const open = (changes: object = {}, params: object = {}) => {
  getCarePlanDetail.mockResolvedValue(envelope({ ...plan, ...changes }));
  return openHub(params);
};

/**
 * `more` comes first in the API, so it can add calls such as getClinics, but the ones listed after
 * it win over it.
 */
const openHub = (params: object = {}, Screen = CareplanParticipatingDetail, more: object = {}) =>
  openScreen(
    Screen,
    {
      ...more,
      getCarePlanDetail,
      getCareplanTopics: async () => envelope(noRows),
      getCarePlanDocument,
      getCarePlanDocumentOther: async () => ({ status: 200, data: noRows }),
      updateCareplanSign,
      readPersonDiseases,
    },
    { person_diseases_id: 7001, ...params },
  );

beforeEach(async () => {
  await changeLanguage('en');
  store.dispatch(setAuthStack({ doctorID: DOCTOR } as never));
  AppUserStore.update('info', { user: { id: ACCOUNT } } as never);
  // Set anew each time, as the upload test below leaves an answer with a document behind.
  getCarePlanDocument.mockResolvedValue(envelope(noRows));
  updateCareplanSign.mockResolvedValue(envelope(plan.sign));
  readPersonDiseases.mockResolvedValue(envelope(null));
});

// Each row has the tab asked for, the title expected and the updates of the sign. Contact clears
// health_flag, Documents clears document_flag, and the tab opened by default clears nothing.
it.each([
  [undefined, 'Health Information', []],
  [2, 'Contact', [[71, { health_flag: 0 }]]],
  [4, 'Documents', [[71, { document_flag: 0 }]]],
])('opened on tab %s, it counts only that tab as seen', async (tab, title, seen) => {
  // A notice that names no patient has -1.
  await open({}, { tab, person_id: -1 });
  expect(screen.getByRole('tab', { name: title, selected: true })).toBeTruthy();
  // Moving on after the plan has loaded must not add an update.
  await press('tab', 'Inbox');
  expect(updateCareplanSign.mock.calls).toEqual(seen);
  // The documents are asked for once, even when another tab is open, and with the plan's 20001
  // instead of the -1.
  expect(getCarePlanDocument.mock.calls.map(([personId]) => personId)).toEqual([20001]);
});

// The columns are doctor_read, diary_flag and the expected number of calls. With health_flag at 0
// and document_flag left at 1, the first row also shows that a new document alone doesn't make a
// plan unread.
it.each([
  ['known', 1, 0, 0],
  ['new', null, 0, 1],
  ['known, with a new diary entry,', 1, 1, 1],
])(
  'a %s plan is marked as read, however it was opened',
  async (_, doctor_read, diary_flag, times) => {
    await open({ doctor_read, sign: { ...plan.sign, health_flag: 0, diary_flag } });
    expect(readPersonDiseases).toHaveBeenCalledTimes(times);
  },
);

it('says to the whole team how old the “current state” is', async () => {
  // Someone else is the main doctor here, so the date has to show without the block that bears the
  // doctor's own name.
  const care_team_doctor = [member(502, 1), member(DOCTOR, 4)];
  await open({ care_team: { care_team_doctor }, updated_at: '2026-03-05T01:00:00Z' });
  expect(screen.getByText(/^Plan updated at .*05\/03\/2026$/)).toBeOnTheScreen();
});

it('has no tabs that would move away when the plan comes', async () => {
  // A promise that never settles keeps the screen loading.
  getCarePlanDetail.mockReturnValue(new Promise(() => {}));
  await openHub();
  expect(screen.queryByRole('tab')).toBeNull();
  screen.unmount();

  // After a failure no plan will move the tabs any more, so they show.
  getCarePlanDetail.mockRejectedValue(refusal(503));
  await openHub();
  expect(screen.getAllByRole('tab').length).toBeGreaterThan(3);
});

it('calls only a patient who has an account', async () => {
  await open({ person: { ...plan.person, user: null } });
  expect(screen.queryByRole('tab', { name: 'Inbox' })).toBeNull();
  // The call button stays without an account; pressing it explains why nothing happens.
  await press('button', 'Voice Call');
  expect(startTwilioVoiceCall).not.toHaveBeenCalled();
  expect(alerts()).toEqual(['ZEVA not installed']);
  screen.unmount();

  await open();
  await press('button', 'Voice Call');
  // The number is built from account 3001, not from person 20001. As the account has no avatar,
  // the person's own picture goes along.
  expect(startTwilioVoiceCall).toHaveBeenCalledWith('BN3001', 'Hoa', 'hoa.png');
});

// The last column is the isMain handed to the edit screen; undefined stands for no access at all.
// A treating doctor counts as main here, a supporter doesn't.
it.each([
  ['main doctor', [member(DOCTOR, 1)], true],
  ['treating doctor', [member(502, 1), member(DOCTOR, 4)], true],
  ['supporter', [member(502, 1), member(DOCTOR, 2)], false],
  ['colleague outside the team', [member(502, 1)], undefined],
])('a %s updates the plan as far as he may', async (_, care_team_doctor, isMain) => {
  await open({ care_team: { care_team_doctor } });
  await press('button', 'Cập nhật');
  if (isMain === undefined) {
    expect(navigate).not.toHaveBeenCalled();
    expect(alerts()).toEqual(["You can't access this care plan"]);
  } else {
    const careplan = expect.objectContaining({ id: 7001 });
    expect(navigate).toHaveBeenCalledWith('CarePlanEdit', { careplan, isMain });
  }
});

it.each([
  ['his other house goes there', 302, 302],
  ['a house that he doesn’t work in stays in his own', 309, undefined],
  ['an unknown house stays in the present one', undefined, undefined],
])('a doctor who books and updates from a plan of %s', async (_, house, clinic_id) => {
  // The doctor works in 301 at present and also belongs to 302. Only 302 is passed on; 309 is not
  // among his clinics, so it gives undefined, as does a plan without a clinic.
  store.dispatch(SetWorkspaceAction(301));
  getCarePlanDetail.mockResolvedValue(envelope({ ...plan, clinic_id: house }));
  const getClinics = async () => envelope({ data: [{ id: 301 }, { id: 302 }] });
  await openHub({}, CareplanParticipatingDetail, { getClinics });
  for (const [name, route] of [
    ['Schedule', 'AppointmentCreate'],
    ['Cập nhật', 'CarePlanEdit'],
  ] as const) {
    await press('button', name);
    expect(navigate).toHaveBeenLastCalledWith(route, expect.objectContaining({ clinic_id }));
  }
});

it('offers to load a plan again that did not come', async () => {
  getCarePlanDetail.mockRejectedValue(refusal(500));
  await openHub();
  await press('button', 'Voice Call');
  expect(alerts()).toEqual(["Can't find the care-plan. Please try again later."]);
  // Without a plan, the failure and its Reload button stand on whichever tab is open.
  await press('tab', 'Documents');

  getCarePlanDetail.mockResolvedValue(envelope({ ...plan, diseases_name: '' }));
  await press('button', 'Reload');
  // Also above what scrolls away: a colleague may call the plan like another patient.
  expect(screen.getAllByText('Hoa')).toHaveLength(2);
  expect(screen.getByRole('heading', { name: 'Not updated yet' })).toBeTruthy();
});

/**
 * PlanOrList puts its state setter here when it renders, so the test can swap the screens from
 * outside. Both live under one openScreen and share what was loaded, while the hub is mounted
 * afresh on its return.
 */
let showList = (_: boolean) => {};
const PlanOrList = () => {
  const [isList, setList] = useState(false);
  showList = setList;
  return isList ? <CareplanListNewFromChat /> : <CareplanParticipatingDetail />;
};

it('opened again, says what its list has said meanwhile', async () => {
  const changed = { ...plan, diseases_name: 'Sepsis', updated_at: '2026-03-05T02:00:00Z' };
  // Only the first opening gets this answer. The list then brings the same plan, changed an hour
  // later.
  getCarePlanDetail.mockResolvedValueOnce(
    envelope({ ...plan, updated_at: '2026-03-05T01:00:00Z' }),
  );
  await openHub({}, PlanOrList, { getCarePlanList: async () => envelope({ data: [changed] }) });
  expect(screen.getByRole('heading', { name: 'Gout' })).toBeTruthy();
  // Below the main doctor's name, this must not look like his own entry.
  expect(screen.getByText(/^Plan updated at \d\d:\d\d, /)).toBeTruthy();

  // Holding back the second answer keeps open the moment in which only the list's version is
  // known.
  const answer = Promise.withResolvers();
  getCarePlanDetail.mockReturnValue(answer.promise);
  await act(async () => showList(true));
  await act(async () => showList(false));
  expect(screen.getByRole('heading', { name: 'Sepsis' })).toBeTruthy();
  expect(screen.queryByText('Gout')).toBeNull();
  // Changes are made to the plan as it is now.
  expect(screen.queryByRole('button', { name: 'Cập nhật' })).toBeNull();
  // With the hub's own answer in, the plan shown is the current one, and the update button
  // returns.
  await act(async () => answer.resolve(envelope(changed)));
  expect(screen.getByRole('button', { name: 'Cập nhật' })).toBeTruthy();
});

it('has a prescription or test among its documents as soon as it is uploaded', async () => {
  await open({}, { tab: 4 });
  const data = [{ id: 1, name: 'March.pdf' }];
  getCarePlanDocument.mockResolvedValue(envelope({ ...noRows, data }));
  // The documents have to hang on this key of plan 7001, or the open tab would stay empty after an
  // upload.
  await act(() => reload(uploadsKey(7001)));
  screen.getByText('March.pdf');
});

it('says so when the plan was deleted meanwhile', async () => {
  // A null answer is a success without a plan, so the screen takes its empty state and not the one
  // for failures.
  getCarePlanDetail.mockResolvedValue(envelope(null));
  await openHub();
  screen.getByText(/^Can't find the care-plan/);
});
