import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import type { PersonDisease } from '../../../api/records/carePlans';
import { changeLanguage } from '../../../i18n/i18n';
import { openScreen, refusal } from '../../../navigation/openScreen';
import { showToast } from '../../../utils/showToast';
import CarePlanEdit from './CarePlanEdit';

jest.mock('../../../utils/showToast', () => ({ showToast: jest.fn() }));
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
const toasts = () => jest.mocked(showToast).mock.calls.map(([, , text]) => text);

const careplan = { id: 9, person_id: 7, diseases_name: 'Gout' } as PersonDisease;

it('keeps what was typed when saving fails, and saves once', async () => {
  await changeLanguage('en');
  const updateCarePlan = jest.fn().mockRejectedValueOnce(refusal(500));
  const { openRoute } = await openScreen(CarePlanEdit, { updateCarePlan }, { careplan });
  const treatment = () => screen.getByLabelText('Treatment');
  const update = () => fireEvent.press(screen.getByRole('button', { name: 'Update' }));

  fireEvent.changeText(treatment(), 'Allopurinol');
  await act(async () => update());
  expect(toasts()).toEqual(['Health record update failed']);
  expect(treatment().props.value).toBe('Allopurinol');

  updateCarePlan.mockResolvedValue({ status: 200, data: {} });
  await act(async () => {
    update();
    update();
  });
  expect(updateCarePlan).toHaveBeenCalledTimes(2);
  expect(updateCarePlan).toHaveBeenLastCalledWith(
    expect.objectContaining({ id: 9, person_id: 7, diseases_previous_cure: 'Allopurinol' }),
  );
  expect(toasts().at(-1)).toBe('Health record updated successfully');
  expect(alert).not.toHaveBeenCalled();
  expect(openRoute()).toBe('Before');
});
