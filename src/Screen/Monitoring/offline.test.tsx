/*
 * Opens twelve monitoring screens while every request fails for want of a network, and expects
 * each to say so instead of claiming that there is no data. One table of screens and one set of
 * params serve them all.
 */
import { screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { changeLanguage } from '../../i18n/i18n';
import { openScreen } from '../../testing/openScreen';
import { NETWORK_ERROR } from '../../utils/isNetworkFailure';
import HealthIndexReport from './contractOnly/HealthIndexReport';
import SettingParameter from './contractOnly/SettingParameter';
import Pacs from './imaging/Pacs';
import TestReport from './labResults/TestReport';
import TestReportDetail from './labResults/TestReportDetail';
import Medicine from './medicine/Medicine';
import AddSymptom from './symptoms/AddSymptom';
import SettingSymptoms from './symptoms/SettingSymptoms';
import Symptoms from './symptoms/Symptoms';
import SettingVitalSigns from './vitals/SettingVitalSigns';
import VitalSignDetail from './vitals/VitalSignDetail';
import VitalSigns from './vitals/VitalSigns';

jest.mock('../../Components/pictures/ZoomArea', () => ({ ZoomArea: () => null }));
jest.spyOn(Alert, 'alert').mockImplementation(() => {});

/**
 * Whatever property is read from the proxy is a function that rejects, so a screen's requests fail
 * without being named here.
 */
const noNetwork = new Proxy({}, { get: () => () => Promise.reject({ message: NETWORK_ERROR }) });

/**
 * Holds together what the different screens read from their routes.
 */
const params = {
  person_diseases_id: 9,
  person_id: 7,
  person_test_result_id: 1,
  bigItem: { code: 'spo2', name: 'SpO₂', unit: '%', person_id: 7, stat: {} },
  type: 'spo2',
  startDate: '2026-03-01',
  endDate: '2026-03-08',
};

it.each(
  Object.entries({
    Medicine,
    HealthIndexReport,
    SettingParameter,
    AddSymptom,
    SettingSymptoms,
    Symptoms,
    Pacs,
    TestReport,
    TestReportDetail,
    SettingVitalSigns,
    VitalSignDetail,
    VitalSigns,
  }),
)('%s says that there is no network, and not that there is nothing', async (_, Screen) => {
  await changeLanguage('en');
  await openScreen(Screen, noNetwork, params);
  expect(screen.getAllByText('Please check your network').length).toBeGreaterThan(0);
  // The pattern wants "no" as a whole word, in capitals or not: "No side effect" would fail the
  // test, while "not" and "network" don't match.
  expect(screen.queryByText(/\bno\b|There is no data/i)).toBeNull();
});
