/*
 * Runs the invitation screen against a fake back end and checks what the doctor reads, what is
 * sent when he answers and where he lands. Each test hands openScreen only the calls it needs.
 * Navigation, toasts and alerts are replaced by mocks, so their calls can be read back. Where the
 * server's state must change during a test, a local object plays the server's record and is copied
 * into every answer.
 */
import { act, screen } from '@testing-library/react-native';
import { Alert, Text } from 'react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { navigate, replace } from '../../../navigation/navigationService';
import { setAuthStack } from '../../../store/actions';
import { store } from '../../../store/store';
import { envelope, openScreen, refusal } from '../../../testing/openScreen';
import { press } from '../../../testing/press';
import { tell } from '../../../utils/tell';
import { useCareTeam } from '../../Telemedicine/queries';
import { placeInTeam } from '../records';
import CareplanNewDetail from './CareplanNewDetail';

jest.mock('../../../navigation/navigationService', () => ({
  navigate: jest.fn(),
  replace: jest.fn(),
}));
jest.mock('../../../utils/tell', () => ({ tell: jest.fn() }));
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
/**
 * Takes the second argument of each call, the message, and drops the title. The exact lists
 * compared below hold only when earlier tests' calls have been cleared.
 */
const alerts = () => alert.mock.calls.map(([, text]) => text);

const DOCTOR = 501;
const NO_TEAM = "Can't find care team. Please try again later";

/**
 * Only the disease is filled in, so the other health fields come out as "Not updated yet", four
 * times in the first test. The doctor's row has a message but neither a role nor is_accepted.
 */
const plan = {
  id: 1,
  person_id: 20002,
  person: { name: 'An', gender: 3, age: 64 },
  diseases_name: 'Gout',
  care_team: { id: 501, care_team_doctor: [{ doctor_id: DOCTOR, invite_message: 'Please help' }] },
};

const params = { person_diseases_id: 1 };

// The texts below are compared in English, and the screen finds the doctor's row by the id stored
// here. The cast lets a partial session past the action's type.
beforeEach(async () => {
  await changeLanguage('en');
  store.dispatch(setAuthStack({ doctorID: DOCTOR } as never));
});

it('shows who needs help and leads to the care plans once the doctor has joined', async () => {
  // An empty body with status 200 is enough to count as joined.
  const acceptCareteam = async () => ({ status: 200, data: {} });
  const getCarePlanDetail = async () => envelope(plan);
  await openScreen(CareplanNewDetail, { getCarePlanDetail, acceptCareteam }, params);
  expect(screen.getByText('64 years old')).toBeOnTheScreen();
  expect(screen.getByText('Please help')).toBeOnTheScreen();
  expect(screen.getAllByText('Not updated yet')).toHaveLength(4);
  await press('button', 'Patient info');
  expect(navigate).toHaveBeenLastCalledWith('PatientDetailScreen', { user_id: 20002 });
  await press('button', 'Accept');
  expect(replace).toHaveBeenLastCalledWith('CareplanHomeStack');
});

/**
 * Reads the care team through a second query, as the patient's appointments do, next to the
 * screen. Its text changes only if joining also renews that other query.
 */
const InvitationBesideVisit = () => {
  const place = placeInTeam(useCareTeam(1, 20002).data, DOCTOR);
  return (
    <>
      <Text>{place?.is_accepted ? 'In the team' : 'Invited'}</Text>
      <CareplanNewDetail />
    </>
  );
};

it('is over for the patient’s appointments, too, once the doctor has joined', async () => {
  // Stands for the server's row. Each read copies it, so that setting is_accepted later can't
  // change an answer already held in the cache.
  const place = { doctor_id: DOCTOR, role: 4, is_accepted: 0 };
  const getCarePlanDetail = async () =>
    envelope({ ...plan, care_team: { id: 501, care_team_doctor: [{ ...place }] } });
  const acceptCareteam = async () => {
    place.is_accepted = 1;
    return { status: 200, data: {} };
  };
  await openScreen(InvitationBesideVisit, { getCarePlanDetail, acceptCareteam }, params);
  // getByText throws when nothing matches, so a bare call is a check in itself.
  screen.getByText('Invited');
  screen.getByText('Your role: Treatment doctor');
  expect(screen.queryByText('Message')).toBeNull();
  await press('button', 'Accept');
  screen.getByText('In the team');
});

