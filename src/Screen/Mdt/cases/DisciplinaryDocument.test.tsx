/*
 * Checks the list of a case's files with a stubbed server: whose files the header says they are,
 * and which viewer a pressed file opens.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { envelope, openScreen } from '../../../testing/openScreen';
import DisciplinaryDocument from './DisciplinaryDocument';

/**
 * Jest lifts jest.mock above the imports and lets its factory use outer variables only if their
 * names begin with "mock".
 */
const mockViewer = jest.fn((_: object) => null);
jest.mock('../../../Components/pictures/PictureViewer', () => ({
  PictureViewer: (props: object) => mockViewer(props),
}));

/**
 * The first page is also the last, so there is no second one to load.
 */
const pageOf = (file: object) => async () =>
  envelope({ data: [{ id: 1, ...file }], current_page: 1, last_page: 1 });

it('files that are opened from a slide say whose they are', async () => {
  await changeLanguage('en');
  const disease = { id: 3, status: 0, patient_name: 'Hoa', patient_gender: 2 };
  const requests = {
    getMdtRoomDiseaseAttachment: pageOf({ type: 1, name: 'Glucose diary' }),
    // Only the id is passed here, so the patient's name has to come from this request.
    getMdtRoomDiseaseDetail: async () => envelope(disease),
  };
  await openScreen(DisciplinaryDocument, requests, { type: 1, diseaseId: 3 });
  screen.getByText('Glucose diary');
  screen.getByText('Hoa (Female)');
});

it('a photo among the studies opens here, though its link is signed', async () => {
  // The slash and dot after the question mark would mislead a check that takes the extension from
  // the end of the link.
  const url = 'https://store.test/ban-chan.jpg?Signature=b/c.d';
  const requests = { getMdtRoomDiseaseAttachment: pageOf({ type: 3, name: 'Foot', url }) };
  await openScreen(DisciplinaryDocument, requests, { type: 3, diseaseId: 3, diseaseItem: {} });
  fireEvent.press(screen.getByText('Foot'));
  expect(mockViewer).toHaveBeenCalledWith(expect.objectContaining({ pictures: [url] }));
});
