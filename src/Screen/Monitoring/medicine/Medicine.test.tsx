/*
 * Runs the Medicine screen against faked server calls and checks both of its tabs: the paged list
 * of medicines, and the prescriptions with the sheet that uploads them. A test hands its requests
 * to `openScreen` as mocks, goes to the document tab if it needs the sheet, and then presses
 * labelled controls and looks at texts, alerts and calls. Navigation, `tell`, the form data and
 * both pickers are mocked for the whole file. `getPersonMedicine` and the alert spy are shared
 * between the tests, while drafts, language and the document picker are set up again before each
 * one.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { navigate } from '../../../navigation/navigationService';
import { drafts } from '../../../session/drafts';
import { setAuthStack } from '../../../store/actions';
import { store } from '../../../store/store';
import { envelope, openScreen, refusal } from '../../../testing/openScreen';
import { press } from '../../../testing/press';
import { showDocumentPicker } from '../../../utils/files/showDocumentPicker';
import { showNewImagePicker } from '../../../utils/pictures/showNewImagePicker';
import { tell } from '../../../utils/tell';
import Medicine from './Medicine';

jest.mock('../../../navigation/navigationService', () => ({
  ...jest.requireActual('../../../navigation/navigationService'),
  navigate: jest.fn(),
}));
jest.mock('../../../utils/tell', () => ({ tell: jest.fn() }));
// Hands the parts back as they are, so that an upload can be compared with a plain list of names
// and values.
jest.mock('../../../utils/files/formData', () => ({ formDataOf: async (parts: unknown) => parts }));
jest.mock('../../../utils/files/showDocumentPicker');
jest.mock('../../../utils/pictures/showNewImagePicker');
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
/**
 * The second argument of `Alert.alert` is the message, so this lists the messages in the order in
 * which they were shown.
 */
const alerts = () => alert.mock.calls.map(([, text]) => text);

const openTab = (name: string | RegExp) =>
  act(async () => {
    // Inside the async `act`, promises that the newly shown tab starts can settle before the test
    // looks at it.
    fireEvent.press(screen.getByRole('tab', { name }));
  });

const medicine = (id: number) => ({
  id,
  name: `Medicine ${id}`,
  created_at: '2026-03-05T01:00:00Z',
});
/**
 * `total` falls back to the number of rows on this page, so a test with several pages has to give
 * it: one row on page 1 of 2 needs a total of 2.
 */
const page = (data: object[], current_page = 1, last_page = 1, total = data.length) =>
  envelope({ data, current_page, last_page, total });

const file = { name: 'scan.pdf', uri: 'file:///scan.pdf', type: 'application/pdf' } as const;

beforeEach(async () => {
  // Entries outlive the screen they were made on, so what one test typed could fill the sheet of
  // the next.
  drafts.forget();
  await changeLanguage('en');
  // The picker answers at once with the same file. It adds a `category`, which is why the upload
  // is checked with `objectContaining(file)`.
  jest
    .mocked(showDocumentPicker)
    .mockImplementation(async (onPicked) => onPicked({ ...file, category: 'document' }));
});

const getPersonMedicine = jest.fn();

it('counts all medicines, loads them page by page and names what is not known', async () => {
  getPersonMedicine
    .mockResolvedValueOnce(
      page([{ ...medicine(1), amount: 2, doctor_note: '<p>With food</p>' }], 1, 2, 2),
    )
    .mockResolvedValueOnce(page([medicine(2)], 2, 2, 2));
  // The tile was faster than the plan.
  const getCarePlanDetail = jest.fn().mockResolvedValue(envelope({ id: 9, person_id: 7 }));
  // With neither a patient nor a plan in the params, the patient has to come from
  // `getCarePlanDetail`; that is where the 7 in both calls below is from.
  await openScreen(
    Medicine,
    { getPersonMedicine, getCarePlanDetail },
    { person_diseases_id: 9, person_id: undefined, carePlan: undefined },
  );
  // One row is loaded and the tab says 2, so the number comes from the server's total and not from
  // the rows.
  expect(screen.getByRole('tab', { name: 'Medication list (2)' })).toBeOnTheScreen();
  // The medicine has no unit, so `amountOf` joins the 2, a space and an empty text.
  expect(screen.getByText('2 ')).toBeOnTheScreen();
  expect(screen.getByText('With food')).toBeOnTheScreen();
  expect(screen.getByText('No side effect')).toBeOnTheScreen();

  fireEvent(screen.getByText('Medicine 1'), 'endReached');
  expect(await screen.findByText('Medicine 2')).toBeOnTheScreen();
  expect(getPersonMedicine.mock.calls).toEqual([
    [7, { person_diseases_id: 9, limit: 20, page: 1 }],
    [7, { person_diseases_id: 9, limit: 20, page: 2 }],
  ]);
});

