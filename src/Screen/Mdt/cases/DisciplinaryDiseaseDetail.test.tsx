/*
 * Opens the same case twice, to check that the screen starts from the case it is given and then
 * follows the server's answer.
 */
import { act, screen } from '@testing-library/react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { envelope, openScreen } from '../../../testing/openScreen';
import DisciplinaryDiseaseDetail from './DisciplinaryDiseaseDetail';

it('a case that is opened again says at once what its list says, and then whether it is gone', async () => {
  await changeLanguage('en');
  const patient = { patient_name: 'Hoa', patient_gender: 2, patient_birthday: '1960-05-07' };
  const disease = { ...patient, id: 3, status: 0, patient_diagnostic: 'Gout' };
  const getMdtRoomDiseaseDetail = jest.fn(async () => envelope(disease as object | null));
  const params = { disease };
  const { goBack, openAnew } = await openScreen(
    DisciplinaryDiseaseDetail,
    { getMdtRoomDiseaseDetail },
    params,
  );
  screen.getByText('Gout');
  screen.getByText(/^Hoa \(\d+ .+ - Female\)$/);
  // In the header, which doesn't scroll away
  screen.getByText(/^Hoa \(Female - \d+ .+\)$/);
  await goBack();

  // The diagnosis changes between the visits, so "Sepsis" can't be left over from the first one.
  params.disease = { ...disease, patient_diagnostic: 'Sepsis' };
  // Holding the answer back proves that the text comes from the params, before the server has said
  // anything.
  const answer = Promise.withResolvers<ReturnType<typeof envelope>>();
  getMdtRoomDiseaseDetail.mockReturnValue(answer.promise as never);
  await openAnew();
  screen.getByText('Sepsis');
  // An answer without a case must replace the one on show.
  await act(async () => answer.resolve(envelope(null)));
  screen.getByText('No case');
});
