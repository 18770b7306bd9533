/*
 * Drives the settings screen through its add sheet against a fake back end, and checks that adding
 * a symptom never doubles one that is already stored. Each test opens the screen with its own two
 * calls, one that lists symptoms and one that updates them, then types a name and presses "Add"
 * twice, first on the page and then in the sheet. The names and labels are looked up in English,
 * so the language is set before the screen opens.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { drafts } from '../../../session/drafts';
import { envelope, openScreen } from '../../../testing/openScreen';
import SettingSymptoms from './SettingSymptoms';

/**
 * The alert is replaced by a mock that shows nothing, so a test must press its buttons itself.
 */
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
// Drafts outlive a screen, so text typed in one test could otherwise fill the sheet of the next.
beforeEach(drafts.forget);

/** The button of the page, and then that of the sheet above it */
const pressAdd = () =>
  act(async () => {
    // Takes the last "Add" on the screen: the page's own while the sheet is closed, the sheet's
    // once it is open.
    const [button] = screen.getAllByRole('button', { name: 'Add' }).reverse();
    if (button) fireEvent.press(button);
  });

it('watches a symptom once, though the answer to the first try got lost', async () => {
  await changeLanguage('en');
  const stored: { id?: number }[] = [];
  // Stores a symptom without an id and then fails, as if the answer got lost on its way. One with
  // an id counts as an update and adds nothing to the list.
  const updatePersonSymptom = async ({ symptoms: [given] }: { symptoms: { id?: number }[] }) => {
    if (given?.id) return envelope(null);
    stored.push({ ...given, id: 5 + stored.length });
    throw { message: 'Network Error' };
  };
  const getPersonSymptom = async () => envelope({ data: [...stored] });
  const params = { person_diseases_id: 9, person_id: 7 };
  await openScreen(SettingSymptoms, { getPersonSymptom, updatePersonSymptom }, params);
  await pressAdd();
  fireEvent.changeText(screen.getByPlaceholderText('Symptom'), 'Cough');
  await pressAdd();
  // After the failure the sheet is still open with its text, while the list already shows the
  // stored symptom.
  expect(screen.getByPlaceholderText('Symptom').props.value).toBe('Cough');
  expect(await screen.findByRole('checkbox', { name: 'Cough' })).toBeTruthy();

  // The second try must find the stored symptom and send its id; without it, a second "Cough"
  // would be stored and the count below would be 2.
  await pressAdd();
  await waitFor(() => expect(screen.queryByPlaceholderText('Symptom')).toBeNull());
  expect(screen.getAllByRole('checkbox', { name: 'Cough' })).toHaveLength(1);
});

it('asks before the note of a colleague gives way who has just added the same symptom', async () => {
  await changeLanguage('en');
  const colleagues = { id: 5, symptom_name: 'Cough', doctor_note: 'Call 115', is_monitor: 1 };
  const getPersonSymptom = jest.fn(async () => envelope({ data: [colleagues] }));
  // Only the first load is empty. Later ones hold the colleague's symptom, as if it had been added
  // after the screen was opened.
  getPersonSymptom.mockResolvedValueOnce(envelope({ data: [] }));
  const updatePersonSymptom = jest.fn(async () => envelope(null));
  const params = { person_diseases_id: 9, person_id: 7 };
  await openScreen(SettingSymptoms, { getPersonSymptom, updatePersonSymptom }, params);
  await pressAdd();
  fireEvent.changeText(screen.getByPlaceholderText('Symptom'), 'Cough');
  fireEvent.changeText(screen.getByPlaceholderText('Notes'), 'Rest');
  await pressAdd();
  await waitFor(() => expect(alert).toHaveBeenCalled());
  expect(updatePersonSymptom).not.toHaveBeenCalled();
  const [, question, choices = []] = alert.mock.lastCall ?? [];
  expect(question).toBe('This symptom already has a note:\n“Call 115”');

  // The last button of the alert is the one that agrees. The stored id is then sent with the new
  // note.
  await act(async () => choices.at(-1)?.onPress?.());
  await waitFor(() =>
    expect(updatePersonSymptom).toHaveBeenCalledWith({
      symptoms: [{ ...colleagues, doctor_note: 'Rest' }],
    }),
  );
});

it('keeps a colleague’s note when its symptom is added again', async () => {
  await changeLanguage('en');
  // Stored but not watched. The note field stays empty in this test, so only is_monitor may
  // change, from 0 to 1.
  const colleagues = { id: 5, symptom_name: 'Cough', doctor_note: 'Call 115', is_monitor: 0 };
  const getPersonSymptom = async () => envelope({ data: [colleagues] });
  const updatePersonSymptom = jest.fn(async () => envelope(null));
  const params = { person_diseases_id: 9, person_id: 7 };
  await openScreen(SettingSymptoms, { getPersonSymptom, updatePersonSymptom }, params);
  await pressAdd();
  fireEvent.changeText(screen.getByPlaceholderText('Symptom'), 'Cough');
  await pressAdd();
  await waitFor(() =>
    expect(updatePersonSymptom).toHaveBeenCalledWith({
      symptoms: [{ ...colleagues, is_monitor: 1 }],
    }),
  );
});

it('watches a symptom once, whatever keyboard its name was typed on', async () => {
  await changeLanguage('en');
  const known = { id: 5, symptom_name: 'Chóng mặt', doctor_note: null, is_monitor: 0 };
  const getPersonSymptom = async () => envelope({ data: [known] });
  const updatePersonSymptom = jest.fn(async () => envelope(null));
  const params = { person_diseases_id: 9, person_id: 7 };
  await openScreen(SettingSymptoms, { getPersonSymptom, updatePersonSymptom }, params);
  await pressAdd();
  // Differs from the stored name in its small first letter, its two spaces and its decomposed
  // accents, and must still match it.
  fireEvent.changeText(screen.getByPlaceholderText('Symptom'), 'chóng  mặt'.normalize('NFD'));
  await pressAdd();
  await waitFor(() =>
    expect(updatePersonSymptom).toHaveBeenCalledWith({ symptoms: [{ ...known, is_monitor: 1 }] }),
  );
});
