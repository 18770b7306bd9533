/*
 * Runs the three lab result screens against a faked back end. The list is checked by the routes
 * and parameters it navigates with, the detail screen by what stays visible when one of its two
 * requests fails. Dates are expected as the hospital's clock shows them.
 */
import { screen } from '@testing-library/react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { navigate } from '../../../navigation/navigationService';
import { envelope, openScreen, refusal } from '../../../testing/openScreen';
import { press } from '../../../testing/press';
import TestReport from './TestReport';
import TestReportDetail from './TestReportDetail';
import TestReportDocument from './TestReportDocument';

jest.mock('../../../Components/pictures/ZoomArea', () => ({ ZoomArea: () => null }));
// The rest of the module stays real; navigate and push are replaced so that a press is recorded
// and no other screen opens.
jest.mock('../../../navigation/navigationService', () => ({
  ...jest.requireActual('../../../navigation/navigationService'),
  navigate: jest.fn(),
  push: jest.fn(),
}));

/**
 * 01:00 UTC falls on the same day at the hospital, hence 05/03/2024 below.
 */
const created_at = '2024-03-05T01:00:00Z';
const page = (data: object[]) =>
  envelope({ data, current_page: 1, last_page: 1, total: data.length });

beforeEach(() => changeLanguage('en'));

// The second result has an empty pac object, which is enough to lock its card. The documents cover
// a link with files, one with an empty list and one that isn't JSON.
it('opens results and documents by what they hold', async () => {
  const result = { created_at, created_by: null, pac: null };
  const document = { created_at, updated_at: created_at, link: 'a.png' };
  const files = [{ id: 1, title: 'Page 1', updated_at: created_at }];
  await openScreen(
    TestReport,
    {
      getTestResult: async () =>
        page([
          { ...result, id: 1, test_result_name: null },
          { ...result, id: 2, test_result_name: 'Broken', pac: {} },
        ]),
      getCarePlanDocument: async () =>
        page([
          {
            ...document,
            id: 1,
            name: 'Set',
            document_link: JSON.stringify({ document_link: files }),
          },
          { ...document, id: 2, name: 'Empty set', document_link: '{"document_link":[]}' },
          { ...document, id: 3, name: 'Plain', document_link: 'pending' },
        ]),
    },
    { person_diseases_id: 9, person_id: 7 },
  );
  expect(screen.getAllByText("Can't process the document")).toHaveLength(1);
  await press('button', /Broken/);
  expect(navigate).not.toHaveBeenCalled();
  // One date for each of the two cards, the locked one included.
  expect(screen.getAllByText('05/03/2024')).toHaveLength(2);
  await press('button', /No test name/);
  // The card of an unnamed result says "No test name", whereas the next screen gets "Test" as its
  // title.
  const params = { person_diseases_id: 9, person_test_result_id: 1, title: 'Test' };
  expect(navigate).toHaveBeenLastCalledWith('TestReportDetail', params);

  await press('tab', /Document/);
  await press('button', /^Set/);
  expect(navigate).toHaveBeenLastCalledWith('TestReportDocument', {
    documentName: 'Set',
    data: files,
  });
  await press('button', /^Empty set/);
  expect(navigate).toHaveBeenLastCalledWith('TestReportDocument', {
    documentName: 'Empty set',
    data: [],
  });
  // "pending" can't be read as a list of files, so the document opens as a picture instead.
  await press('button', /^Plain/);
  expect(navigate).toHaveBeenCalledWith('ImageViewer', expect.objectContaining({ title: 'Plain' }));
});

it('lists all files of a document, also those without a number', async () => {
  // The files have no id, and both share one url, so neither could serve as a row key.
  const data = ['Page 1', 'Page 2'].map((title) => ({ title, url: 'https://a.test/a.pdf' }));
  await openScreen(TestReportDocument, {}, { documentName: 'Set', data });
  expect(screen.getAllByText(/^Page/)).toHaveLength(2);
});

it('shows the values of a result whose pictures don’t load, until they do', async () => {
  // The first request for the pictures fails and the later ones succeed, so Reload has something
  // to bring back.
  const getTestResultDocument = jest
    .fn()
    .mockRejectedValueOnce(refusal(500))
    .mockResolvedValue(
      envelope({ document: [{ link: 'a.png', content: null, created_at: null }] }),
    );
  const value = { test_name: 'WBC', test_value: 2.9, test_unit: '10<sup>9</sup>/L' };
  await openScreen(
    TestReportDetail,
    {
      getPersonTestResult2: async () =>
        page([
          { ...value, lower_threshold: 3.5, upper_threshold: 5.1 },
          { test_name: 'CRP', test_value: 4, test_unit: 'mg/L', upper_threshold: 5 },
        ]),
      getTestResultDocument,
    },
    { person_diseases_id: 9, person_test_result_id: 1, title: 'Test' },
  );
  // 2.9 lies below 3.5, so the letter L follows the value.
  expect(screen.getByText('2.9L')).toBeOnTheScreen();
  // The tags are gone and the unit is short enough to stay unbroken; a hidden break after the
  // stroke would make this text differ.
  expect(screen.getByText('10⁹/L')).toBeOnTheScreen();
  // CRP has no lower threshold, so its range is written from 0.
  expect(screen.getByText('0 - 5')).toBeOnTheScreen();
  await press('button', /Reload/);
  expect(screen.getByText('No content')).toBeOnTheScreen();
  // A picture without a date shows this placeholder.
  expect(screen.getByText('dd/mm/yyyy')).toBeOnTheScreen();
});

it('shows the pictures of a result whose values don’t load, and of which day it is', async () => {
  const pictures = [{ link: 'a.png', content: 'Ultrasound', created_at }];
  await openScreen(
    TestReportDetail,
    {
      getPersonTestResult2: () => Promise.reject(refusal(500)),
      getTestResultDocument: async () =>
        envelope({ created_at: '2024-03-03T18:00:00Z', document: pictures }),
      getCarePlanDetail: async () => envelope({ id: 9, person: { name: 'Hoa' } }),
    },
    { person_diseases_id: 9, person_test_result_id: 1, title: 'Test' },
  );
  // 18:00 UTC on the 3rd is already the 4th at the hospital.
  expect(screen.getByText('04/03/2024 • Hoa')).toBeOnTheScreen();
  // getByRole throws on a second match, so this also proves that there is a single Reload button.
  expect(screen.getByRole('button', { name: 'Reload' })).toBeOnTheScreen();
  await press('button', 'Ultrasound');
  // It covers the header, which names her.
  expect(screen.getByText('Hoa')).toBeOnTheScreen();
});
