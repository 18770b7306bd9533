/*
 * Tests the two care plan lists with faked server calls: an opened plan looks read at once, and
 * the notice about an outdated list outlasts a return to the tab. Navigation is mocked, so a press
 * leaves the list on the screen, where its rows can be checked afterwards.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { reload } from '../../api/reload';
import { changeLanguage } from '../../i18n/i18n';
import { navigate } from '../../navigation/navigationService';
import { setResetHeaderCustom } from '../../store/actions';
import { store } from '../../store/store';
import { envelope, openScreen } from '../../testing/openScreen';
import { FontPicker } from '../../utils/FontPicker';
import CareplanListNew from './CareplanListNew';
import CareplanListNewFromChat from './CareplanListNewFromChat';
import { CAREPLANS } from './queries';

jest.mock('../../navigation/navigationService', () => ({ navigate: jest.fn() }));

/**
 * With `doctor_read` null the plan counts as unread, and its name is bold until it is opened.
 */
const plan = (id: number, name: string) => ({
  id,
  person_id: 7,
  person: { name },
  diseases_name: '',
  treatment_summary: '',
  doctor_read: null,
  sign: { id: 1, health_flag: 1, diary_flag: 0, document_flag: 0 },
});

it('shows an opened plan as read at once, whatever becomes of the message to the server', async () => {
  await changeLanguage('en');
  const data = [plan(1, 'Hoa'), plan(2, 'An')];
  const getCarePlanList = async () => envelope({ data, current_page: 1, last_page: 1 });
  // The message to the server fails, so the read look can only come from the app itself.
  const readPersonDiseases = jest.fn().mockRejectedValue({ message: 'Network Error' });
  await openScreen(
    CareplanListNewFromChat,
    { getCarePlanList, readPersonDiseases },
    { person_id: '' },
  );
  expect(screen.getAllByText('Not updated yet')).toHaveLength(2);

  await act(async () => fireEvent.press(screen.getByText('Hoa')));
  expect(readPersonDiseases).toHaveBeenCalledWith(1);
  expect(navigate).toHaveBeenCalledWith('CareplanParticipatingDetail', {
    person_diseases_id: 1,
    person_id: 7,
  });
  // By now the failure has arrived and hasn't undone the change; the plan that wasn't pressed
  // stays bold.
  expect(screen.getByText('Hoa')).toHaveStyle({ fontFamily: FontPicker.Inter.medium });
  expect(screen.getByText('An')).toHaveStyle({ fontFamily: FontPicker.Inter.bold });
});

it('goes on saying that it may lack a new plan when the doctor comes back to it or opens another one', async () => {
  await changeLanguage('en');
  const getCarePlanList = jest.fn(async () => envelope({ data: [plan(1, 'Hoa')], last_page: 1 }));
  const readPersonDiseases = async () => {};
  await openScreen(CareplanListNew, { getCarePlanList, readPersonDiseases });
  jest.useFakeTimers();
  // This promise never settles, so the reload below hangs and the three seconds bring up the
  // notice.
  getCarePlanList.mockReturnValue(new Promise(() => {}));
  await act(async () => {
    void reload(CAREPLANS);
    await jest.advanceTimersByTimeAsync(3000);
  });
  screen.getByText(/may be out of date/);
  // Forgets the earlier calls, so the last check counts only what the return and the press cause.
  getCarePlanList.mockClear();
  // The same signal that `CareplanListNew` takes for a return from another tab.
  await act(async () => store.dispatch(setResetHeaderCustom()));
  await act(async () => fireEvent.press(screen.getByText('Hoa')));
  screen.getByText(/may be out of date/);
  // What is on its way isn't asked for once more.
  expect(getCarePlanList).not.toHaveBeenCalled();
  jest.useRealTimers();
});