it('opens a prescription itself, also when the server lists files beside it', async () => {
  getPersonMedicine.mockResolvedValue(page([]));
  // The row has its own picture in `link`, and beside it a JSON text whose list of files is empty.
  // Pressing it must still open the viewer.
  const prescription = {
    id: 1,
    name: 'March',
    link: 'a.png',
    document_link: '{"document_link":[]}',
  };
  await openScreen(
    Medicine,
    { getPersonMedicine, getCarePlanDocument: async () => page([prescription]) },
    { person_diseases_id: 9, person_id: 7 },
  );
  await openTab('Document');
  await press('button', /^March/);
  expect(navigate).toHaveBeenCalledWith('ImageViewer', expect.objectContaining({ title: 'March' }));
});

/**
 * Opens the document tab with nothing in either list and brings up the upload sheet. Returns the
 * mock that lists the prescriptions, so that a test can count its calls or change its answer.
 */
const openSheet = async (uploadDocument: jest.Mock) => {
  getPersonMedicine.mockResolvedValue(page([]));
  const getCarePlanDocument = jest.fn().mockResolvedValue(page([]));
  await openScreen(
    Medicine,
    { getPersonMedicine, getCarePlanDocument, uploadDocument },
    { person_diseases_id: 9, person_id: 7 },
  );
  await openTab('Document');
  await press('button', 'Upload medication');
  return getCarePlanDocument;
};

it('keeps a refused prescription, sends it once and then shows it and its medicines', async () => {
  // The answers come in turn: a refusal whose message is shown as the server wrote it, a refusal
  // that leads to the general text, and then success.
  const uploadDocument = jest
    .fn()
    .mockRejectedValueOnce({ response: { status: 422, data: { message: 'Unreadable file' } } })
    .mockRejectedValueOnce(refusal(422))
    .mockResolvedValue({ status: 201, data: {} });
  const getCarePlanDocument = await openSheet(uploadDocument);
  const name = () => screen.getByLabelText('Prescription name');

  // The name is checked before the document: with both absent, the alert is about the name. Two
  // spaces pass as a name, so the next alert is about the document.
  await press('button', 'Save');
  fireEvent.changeText(name(), '  ');
  await press('button', 'Save');
  expect(alerts()).toEqual(['Please enter document name.', 'Please select a document.']);

  await press('button', 'Document');
  await press('button', 'Save');
  await press('button', 'Save');
  // The first two alerts came from the checks before sending, so they are cut off here.
  expect(alerts().slice(2)).toEqual(['Unreadable file', 'Error while uploading document']);
  expect(name().props.value).toBe('  ');

  // `mockClear` forgets the calls but keeps the answer, so the single call expected below is the
  // reload after the upload.
  getCarePlanDocument.mockClear();
  getPersonMedicine.mockResolvedValue(page([medicine(1)]));
  // Both presses hit the same element within one `act`, so the second comes before the screen is
  // drawn again. Two refused uploads and this one make 3 calls; a double tap that got through
  // would make 4.
  await act(async () => {
    const save = screen.getByRole('button', { name: 'Save' });
    fireEvent.press(save);
    fireEvent.press(save);
  });
  expect(uploadDocument).toHaveBeenCalledTimes(3);
  expect(uploadDocument).toHaveBeenLastCalledWith(7, [
    ['person_id', '7'],
    ['person_diseases_id', '9'],
    ['content', '  '],
    ['type', '2'],
    ['file', expect.objectContaining(file)],
  ]);
  expect(tell).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Prescription name')).toBeNull();
  expect(getCarePlanDocument).toHaveBeenCalledTimes(1);
  expect(screen.getByRole('tab', { name: 'Medication list (1)' })).toBeOnTheScreen();
});

