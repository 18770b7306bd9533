/*
 * Opens the document screen with a faked server and various params, then checks when it requests,
 * when it alerts and what a press on a row does. Alerts, downloads and the zoom area are replaced,
 * so results are read from recorded calls and from the buttons on screen.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { envelope, openScreen, refusal } from '../../../testing/openScreen';
import { downloadFile } from '../../../utils/files/downloadFile';
import BaseDocument from './BaseDocument';

// Jest lifts these mocks above the imports, so the screen is loaded with the replacements already
// in place.
jest.mock('../../../Components/pictures/ZoomArea', () => ({ ZoomArea: () => null }));
jest.mock('../../../utils/files/downloadFile', () => ({ downloadFile: jest.fn() }));
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
/**
 * Takes the second argument of Alert.alert, the message, and skips the title.
 */
const alerts = () => alert.mock.calls.map(([, text]) => text);

/**
 * rest comes last and so overrides the defaults, as with type 1 or an empty content below.
 */
const document = (id: number, link: string | null, rest: object = {}) => ({
  id,
  type: 5,
  content: `Document ${id}`,
  link,
  created_at: '2026-03-05T01:00:00Z',
  ...rest,
});
const place = { person_id: 7, person_diseases_id: 9 };
const getCarePlanDocument = jest.fn();

/**
 * Throws unless exactly one button matches, so each press also proves that its row is there.
 */
const row = (name: RegExp) => screen.getByRole('button', { name });

// The default answer is one document; a test that needs another outcome queues it in front.
beforeEach(async () => {
  getCarePlanDocument.mockResolvedValue(envelope({ data: [document(1, 'a.pdf')] }));
  await changeLanguage('en');
});

// The numbers are requests, alerts and rows. An empty list next to both ids still leads to a
// request, while an empty list alone causes neither a request nor an alert.
it.each([
  ['the ids alone', place, 1, 0, 1],
  ['the ids and an empty list', { ...place, documents: [] }, 1, 0, 1],
  ['documents', { ...place, documents: [document(1, 'a'), document(2, 'b')] }, 0, 0, 2],
  ['an empty list alone', { documents: [] }, 0, 0, 0],
  ['one id alone', { person_id: 7 }, 0, 1, 0],
])('given %s', async (_, params, requests, said, rows) => {
  await openScreen(BaseDocument, { getCarePlanDocument }, params);
  expect(getCarePlanDocument).toHaveBeenCalledTimes(requests);
  expect(alerts()).toHaveLength(said);
  expect(screen.queryAllByRole('button', { name: /Document/ })).toHaveLength(rows);
});

it('asks again when the documents don’t load', async () => {
  // Fails the first request only; the reload gets the default answer.
  getCarePlanDocument.mockRejectedValueOnce(refusal(500));
  await openScreen(BaseDocument, { getCarePlanDocument }, place);
  await act(async () => fireEvent.press(row(/Reload/)));
  expect(row(/Document 1/)).toBeOnTheScreen();
  expect(getCarePlanDocument).toHaveBeenLastCalledWith(7, { person_diseases_id: 9 });
});

it('shows a picture, downloads a file once and says when there is none', async () => {
  const uploaders = { doctor: { name: 'Binh' }, person: { name: 'An' } };
  const documents = [
    document(1, 'x.png', { type: 1, ...uploaders }),
    document(2, 'b c.XLS', { content: '' }),
    document(3, null),
  ];
  // Never settles, so the first download is still running at the second press, which must then
  // start nothing.
  jest.mocked(downloadFile).mockReturnValue(new Promise(() => {}));
  await openScreen(BaseDocument, {}, { documents });

  expect(screen.getByText('Health records')).toBeOnTheScreen();
  expect(screen.getByText(/Binh/)).toBeOnTheScreen();
  fireEvent.press(row(/Document 1/));
  fireEvent.press(row(/Close/));
  // Proves that the viewer is gone, since its close button went with it.
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull();

  // The row without content is found by its substitute text. Two presses must yield one address,
  // with the space and the capitals of the link unchanged.
  fireEvent.press(row(/No content/));
  fireEvent.press(row(/No content/));
  expect(jest.mocked(downloadFile).mock.calls.map(([url]) => url)).toEqual([
    expect.stringMatching(/storage\/b c\.XLS$/),
  ]);

  // Without a link there is nothing to show or download, so the press ends in an alert.
  fireEvent.press(row(/Document 3/));
  expect(alerts()).toHaveLength(1);
});
