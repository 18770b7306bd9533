import { act, fireEvent, screen } from '@testing-library/react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { envelope, openScreen } from '../../../testing/openScreen';
import SettingSymptoms from './SettingSymptoms';

/** The button of the page, and then that of the sheet above it */
const pressAdd = () =>
  act(async () => {
    const [button] = screen.getAllByRole('button', { name: 'Add' }).reverse();
    if (button) fireEvent.press(button);
  });

it('watches a symptom once, though the answer to the first try got lost', async () => {
  await changeLanguage('en');
  const stored: { id?: number }[] = [];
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
  expect(screen.getByPlaceholderText('Symptom').props.value).toBe('Cough');
  expect(screen.getByRole('checkbox', { name: 'Cough' })).toBeTruthy();

  await pressAdd();
  expect(screen.queryByPlaceholderText('Symptom')).toBeNull();
  expect(screen.getAllByRole('checkbox', { name: 'Cough' })).toHaveLength(1);
});