// The columns are the end of the test's name, the age of the listed document in milliseconds, its
// doctor, and how many uploads are expected after the second save. A new document by An counts as
// the one that was sent, so 1 upload is enough; an older one, or one by Ba, doesn't, and the
// second save makes it 2.
it.each([
  ['is there already', 0, 'An', 1],
  ['never arrived, unlike an older one of that name', 60_000, 'An', 2],
  ['never arrived, unlike that of a colleague', 0, 'Ba', 2],
])('after a lost answer, a document that %s is there once', async (_, age, name, sent) => {
  // The user is An, so a document by Ba belongs to somebody else.
  store.dispatch(setAuthStack({ name: 'An' } as never));
  const uploadDocument = jest
    .fn()
    .mockRejectedValueOnce({ message: 'Network Error' })
    .mockResolvedValue(envelope({}));
  const getCarePlanDocument = await openSheet(uploadDocument);
  fireEvent.changeText(screen.getByLabelText('Prescription name'), 'March');
  await press('button', 'Document');
  await press('button', 'Save');
  // One call came from opening the tab and one from the failed save, which finds nothing in the
  // list yet.
  expect(getCarePlanDocument).toHaveBeenCalledTimes(2);
  // Taken after the first attempt: an age of 0 puts the document behind that attempt, and 60 000 a
  // minute earlier.
  const created_at = new Date(Date.now() - age).toISOString();
  getCarePlanDocument.mockResolvedValue(
    page([{ id: 1, content: 'March', created_at, doctor: { name } }]),
  );
  await press('button', 'Save');
  expect(uploadDocument).toHaveBeenCalledTimes(sent);
  expect(screen.queryByLabelText('Prescription name')).toBeNull();
});

it('has the file, too, when what was refused late is opened again', async () => {
  store.dispatch(setAuthStack({ jwtToken: 'token' } as never));
  // The upload stays open until the test rejects it, so the sheet can be closed while it is still
  // under way.
  const { promise, reject } = Promise.withResolvers();
  await openSheet(jest.fn(() => promise));
  fireEvent.changeText(screen.getByLabelText('Prescription name'), 'March');
  await press('button', 'Document');
  await act(async () => void fireEvent.press(screen.getByRole('button', { name: 'Save' })));
  await press('button', 'Cancel');
  // The last button of the alert is the one that drops the entry.
  await act(async () => alert.mock.lastCall?.[2]?.at(-1)?.onPress?.());
  expect(screen.queryByText('scan.pdf')).toBeNull();
  // The refusal comes when the sheet is already gone. Both the name and the file have to be back
  // when it is opened the next time.
  await act(async () => reject(refusal(500)));

  await press('button', 'Upload medication');
  expect(screen.getByLabelText('Prescription name').props.value).toBe('March');
  expect(screen.getByText('scan.pdf')).toBeOnTheScreen();
});

it('waits for a photo that is still copied or made smaller, and asks before it drops an entry', async () => {
  // The test ends both steps by hand: the picture is handed over once `copying` resolves, and the
  // picker's own promise settles only after `resizing`.
  const copying = Promise.withResolvers<void>();
  const resizing = Promise.withResolvers<void>();
  jest.mocked(showNewImagePicker).mockImplementation(async ({ setResponse }) => {
    await copying.promise;
    setResponse([{ image: { name: 'photo.png', preview: 'file:///photo.png' } } as never]);
    await resizing.promise;
  });
  await openSheet(jest.fn());
  fireEvent.changeText(screen.getByLabelText('Prescription name'), 'March');
  await press('button', 'Image');
  expect(screen.getByRole('button', { name: 'Save' })).toBeDisabled();
  await act(async () => copying.resolve());
  expect(screen.getByText('photo.png')).toBeOnTheScreen();
  // The photo is listed by now, but the picker hasn't finished, so saving stays disabled.
  expect(screen.getByRole('button', { name: 'Save' })).toBeDisabled();

  // Cancelling only asks at first. The photo stays until the last button of the alert is pressed.
  await press('button', 'Cancel');
  expect(screen.getByText('photo.png')).toBeOnTheScreen();
  const buttons = alert.mock.lastCall?.[2] ?? [];
  await act(async () => buttons.at(-1)?.onPress?.());
  expect(screen.queryByText('photo.png')).toBeNull();
  // Lets the picker finish after its entry was dropped, so that its promise isn't left open.
  await act(async () => resizing.resolve());
});
