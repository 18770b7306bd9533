/*
 * Checks that a new plan is not created twice when the answer to the first attempt was lost. The
 * first request fails with a network error; on the second press the form compares the server's
 * list with what it sent and creates again only if its plan is not there.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { drafts } from '../../../session/drafts';
import { setAuthStack } from '../../../store/actions';
import { store } from '../../../store/store';
import { envelope, openScreen } from '../../../testing/openScreen';
import { tell } from '../../../utils/tell';
import CareplanCreateStep2 from './CareplanCreateStep2';

jest.mock('../../../utils/tell', () => ({ tell: jest.fn() }));

// A draft left by one case would fill in the form of the next.
beforeEach(drafts.forget);

// The columns are the plan's age in milliseconds, its doctor and the number of create requests
// expected. Age 0 with doctor 501 is a match, so 1; a minute older or doctor 502 is none, so 2.
it.each([
  ['is there already', 0, 501, 1],
  ['never arrived, unlike an older one from the same template', 60_000, 501, 2],
  ['never arrived, unlike that of a colleague', 0, 502, 2],
])('after a lost answer, a plan that %s is there once', async (_, age, doctor_id, sent) => {
  await changeLanguage('en');
  store.dispatch(setAuthStack({ doctorID: 501 } as never));
  const createCarePlan = jest
    .fn()
    .mockRejectedValueOnce({ message: 'Network Error' })
    .mockResolvedValue({ status: 200, data: {} });
  const getCarePlanList = jest.fn();
  const template = { id: 1, diseases_name: 'Gout', diseases_previous_cure: 'Less meat' };
  const { openRoute } = await openScreen(
    CareplanCreateStep2,
    { createCarePlan, getCarePlanList },
    { formDataStep1: { patient: { id: 7 }, diseasesTemplates: template } },
  );
  const create = () =>
    act(async () => fireEvent.press(screen.getByRole('button', { name: 'Save a Care Plan' })));
  await create();
  expect(screen.getByRole('alert')).toHaveTextContent(/may not be saved/);
  expect(openRoute()).toBe('Screen');

  const created_at = new Date(Date.now() - age).toISOString();
  // As fresh as can be, but with a stage that was not sent, so it must not pass for the new plan.
  const other = { ...template, diseases_stage: 'Acute', created_at: new Date().toISOString() };
  const plan = { ...template, created_at, care_team: { care_team_doctor: [{ doctor_id }] } };
  getCarePlanList.mockResolvedValue(envelope({ data: [other, plan] }));
  await create();
  expect(createCarePlan).toHaveBeenCalledTimes(sent);
  expect(jest.mocked(tell).mock.lastCall?.[0]).toContain('success');
  expect(openRoute()).toBe('Before');
});
