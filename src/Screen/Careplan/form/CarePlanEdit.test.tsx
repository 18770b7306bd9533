/*
 * Checks the edit form of a care plan by opening it with fake endpoints, typing into it and
 * pressing Update. The cases cover failed and doubled saves, changes made by others in the
 * meantime, the workspace sent with colleagues, a doctor missing from the team, and a list of
 * plans beside the form. Toasts and alerts are mocked, so the tests read their texts from the
 * recorded calls. Most cases share one plan, led by the signed-in doctor, and override the parts
 * they need.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert, Text } from 'react-native';
import type { CareTeamDoctor, PersonDisease } from '../../../api/records/carePlans';
import { changeLanguage } from '../../../i18n/i18n';
import { SetWorkspaceAction, setAuthStack } from '../../../store/actions';
import { store } from '../../../store/store';
import { envelope, openScreen, refusal } from '../../../testing/openScreen';
import { tell } from '../../../utils/tell';
import { useCareplans } from '../queries';
import CarePlanEdit from './CarePlanEdit';

jest.mock('../../../utils/tell', () => ({ tell: jest.fn() }));
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
/**
 * The texts of the toasts so far, oldest first.
 */
const toasts = () => jest.mocked(tell).mock.calls.map(([text]) => text);

const DOCTOR = 501;
/**
 * Doctor and membership carry the same id, and the doctor's clinic is 301 throughout; the
 * workspace test relies on this number.
 */
const member = (id: number, role: CareTeamDoctor['role']) =>
  ({ doctor_id: id, role, doctor: { id, name: `Doctor ${id}`, clinic_id: 301 } }) as CareTeamDoctor;
const teamOf = (...care_team_doctor: CareTeamDoctor[]) => ({ care_team: { care_team_doctor } });
const careplan = {
  id: 9,
  person_id: 7,
  diseases_name: 'Gout',
  diseases_current_cure: 'Pain',
  ...teamOf(member(DOCTOR, 1)),
} as PersonDisease;

const update = () => fireEvent.press(screen.getByRole('button', { name: 'Update' }));
const saved = { status: 200, data: {} };

beforeEach(async () => {
  await changeLanguage('en');
  // The signed-in doctor is the one in the shared plan's team, so the question about locking
  // oneself out stays away unless a test changes the team.
  store.dispatch(setAuthStack({ doctorID: DOCTOR, jwtToken: 'token' } as never));
});

it('keeps what was typed when saving fails, and saves once', async () => {
  // The first save is refused once; the answer for later ones is set further down, after the
  // failure has been checked.
  const updateCarePlan = jest.fn().mockRejectedValueOnce(refusal(500));
  const getCarePlanDetail = async () => envelope(careplan);
  const { openRoute } = await openScreen(
    CarePlanEdit,
    { getCarePlanDetail, updateCarePlan },
    { careplan },
  );
  const treatment = () => screen.getByLabelText('Treatment');

  fireEvent.changeText(treatment(), 'Allopurinol');
  await act(async () => update());
  expect(toasts()).toEqual(['Health record update failed']);
  expect(treatment().props.value).toBe('Allopurinol');

  updateCarePlan.mockResolvedValue(saved);
  // Two presses within one act come before the first save can finish. The total of 2 below is thus
  // the failed attempt plus a single successful one.
  await act(async () => {
    update();
    update();
  });
  expect(updateCarePlan).toHaveBeenCalledTimes(2);
  expect(toasts().at(-1)).toBe('Health record updated successfully');
  expect(alert).not.toHaveBeenCalled();
  expect(openRoute()).toBe('Before');
});

