/*
 * Opens the history screen with one earlier entry and checks the names of its team and its
 * contact.
 */
import { screen } from '@testing-library/react-native';
import { openScreen } from '../../../testing/openScreen';
import CareplanHistoryDetail from './CareplanHistoryDetail';

it('says who was in the team then, and whom to call, whatever stands in the plan since', async () => {
  const careplan = {
    ...{ id: 7001, created_at: '2026-03-05T02:00:00.000Z' },
    ...{ contact_name: 'Phạm Văn Hùng', contact_phone: '0908111222' },
    care_team: {
      care_team_doctor: [
        { role: 1, doctor: { user_id: 1001, name: 'Minh Anh' } },
        { role: 2, doctor: { name: 'Bích Ngọc' } },
        { role: 2, is_accepted: 0, doctor: { name: 'Trọng Nghĩa' } },
      ],
    },
  };
  await openScreen(CareplanHistoryDetail, {}, { careplan });
  // getByText throws unless exactly one text matches, so each lookup is itself the check. Both
  // supporters share a row, and only the one with is_accepted 0 has something in brackets.
  for (const text of ['Minh Anh', /^Bích Ngọc, Trọng Nghĩa \(.+\)$/, 'Phạm Văn Hùng', '0908111222'])
    screen.getByText(text);
});
