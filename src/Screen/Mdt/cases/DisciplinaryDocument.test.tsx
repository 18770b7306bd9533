import { screen } from '@testing-library/react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { envelope, openScreen } from '../../../testing/openScreen';
import DisciplinaryDocument from './DisciplinaryDocument';

jest.mock('../../../Components/pictures/PictureViewer', () => ({ PictureViewer: () => null }));

it('files that are opened from a slide say whose they are', async () => {
  await changeLanguage('en');
  const files = {
    data: [{ id: 1, type: 1, name: 'Glucose diary' }],
    current_page: 1,
    last_page: 1,
  };
  const disease = { id: 3, status: 0, patient_name: 'Hoa', patient_gender: 2 };
  const requests = {
    getMdtRoomDiseaseAttachment: async () => envelope(files),
    getMdtRoomDiseaseDetail: async () => envelope(disease),
  };
  await openScreen(DisciplinaryDocument, requests, { type: 1, diseaseId: 3 });
  screen.getByText('Glucose diary');
  screen.getByText('Hoa (Female)');
});
