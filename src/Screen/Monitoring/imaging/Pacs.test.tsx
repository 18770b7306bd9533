/*
 * Checks that two tries of one study with different statuses can stand in the list together.
 */
import { screen } from '@testing-library/react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { envelope, openScreen } from '../../../testing/openScreen';
import Pacs from './Pacs';

it('lists a study beside an earlier try to store it', async () => {
  await changeLanguage('en');
  const study = { accession: 'CT-1', name: 'CT' };
  // Accession and name are the same, so the status alone keeps the row keys apart.
  const data = [
    { ...study, status: 2 },
    { ...study, status: 3 },
  ];
  const getFilePACS = async () => envelope({ data, current_page: 1, last_page: 1, total: 2 });
  await openScreen(Pacs, { getFilePACS }, { person_diseases_id: 9 });
  expect(screen.getByText('Finish')).toBeOnTheScreen();
});
