import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { changeLanguage } from '../../i18n/i18n';
import { envelope, openScreen, refusal } from '../../navigation/openScreen';
import PatientAddScreen from './PatientAddScreen';

const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});

it('keeps what was typed when the back end refuses, and adds the patient once', async () => {
  await changeLanguage('en');
  const postNewPatient = jest.fn().mockRejectedValueOnce(refusal(422));
  const { openRoute } = await openScreen(PatientAddScreen, { postNewPatient });
  const add = () => fireEvent.press(screen.getByRole('button', { name: 'Add contact' }));
  fireEvent.changeText(screen.getByLabelText('Fullname'), 'Lý Thị Mơ');
  fireEvent.changeText(screen.getByLabelText('Phone Number'), '0912345678');
  await act(async () => add());
  expect(alert.mock.calls).toEqual([
    ['Alert', expect.stringContaining('try again'), undefined, undefined],
  ]);
  expect(screen.getByLabelText('Fullname').props.value).toBe('Lý Thị Mơ');

  postNewPatient.mockResolvedValue(envelope({ id: 20100, name: 'Lý Thị Mơ' }));
  await act(async () => {
    add();
    add();
  });
  expect(postNewPatient).toHaveBeenCalledTimes(2);
  expect(openRoute()).toBe('Before');
});
