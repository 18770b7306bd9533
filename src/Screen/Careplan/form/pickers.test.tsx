/*
 * Drives the picker screens as a user would, pressing and typing on rendered screens whose
 * requests are answered by stubs. The choices are checked through the `onSet` mock, which stands
 * for the form that opened the picker. The tests share one store, so language and workspace are
 * set before each.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import en from '../../../i18n/en.json';
import { changeLanguage } from '../../../i18n/i18n';
import { SetWorkspaceAction } from '../../../store/actions';
import { store } from '../../../store/store';
import { envelope, openScreen, refusal } from '../../../testing/openScreen';
import { press } from '../../../testing/press';
import SelectDiseasesTemplates from './SelectDiseasesTemplates';
import SelectDoctor from './SelectDoctor';
import SelectMultiDoctor from './SelectMultiDoctor';
import SelectPatient from './SelectPatient';

// The navigator warns apps that store where they are of functions among the parameters.
jest.spyOn(console, 'warn').mockImplementation(() => {});

/**
 * Equal ids give equal doctors, so expected results can be written as `doctor(2)`.
 */
const doctor = (id: number) => ({ id, name: `Doctor ${id}`, clinic_id: 301 });
/**
 * Answers one page of three doctors, narrowed by the search text; an empty search matches all
 * three. The row's own id differs from the doctor's (51 for doctor 1), so a picker that mixed them
 * up would hand back the wrong one.
 */
const getClinicDoctor = async (_: number, { search = '' }) =>
  envelope({
    data: [1, 2, 3]
      .map((id) => ({ id: id + 50, doctor_id: id, doctor: doctor(id) }))
      .filter((row) => row.doctor.name.includes(search)),
    current_page: 1,
    last_page: 1,
  });

// Puts the workspace back to 301 too, as one test below sets it to null.
beforeEach(async () => {
  await changeLanguage('en');
  store.dispatch(SetWorkspaceAction(301));
});

it('hands back several doctors in the order picked, with those the list has not loaded', async () => {
  const onSet = jest.fn();
  // Doctor 99 isn't in the stub's answer, doctor 2 is.
  const currentData = [doctor(99), doctor(2)];
  const { openRoute } = await openScreen(
    SelectMultiDoctor,
    { getClinicDoctor },
    { onSet, currentData },
  );
  expect(screen.getByRole('checkbox', { name: 'Doctor 2' })).toBeChecked();
  await press('checkbox', 'Doctor 3');
  await press('checkbox', 'Doctor 1');
  // Doctor 2 was chosen at the start, so this press takes him out.
  await press('checkbox', 'Doctor 2');
  const save = screen.getByRole('button', { name: 'Save' });
  // Both presses fall in one `act`, before the screen can settle in between. The second must
  // neither save again nor go back one screen too many.
  await act(async () => {
    fireEvent.press(save);
    fireEvent.press(save);
  });
  // One call with one argument, the list: 99 stays in front though never loaded, then 3 and 1 as
  // pressed.
  expect(onSet.mock.calls).toEqual([[[doctor(99), doctor(3), doctor(1)]]]);
  expect(openRoute()).toBe('Before');
});

it('lets go of a doctor who has left the workspace', async () => {
  const onSet = jest.fn();
  const currentData = [doctor(99), doctor(2)];
  await openScreen(SelectMultiDoctor, { getClinicDoctor }, { onSet, currentData });
  // A chosen doctor has a row even when the answer lacks him; without it he could not be
  // unchecked.
  await press('checkbox', 'Doctor 99');
  // Doctor 2 is both chosen before and in the answer, yet must show up once.
  expect(screen.getAllByRole('checkbox', { name: 'Doctor 2' })).toHaveLength(1);
  await press('button', 'Save');
  expect(onSet).toHaveBeenCalledWith([doctor(2)]);
});

it('lets one doctor be saved once there is one', async () => {
  const onSet = jest.fn();
  await openScreen(SelectDoctor, { getClinicDoctor }, { onSet });
  // With nobody chosen there is nothing to save, so the button is absent.
  expect(screen.queryByRole('button', { name: 'Save' })).toBeNull();
  await press('radio', 'Doctor 1');
  await press('radio', 'Doctor 2');
  // Pressing the chosen radio again must not clear it: doctor 2 is still saved below.
  await press('radio', 'Doctor 2');
  await press('button', 'Save');
  expect(onSet.mock.calls).toEqual([[doctor(2)]]);
});

it('finds a doctor by name, and keeps who was chosen before', async () => {
  // The three left real let promises and the renderer's queued work go on while other timers stand
  // still.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  const onSet = jest.fn();
  await openScreen(SelectMultiDoctor, { getClinicDoctor }, { onSet, currentData: [doctor(2)] });
  await press('button', 'Search');
  fireEvent.changeText(screen.getByLabelText('Search'), 'Doctor 3');
  // Runs the timers of one second, so that the typed text has reached the list before rows are
  // counted.
  await act(() => jest.advanceTimersByTimeAsync(1000));
  // Doctor 2 is hidden by the search but stays chosen, as the saved list shows.
  expect(screen.getAllByRole('checkbox')).toHaveLength(1);
  await press('checkbox', 'Doctor 3');
  await press('button', 'Save');
  expect(onSet).toHaveBeenCalledWith([doctor(2), doctor(3)]);
});

it.each([
  ['doctors', SelectDoctor],
  ['patients', SelectPatient],
  ['templates', SelectDiseasesTemplates],
])('without a workspace there are no %s to choose from, and no refusal', async (_, Picker) => {
  store.dispatch(SetWorkspaceAction(null));
  // Every request would fail with 403, so a picker that asked without a workspace could not pass
  // by way of an empty answer.
  const refuse = async () => Promise.reject(refusal(403));
  const requests = {
    getClinicDoctor: refuse,
    getPersonInClinic: refuse,
    getDiseasesTemplates: refuse,
  };
  await openScreen(Picker, requests, { onSet: jest.fn() });
  await screen.findByText(en.common.emptyList);
});

it('tells patients of one name apart by their age', async () => {
  // Name and kind of record are alike, so only age and phone differ: `hoa(1, 58)` has the phone
  // 0901.
  const hoa = (id: number, age: number) => ({ id, age, name: 'Hoa', phone: `090${id}` });
  const data = [hoa(1, 58), hoa(2, 31)];
  const getPersonInClinic = async () => envelope({ data, current_page: 1, last_page: 1 });
  await openScreen(SelectPatient, { getPersonInClinic }, { onSet: jest.fn() });
  // `getByText` throws when nothing matches, so the lookup is itself the check. The pattern leaves
  // open the word between age and dot.
  screen.getByText(/^58 .+ • 0901$/);
  screen.getByText(/^31 .+ • 0902$/);
});
