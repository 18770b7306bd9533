/*
 * Renders the patient's page with a mocked back end and checks what each section shows, where the
 * button of a care plan leads, and what remains when data is missing, fails or is gone. `open`
 * supplies the usual answers, and a test passes only the person or the care plan request that it
 * wants to differ.
 */
import { screen } from '@testing-library/react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { navigate } from '../../../navigation/navigationService';
import { envelope, openScreen, refusal } from '../../../testing/openScreen';
import { press } from '../../../testing/press';
import PatientDetailScreen from './PatientDetailScreen';

// Jest lifts this call above the imports, so the screen and this test get the same mocked
// `navigate`.
jest.mock('../../../navigation/navigationService', () => ({
  navigate: jest.fn(),
  goBack: jest.fn(),
}));

/**
 * The record's `id` and the account's `user_id` differ, so asking for the family by the wrong one
 * fails the check for 3001. Without `parent_type`, relations are shown without a holder's name.
 */
const holder = { id: 7, user_id: 3001, name: 'Hoa', gender: 2, age: 58, address: '3 Lê Lợi' };
const plans = [
  {
    id: 9,
    diseases_name: 'Gout',
    diseases_current_cure: 'No attack since May',
    updated_at: '2026-06-13T02:00:00Z',
  },
];

/**
 * Shared by all tests. One of them expects no call at all, which holds only if calls recorded by
 * earlier tests are cleared in between.
 */
const getPatientFamily = jest.fn();

const open = (person: object = holder, getCarePlanList = async () => envelope({ data: plans })) =>
  openScreen(
    PatientDetailScreen,
    { getPatientInfor: async () => envelope(person), getCarePlanList, getPatientFamily },
    { user_id: 7 },
  );

beforeEach(async () => {
  getPatientFamily.mockResolvedValue(
    envelope({ data: [{ id: 8, name: 'Hùng', parent_type: 'Husband' }] }),
  );
  await changeLanguage('en');
});

it('shows the patient, the way to each care plan and the family', async () => {
  await open();
  for (const text of ['Hoa', 'Female', '58', '3 Lê Lợi', 'Gout', 'Hùng', 'Husband'])
    expect(screen.getByText(text)).toBeOnTheScreen();
  expect(screen.getByText('13/06/2026 – No attack since May')).toBeOnTheScreen();
  expect(getPatientFamily).toHaveBeenCalledWith({ user_id: 3001 });
  await press('button', 'Detail');
  // The plan has no `person_id`, so `from` is undefined; this matcher treats such a property as
  // absent.
  expect(navigate).toHaveBeenCalledWith('CareplanParticipatingDetail', { person_diseases_id: 9 });
});

it('doesn’t make one of the family his own husband', async () => {
  const user = { id: 3001, name: 'Hoa', avatar: 'hoa.png' };
  // `parent_type` marks the patient as a member of another's account, so the name of `user` has to
  // follow the relation.
  await open({ id: 8, user_id: 3001, user, name: 'Hùng', parent_type: 'Husband' });
  // `getByText` throws unless exactly one element matches, so the call is itself the check.
  screen.getByText('Husband of Hoa');
});

it('says what is not known, and asks for no family without an account', async () => {
  await open({ id: 7, user_id: null, name: 'Tài', gender: 3, age: 0 });
  expect(screen.getByText('Other')).toBeOnTheScreen();
  // The two are the age, as 0 counts as not known, and the address. The family has a text of its
  // own, checked next.
  expect(screen.getAllByText('No info')).toHaveLength(2);
  expect(screen.getByText('Not updated yet')).toBeOnTheScreen();
  expect(getPatientFamily).not.toHaveBeenCalled();
});

it('shows the rest while the care plans don’t load', async () => {
  const getCarePlanList = jest.fn().mockRejectedValueOnce(refusal(500));
  await open(holder, getCarePlanList);
  expect(screen.getByText('Hùng')).toBeOnTheScreen();
  // Only the first call was set to fail; this answer must be in place before the reload asks
  // again.
  getCarePlanList.mockResolvedValue(envelope({ data: plans }));
  await press('button', 'Reload');
  expect(screen.getByText('Gout')).toBeOnTheScreen();
});

it('says so when the patient was deleted meanwhile', async () => {
  await openScreen(
    PatientDetailScreen,
    { getPatientInfor: async () => envelope(null), getCarePlanList: async () => envelope(null) },
    { user_id: 7 },
  );
  screen.getByText(/^Can't find the patient/);
});
