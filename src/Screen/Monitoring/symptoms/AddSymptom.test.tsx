import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { envelope, openScreen, refusal } from '../../../navigation/openScreen';
import { showToast } from '../../../utils/showToast';
import AddSymptom from './AddSymptom';

jest.mock('../../../utils/showToast', () => ({ showToast: jest.fn() }));
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});

const symptom = (id: number, symptom_name: string | null, has_symptom?: 0 | 1) => ({
  id,
  symptom_name,
  symptom: null,
  symptom_cate_id: null,
  person_symptom_value: has_symptom === undefined ? [] : [{ has_symptom, description: 'Before' }],
});

const press = (role: 'button' | 'checkbox', name: string | RegExp) =>
  act(async () => {
    fireEvent.press(screen.getByRole(role, { name }));
  });

it("keeps a day's answers when one can't be saved, and leaves once all are", async () => {
  await changeLanguage('en');
  const updateSymptom = jest
    .fn()
    .mockResolvedValue(envelope(null))
    .mockRejectedValueOnce(refusal(500));
  const rows = [symptom(1, 'Dizzy', 1), symptom(2, 'Thirsty', 0), symptom(3, null)];
  const { openRoute } = await openScreen(
    AddSymptom,
    { getPersonSymptomValue: async () => envelope({ data: rows }), updateSymptom },
    { person_diseases_id: 9, person_id: 7 },
  );
  expect(screen.getByLabelText('Dizzy: Description').props.value).toBe('Before');
  expect(screen.queryByLabelText('Thirsty: Description')).toBeNull();
  await press('checkbox', 'Thirsty');
  fireEvent.changeText(screen.getByLabelText('Thirsty: Description'), 'Three litres');

  await press('button', 'Update');
  expect(updateSymptom).toHaveBeenCalledTimes(3);
  expect(alert).toHaveBeenCalledTimes(1);
  expect(showToast).not.toHaveBeenCalled();
  expect(screen.getByLabelText('Thirsty: Description').props.value).toBe('Three litres');

  await press('button', 'Update');
  const sent = updateSymptom.mock.calls.slice(3).map(([body]) => body);
  expect(sent.map((body) => [body.person_symptom_id, body.has_symptom, body.description])).toEqual([
    [1, 1, 'Before'],
    [2, 1, 'Three litres'],
    [3, 0, ''],
  ]);
  expect(showToast).toHaveBeenCalledTimes(1);
  expect(openRoute()).toBe('Before');
});
