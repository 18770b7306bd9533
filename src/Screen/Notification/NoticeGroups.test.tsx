/*
 * Follows a doctor through both tabs, from a capped count of notices to the topics of one patient.
 * The list of patients fails once and then loads, so the test covers the way back from an error
 * too.
 */
import { screen } from '@testing-library/react-native';
import { changeLanguage } from '../../i18n/i18n';
import { navigate } from '../../navigation/navigationService';
import { envelope, openScreen, refusal } from '../../testing/openScreen';
import { press } from '../../testing/press';
import NoticeGroups from './NoticeGroups';

jest.mock('../../navigation/navigationService', () => ({ navigate: jest.fn() }));

beforeEach(() => changeLanguage('en'));

it('leads to what a patient has written', async () => {
  const hoa = { id: 20001, user_id: 3001, name: 'Hoa', avatar: null };
  const rows = [{ ...hoa, unread_topics: 2, latest_comment: null }];
  // Only the first request is refused; the default answer set below serves the one after "Reload".
  const getListPatient = jest.fn().mockRejectedValueOnce(refusal(500));
  getListPatient.mockResolvedValue(envelope({ data: rows, current_page: 1, last_page: 1 }));
  const getBadgeNotiInApp = async () => envelope([{ type: 'circle', count: 120 }]);
  await openScreen(NoticeGroups, { getListPatient, getBadgeNotiInApp });
  expect(screen.getByText('99+')).toBeOnTheScreen();

  await press('tab', 'Messages');
  // A failed request must not look like an empty list.
  expect(screen.queryByText('No message')).toBeNull();
  await press('button', 'Reload');
  expect(screen.getByText('2')).toBeOnTheScreen();
  expect(screen.getByText('No time')).toBeOnTheScreen();
  await press('button', 'Hoa');
  // The patient's `id` travels on as `person_id`, beside the separate `user_id`.
  expect(navigate).toHaveBeenCalledWith('PatientTopic', {
    name: 'Hoa',
    person_id: 20001,
    user_id: 3001,
    avatar: null,
  });
});
