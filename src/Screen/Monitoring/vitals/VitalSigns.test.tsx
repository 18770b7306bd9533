import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { envelope, openScreen, refusal } from '../../../testing/openScreen';
import VitalSigns from './VitalSigns';

// It measures its rows, which nothing does here.
jest.mock('@shopify/flash-list', () => ({ FlashList: require('react-native').FlatList }));
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
const press = (name: string, times = 1) =>
  act(async () => {
    const button = screen.getByRole('button', { name });
    for (let time = 0; time < times; time += 1) fireEvent.press(button);
  });

it('keeps a value that was refused, and stores it once in spite of a double tap', async () => {
  await changeLanguage('en');
  const sign = { code: 'huyet_ap', name: 'Blood pressure', unit: 'mmHg', is_monitor: 1 };
  const updatePersonStatValues = jest
    .fn()
    .mockRejectedValueOnce(refusal(500))
    .mockResolvedValue(envelope(null));
  await openScreen(
    VitalSigns,
    {
      // The tile was faster than the plan.
      getCarePlanDetail: async () => envelope({ id: 9, person_id: 7 }),
      getSettingMonitor: async () => envelope({ data: [sign] }),
      getPersonStats: async () => envelope([]),
      updatePersonStatValues,
    },
    { person_diseases_id: 9 },
  );
  expect(screen.getByText('--')).toBeOnTheScreen();
  await press('Add: Blood pressure');
  fireEvent.changeText(screen.getByLabelText('Systolic'), '120 ');
  await press('Save');
  expect(updatePersonStatValues).not.toHaveBeenCalled();
  fireEvent.changeText(screen.getByLabelText('Diastolic'), '80');

  await press('Save');
  expect(alert).toHaveBeenCalledTimes(1);
  expect(screen.getByLabelText('Systolic').props.value).toBe('120');
  await press('Save', 2);
  expect(updatePersonStatValues).toHaveBeenCalledTimes(2);
  expect(updatePersonStatValues).toHaveBeenLastCalledWith(7, {
    values: [
      {
        code: 'huyet_ap',
        value: '120/80',
        created_at: expect.stringMatching(/^\d\d:\d\d \d\d-\d\d-\d{4}$/),
      },
    ],
  });
  expect(screen.queryByLabelText('Systolic')).toBeNull();
});
