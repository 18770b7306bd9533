/*
 * Opens the imaging screen on faked requests and checks what a doctor reads before, while and
 * after the hospital answers. Each test hands openScreen the shared `requests`, often with some
 * entries replaced, and then looks at the rendered text. The first section of the full layout
 * stands open, so order details show without a tap. The workspace setting in the store and the
 * syncCoreIndication mock outlive a single test, so the hooks set them again around each one.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { setWorkspaceConfig } from '../../../../store/actions';
import { store } from '../../../../store/store';
import { envelope, openScreen } from '../../../../testing/openScreen';
import { press } from '../../../../testing/press';
import { downloadAndOpenFile } from '../../../../utils/files/downloadAndOpenFile';
import ImagingScreen from './ImagingScreen';

// Replaced by a mock so that the last test can check what is handed to the phone without
// downloading anything.
jest.mock('../../../../utils/files/downloadAndOpenFile', () => ({
  downloadAndOpenFile: jest.fn(),
}));

const order = { id: 6, name: 'X-quang ngực', date: '2026-12-21 06:50:00', status: 1, result: null };

beforeEach(() => void store.dispatch(setWorkspaceConfig(true)));
afterEach(() => void store.dispatch(setWorkspaceConfig(false)));

/**
 * syncCoreIndication is a mock because tests change its answer in place; the other entries are
 * plain functions, replaced by spreading this object.
 */
const requests = {
  getMedicalRecord: async () => envelope({}),
  getIndications: async () => envelope([order]),
  getListResultCDHA: async () => ({ status: 200, data: { data: [] } }),
  putReadIndication: async () => envelope(order),
  syncCoreIndication: jest.fn(),
  syncCoreIndicationListIds: async () => ({ status: 200 }),
};

// Puts the prompt answer back, since a test may have left a promise here that never resolves.
beforeEach(() => void requests.syncCoreIndication.mockResolvedValue({ status: 200 }));

it('shows the orders while the hospital is silent, and reads them anew when it has answered', async () => {
  // Does nothing until the request is made: only then does the promise below put its own resolver
  // here.
  let answer = () => {};
  const getIndications = jest.fn().mockResolvedValue(envelope([order]));
  const syncCoreIndicationListIds = () =>
    new Promise((resolve) => {
      answer = () => resolve({ status: 200 });
    });
  const silent = { ...requests, getIndications, syncCoreIndicationListIds };
  await openScreen(ImagingScreen, silent, { id: 11 });
  await waitFor(() => expect(screen.getByText('X-quang ngực')).toBeVisible());
  expect(getIndications).toHaveBeenCalledTimes(1);
  // Lets the hospital answer. The count going from 1 to 2 shows that the orders were first read
  // without waiting for it.
  await act(async () => answer());
  expect(getIndications).toHaveBeenCalledTimes(2);
});

it('goes on asking the hospital for a result while the doctor waits for it', async () => {
  jest.useFakeTimers();
  const syncCoreIndicationListIds = jest.fn().mockResolvedValue({ status: 200 });
  await openScreen(ImagingScreen, { ...requests, syncCoreIndicationListIds }, { id: 11 });
  // Forgets the calls made by opening the screen but keeps the resolved value, so the count below
  // covers the following minute alone.
  syncCoreIndicationListIds.mockClear();
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(syncCoreIndicationListIds).toHaveBeenCalledTimes(1);
});

it('goes on saying that there is no result while it asks again', async () => {
  const sees = () =>
    waitFor(() => expect(screen.getByText('Chưa nhận được kết quả từ bệnh viện')).toBeVisible());
  const { goBack, openAnew } = await openScreen(ImagingScreen, requests, { id: 11 });
  await sees();
  await goBack();
  // From here the hospital never answers, so the second opening stays in its updating state and
  // the message has to come from what was read the first time.
  requests.syncCoreIndication.mockReturnValue(new Promise(() => {}));
  await openAnew();
  await sees();
  expect(screen.getByText(/^Đang cập nhật từ bệnh viện/)).toBeVisible();
});

it('hands a stored study to the phone, which no web page can show', async () => {
  const done = { ...order, result: { id: 7, conclusion: 'Tim to' } };
  const file_name = 'https://hospital.test/chest.dcm';
  // A non-empty pacs_dicom makes this a study, and without a url it is opened by its file_name.
  const study = { type: 1, name: 'Phim ngực', file_name, pacs_dicom: { id: 1 } };
  const answered = {
    ...requests,
    getIndications: async () => envelope([done]),
    // Enough to find the documents
    putReadIndication: async () => envelope({ result: { id: 7 } }),
    getIndicationsDocuments: async () => envelope({ documents: [study] }),
  };
  await openScreen(ImagingScreen, answered, { id: 11 });
  await waitFor(() => expect(screen.getByText('Phim ngực')).toBeVisible());
  // Both texts are in the list's order only. The answer to putReadIndication has neither name nor
  // conclusion and must not wipe them out.
  for (const text of ['X-quang ngực', 'Tim to']) expect(screen.getByText(text)).toBeVisible();
  await press('button', 'Phim ngực');
  const options = expect.objectContaining({ name: 'Phim ngực' });
  expect(downloadAndOpenFile).toHaveBeenCalledWith(file_name, expect.anything(), options);
});

it('lists also the files that the hospital has only just handed over', async () => {
  const done = { ...order, result: { id: 7, conclusion: 'Tim to' } };
  const documents = [{ type: 2, name: 'Phiếu đọc phim', url: 'https://hospital.test/1' }];
  let answer = () => {};
  requests.syncCoreIndication.mockReturnValue(
    new Promise((resolve) => {
      answer = () => resolve({ status: 200 });
    }),
  );
  const answered = {
    ...requests,
    getIndications: async () => envelope([done]),
    putReadIndication: async () => envelope(done),
    // Copied at each call, so the later push shows up in the next read and not in the array
    // already handed out.
    getIndicationsDocuments: async () => envelope({ documents: [...documents] }),
  };
  await openScreen(ImagingScreen, answered, { id: 11 });
  await screen.findByText('Phiếu đọc phim');
  // Added before the hospital answers, so only a read made after that answer can find it.
  documents.push({ type: 2, name: 'Phim ngực', url: 'https://hospital.test/2' });
  await act(async () => answer());
  await waitFor(() => expect(screen.getByText('Phim ngực')).toBeVisible());
});