it('goes back, where he can try again, when declining fails', async () => {
  const rejectCareteam = jest.fn().mockRejectedValue(refusal(500));
  const getCarePlanDetail = async () => envelope(plan);
  const { openRoute } = await openScreen(
    CareplanNewDetail,
    { getCarePlanDetail, rejectCareteam },
    params,
  );
  await press('button', 'Deny');
  // 501 is the id of the care team, which in this plan equals the doctor's id.
  expect(rejectCareteam).toHaveBeenCalledWith(501);
  expect(jest.mocked(tell).mock.lastCall?.[0]).toMatch('Something went wrong');
  // "Before" is the route under the screen, so the invitation has been closed although the answer
  // failed.
  expect(openRoute()).toBe('Before');
});

it('says that he is in the team to who declines after he had accepted on a lost line', async () => {
  const place = { doctor_id: DOCTOR, is_accepted: 0 };
  const getCarePlanDetail = async () =>
    envelope({ ...plan, care_team: { id: 501, care_team_doctor: [{ ...place }] } });
  const rejectCareteam = async () => Promise.reject(refusal(409));
  await openScreen(CareplanNewDetail, { getCarePlanDetail, rejectCareteam }, params);
  // Set after the screen has loaded: it still shows an open invitation while the server already
  // counts him in. The 409 then meets a row with is_accepted 1, and the message tells him so
  // instead of reporting a failure.
  place.is_accepted = 1;
  await press('button', 'Deny');
  expect(jest.mocked(tell).mock.lastCall?.[0]).toMatch('You had accepted this invitation');
});

it('names the patient when the answer comes after the doctor has left', async () => {
  // Holds the reply back, so that the screen can be left while the answer is still on its way.
  const reply = Promise.withResolvers();
  const getCarePlanDetail = async () => envelope(plan);
  const acceptCareteam = () => reply.promise;
  const { goBack } = await openScreen(
    CareplanNewDetail,
    { getCarePlanDetail, acceptCareteam },
    params,
  );
  await press('button', 'Accept');
  await goBack();
  await act(async () => reply.resolve({ status: 200, data: {} }));
  // The name is part of the toast because the invitation is no longer on screen to say whom it is
  // about. An alert would interrupt whatever he is doing by then, hence the check after this one.
  expect(tell).toHaveBeenCalledWith('Pending: An', { more: "You've joined Care Team" });
  expect(alert).not.toHaveBeenCalled();
});

it('sends nothing for a plan that has not loaded', async () => {
  // Only the first read fails; the value set further down serves the reload.
  const getCarePlanDetail = jest.fn().mockRejectedValueOnce(refusal(500));
  const acceptCareteam = jest.fn();
  await openScreen(CareplanNewDetail, { getCarePlanDetail, acceptCareteam }, params);
  // The buttons are there after a failed load, because an error ends the waiting state. Pressing
  // one without a plan must end in an alert and not in a request.
  await press('button', 'Accept');
  expect(alerts()).toEqual([NO_TEAM]);
  // Now the plan loads but has no team, so there is still no team id to send an answer to. The
  // same alert comes a second time.
  getCarePlanDetail.mockResolvedValue(envelope({ ...plan, care_team: null }));
  await press('button', 'Reload');
  expect(screen.getByText('Gout')).toBeOnTheScreen();
  expect(screen.queryByText('Message')).toBeNull();
  await press('button', 'Accept');
  expect(alerts()).toEqual([NO_TEAM, NO_TEAM]);
  expect(acceptCareteam).not.toHaveBeenCalled();
});

it('says that no plan was named', async () => {
  const getCarePlanDetail = jest.fn();
  // An empty id is falsy: the screen shows its alert and the plan is never asked for.
  await openScreen(CareplanNewDetail, { getCarePlanDetail }, { person_diseases_id: '' });
  expect(alerts()).toEqual(["Can't find the care-plan. Please try again later."]);
  expect(getCarePlanDetail).not.toHaveBeenCalled();
});

// An empty answer, a 404 and a 403 all mean that there is nothing to answer. This differs from the
// 500 above, after which the buttons stay.
it.each([
  ['deleted', async () => envelope(null)],
  ['deleted', async () => Promise.reject(refusal(404))],
  ['closed to him', async () => Promise.reject(refusal(403))],
])('offers no answer to an invitation whose plan was %s', async (_, getCarePlanDetail) => {
  await openScreen(CareplanNewDetail, { getCarePlanDetail }, params);
  screen.getByText(/^Can't find the care-plan/);
  expect(screen.queryByRole('button', { name: 'Accept' })).toBeNull();
});
