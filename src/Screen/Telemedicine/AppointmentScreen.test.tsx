/*
 * Runs the list of appointments and its sheet of actions against made-up answers of the server and
 * checks what is drawn and where a tap leads. Navigation is a mock, so a tap is judged by the
 * route name and the params it hands over.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { changeLanguage } from '../../i18n/i18n';
import { navigate } from '../../navigation/navigationService';
import { setAuthStack } from '../../store/actions';
import { store } from '../../store/store';
import { envelope, openScreen } from '../../testing/openScreen';
import { press } from '../../testing/press';
import AppointmentScreen from './AppointmentScreen';
import { AppointmentActionSheet } from './contractOnly/AppointmentActionSheet';

jest.mock('../../navigation/navigationService', () => ({ navigate: jest.fn(), goBack: jest.fn() }));

beforeEach(async () => {
  await changeLanguage('en');
  store.dispatch(setAuthStack({ doctorID: 501 } as never));
});

it('lists the appointments under their days and opens one', async () => {
  // The place is filled in for both methods, so its absence from a row is the row's own decision.
  const appointment = (id: number, patient_name: string, time: string, method: number) => ({
    id,
    patient_name,
    time,
    method,
    appt: { method },
    location: `Room ${id}, 58 Võ Văn Tần`,
  });
  await openScreen(AppointmentScreen, {
    getWorkspaceAppointmentIncomming: async () =>
      envelope([
        appointment(1, 'Hoa', '2030-03-05T22:00:00Z', 2),
        appointment(2, 'Minh', '2030-03-06T09:30:00Z', 1),
      ]),
  });
  expect(screen.getByText('05/03 Tuesday')).toBeOnTheScreen();
  // The hour is shown as the reply writes it. Moved to +07:00 it would be 05:00 on 06/03, and both
  // visits would fall under one day.
  expect(screen.getByText('22:00')).toBeOnTheScreen();
  expect(screen.getByText('06/03 Wednesday')).toBeOnTheScreen();
  expect(screen.getByText('Room 2, 58 Võ Văn Tần')).toBeOnTheScreen();
  // Visit 1 has method 2, the online one, so its row leaves out the place.
  expect(screen.queryByText(/^Room 1/)).toBeNull();
  await press('button', /Minh/);
  expect(navigate).toHaveBeenCalledWith('TelemedicineDetailScreen', { id: 2 });
});

it('says that there is nothing when the answer holds nothing', async () => {
  await openScreen(AppointmentScreen, {
    getWorkspaceAppointmentIncomming: async () => envelope(null),
  });
  expect(screen.getByText('There is no data yet')).toBeOnTheScreen();
});

it('leads on from the sheet of actions, and closes it', async () => {
  const onClose = jest.fn();
  await openScreen(() => <AppointmentActionSheet apptId={6} visible onClose={onClose} />, {});
  fireEvent.press(screen.getByRole('button', { name: 'Edit' }));
  expect(onClose).toHaveBeenCalled();
  expect(navigate).toHaveBeenCalledWith('AppointmentEditScreen', { id: 6 });
});