// The screen opens with a plan that says 'Pain' and has one doctor, while the server already has
// 'Free of pain' and doctor 502. The body sent must join the typed treatment with those newer
// values.
it.each([
  ['at once', false],
  ['after the session had ended', true],
])('saved %s, leaves alone what a colleague has written meanwhile', async (_, isLater) => {
  const updateCarePlan = jest.fn().mockResolvedValue(saved);
  const team = teamOf(member(DOCTOR, 1), member(502, 4));
  const present = { ...careplan, diseases_current_cure: 'Free of pain', ...team };
  const endpoints = { getCarePlanDetail: async () => envelope(present), updateCarePlan };
  await openScreen(CarePlanEdit, endpoints, { careplan });
  fireEvent.changeText(screen.getByLabelText('Treatment'), 'Allopurinol');
  // The session ends before saving and the same doctor signs in again. Nothing is typed the second
  // time, so 'Allopurinol' in the body can come only from the kept draft.
  if (isLater) {
    act(() => void store.dispatch(setAuthStack(null)));
    screen.unmount();
    store.dispatch(setAuthStack({ doctorID: DOCTOR, jwtToken: 'another' } as never));
    await openScreen(CarePlanEdit, endpoints, { careplan: present });
  }
  await act(async () => update());
  expect(updateCarePlan).toHaveBeenCalledWith(
    expect.objectContaining({
      id: 9,
      person_id: 7,
      diseases_previous_cure: 'Allopurinol',
      diseases_current_cure: 'Free of pain',
      follow_doctors: [expect.objectContaining({ doctor_id: 502 })],
    }),
  );
});

// With workspace 302 chosen, colleague 502 is sent with clinic 302; with null, the plan's 301 is
// used. The plan's own clinic_id stays 301 in both cases.
it.each([
  ['the workspace that the doctor has chosen', 302, 302],
  ['that of the plan if he has none', null, 301],
])('sends the colleagues with %s', async (_, wsID, clinic_id) => {
  store.dispatch(SetWorkspaceAction(wsID));
  const updateCarePlan = jest.fn().mockResolvedValue(saved);
  const plan = { ...careplan, clinic_id: 301, ...teamOf(member(DOCTOR, 1), member(502, 4)) };
  const getCarePlanDetail = async () => envelope(plan);
  await openScreen(CarePlanEdit, { getCarePlanDetail, updateCarePlan }, { careplan: plan });
  await act(async () => update());
  expect(updateCarePlan).toHaveBeenCalledWith(
    expect.objectContaining({ clinic_id: 301, follow_doctors: [{ doctor_id: 502, clinic_id }] }),
  );
});

it('asks a doctor who would lock himself out', async () => {
  const updateCarePlan = jest.fn().mockResolvedValue(saved);
  // Doctor 501 is signed in but the team holds only 502, which is what brings up the question.
  const others = { ...careplan, ...teamOf(member(502, 1)) };
  const getCarePlanDetail = async () => envelope(others);
  await openScreen(CarePlanEdit, { getCarePlanDetail, updateCarePlan }, { careplan: others });
  // Presses Update twice, then presses the button with the given text in the latest alert. The
  // single recorded question after 'Stay' shows that the second press does not ask again.
  const answer = (choice: string) =>
    act(async () => {
      update();
      update();
      alert.mock.lastCall?.[2]?.find(({ text }) => text === choice)?.onPress?.();
    });
  await answer('Stay');
  expect(alert.mock.calls.map(([, text]) => text)).toEqual([expect.stringMatching(/no role/)]);
  expect(updateCarePlan).not.toHaveBeenCalled();
  await answer('Save');
  expect(updateCarePlan).toHaveBeenCalledTimes(1);
});

/**
 * Puts a paged list of plans next to the form, so that a save happens while the list is in use. A
 * press on the text loads the next page.
 */
const FormBesideList = () => {
  const { rows = [], fetchNextPage } = useCareplans('');
  return (
    <>
      <Text onPress={() => void fetchNextPage()}>{`Plans ${rows.map(({ id }) => id)}`}</Text>
      <CarePlanEdit />
    </>
  );
};

it('leaves the doctor his place in a long list of plans', async () => {
  // Each page holds one plan whose id is the page number, so 'Plans 1,2' means that both pages are
  // loaded.
  const getCarePlanList = async ({ page }: { page: number }) =>
    envelope({ data: [{ ...careplan, id: page }], current_page: page, last_page: 2 });
  const getCarePlanDetail = async () => envelope(careplan);
  const updateCarePlan = async () => saved;
  const endpoints = { getCarePlanList, getCarePlanDetail, updateCarePlan };
  const { openRoute, openAnew } = await openScreen(FormBesideList, endpoints, { careplan });
  await act(async () => fireEvent.press(screen.getByText('Plans 1')));
  fireEvent.changeText(screen.getByLabelText('Treatment'), 'Allopurinol');
  await act(async () => update());
  expect(openRoute()).toBe('Before');
  // Opened again after the save, the list must still show both pages rather than start over from
  // the first.
  await openAnew();
  expect(screen.getByText('Plans 1,2')).toBeTruthy();
});
