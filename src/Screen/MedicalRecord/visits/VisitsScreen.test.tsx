/*
 * Opens VisitsScreen with three faked requests: the list of visits, the sync with the hospital and
 * the details of one visit. The tests check which visit is shown, what is said when a request
 * fails or hangs, and whether the findings belong to that visit. By default the list holds visits
 * 2 and 1, the sync is refused and the details arrive, and a test overrides just what it is about.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { openScreen, refusal } from '../../../testing/openScreen';
import { press } from '../../../testing/press';
import VisitsScreen from './VisitsScreen';

const answer = (data: unknown) => ({ status: 200, data });
const visit = (id: number, start_time: string) => ({
  patient_visit_id: id,
  status: 5,
  visit_reason: `Reason ${id}`,
  patient_visit: { start_time, doctor: { user: { name: 'Lan' } } },
});
/**
 * By default the only page there is, so nothing more can be loaded.
 */
const page = (rows: unknown[], page_num = 1, total_page = 1) =>
  answer({ data: rows, page: { page_num, total_page } });

/**
 * The id is part of the prescription's name, so a test can tell from the text whose findings are
 * on the screen.
 */
const details = (id: number) => ({
  data: { person: { name: 'Hoa' }, start_time: '', status: 5 },
  presciption: [{ name: `Prescription ${id}`, person_medicine: [] }],
});

const person = { name: 'Hoa' };
const record = { id: 9, person_id: 7, person, workspace: { organization: { name: 'Bình An' } } };
/**
 * Without a type, as from the list of clinics.
 */
const params = { item: { item: record, person_diseases_id: 3, person_id: 7 } };
const EMPTY = 'Không có dữ liệu phiên khám';

/**
 * The newest comes first, as the screen takes the first row for it.
 */
const newest = visit(2, '2024-03-05T21:15:00Z');
const older = visit(1, '2024-01-05T08:00:00Z');
const requests = {
  getListVisitRecord: jest.fn(),
  postSyncDataHealthRecord: jest.fn(),
  getDetailHealthRecord: jest.fn(),
};

// The mocks are shared by all tests, so their answers are set anew here; otherwise an override
// such as the 422 would reach the tests after it.
beforeEach(async () => {
  await changeLanguage('en');
  requests.getListVisitRecord.mockResolvedValue(page([newest, older]));
  requests.postSyncDataHealthRecord.mockRejectedValue(refusal(500));
  requests.getDetailHealthRecord.mockImplementation(async (id) => answer(details(id)));
});

it('says that there are no visits only when the server does', async () => {
  // A failed list proves nothing about visits, so the empty text may appear only after the reload
  // has really brought an empty page. With no visit to show, the hospital is never asked.
  requests.getListVisitRecord.mockRejectedValueOnce(refusal(500));
  await openScreen(VisitsScreen, requests, params);
  expect(screen.queryByText(EMPTY)).toBeNull();
  requests.getListVisitRecord.mockResolvedValue(page([]));
  await press('button', 'Reload');
  expect(screen.getByText(EMPTY)).toBeVisible();
  expect(requests.postSyncDataHealthRecord).not.toHaveBeenCalled();
});

it('shows the newest visit by the hospital’s clock, also when the hospital can’t be asked', async () => {
  // A deleted visit doesn't hide the others.
  const deleted = { ...older, patient_visit: null };
  requests.getListVisitRecord.mockResolvedValue(page([newest, deleted]));
  await openScreen(VisitsScreen, requests, params);
  // The digits are shown as they came. Converted to Vietnamese time, 21:15 UTC would read 04:15 on
  // 6 March.
  expect(screen.getByText('Examination date: 21:15 - 05/03/2024')).toBeVisible();
  expect(requests.postSyncDataHealthRecord).toHaveBeenCalledWith(2);
  expect(screen.getByText('Prescription 2')).toBeVisible();
  // There may be more by now.
  expect(screen.getByRole('button', { name: 'Reload' })).toBeVisible();
});

it('calls a visit neither old nor new whose clinic has no hospital’s system to ask', async () => {
  // Unlike the 500 of the other tests, a 422 means that asking again is pointless, so neither
  // Reload nor the note about being up to date appears.
  requests.postSyncDataHealthRecord.mockRejectedValue(refusal(422));
  await openScreen(VisitsScreen, requests, params);
  expect(screen.getByText('Prescription 2')).toBeVisible();
  expect(screen.queryByRole('button', { name: 'Reload' })).toBeNull();
  expect(screen.queryByText('Up to date with the hospital')).toBeNull();
});

it.each([
  ['without a body', ''],
  ['refused in its body only', { code: 4000020 }],
])('takes no answer %s for a visit without findings', async (_, body) => {
  // The sync succeeds here, so the missing note can only be due to the answer with the details,
  // although its status is 200.
  requests.postSyncDataHealthRecord.mockResolvedValue(answer({}));
  requests.getDetailHealthRecord.mockResolvedValue(answer(body));
  await openScreen(VisitsScreen, requests, params);
  expect(screen.queryByText('Up to date with the hospital')).toBeNull();
  expect(screen.getByRole('button', { name: 'Reload' })).toBeVisible();
});

it('tells findings that are known already from all that the hospital has', async () => {
  jest.useFakeTimers({ doNotFake: ['queueMicrotask'] });
  // A promise that never settles stands for a slow hospital. Within five seconds the known
  // findings must appear all the same, marked as still updating.
  requests.postSyncDataHealthRecord.mockReturnValue(new Promise(() => {}));
  await openScreen(VisitsScreen, requests, params);
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(screen.getByText('Prescription 2')).toBeVisible();
  expect(screen.getByText(/^Updating/)).toBeVisible();
});

it('takes no earlier list’s first visit for the newest', async () => {
  // Just the first opening gets this list, and the next one is refused. What remains from before
  // is a list headed by visit 1, which must not pass for the newest.
  requests.getListVisitRecord.mockResolvedValueOnce(page([older]));
  const { goBack, openAnew } = await openScreen(VisitsScreen, requests, params);
  expect(screen.getByText('Prescription 1')).toBeVisible();
  await goBack();
  requests.getListVisitRecord.mockRejectedValueOnce(refusal(500));
  await openAnew();
  expect(screen.queryByText('Prescription 1')).toBeNull();
  // The default answer applies again, with visit 2 first.
  await press('button', 'Reload');
  expect(screen.getByText('Prescription 2')).toBeVisible();
});

it('never shows one visit’s findings under another', async () => {
  // Filled in when the details of visit 2 are asked for, so that the test decides when they
  // arrive.
  let sendLate = (_: unknown) => {};
  requests.getDetailHealthRecord.mockImplementation((id) =>
    id === 2
      ? new Promise((resolve) => {
          sendLate = resolve;
        })
      : Promise.reject(refusal(500)),
  );
  await openScreen(VisitsScreen, requests, params);
  await press('button', /^Examination date/);
  await press('radio', /05\/01\/2024/);
  // Visit 1 has been picked and its details refused by now. The late answer for visit 2 must not
  // fill the gap, and Reload still belongs to visit 1.
  await act(async () => sendLate(answer(details(2))));
  expect(screen.queryByText('Prescription 2')).toBeNull();
  expect(screen.getByRole('button', { name: 'Reload' })).toBeVisible();
});

it('keeps the picked visit when older ones are loaded', async () => {
  // The first page says that there are two, without which reaching the end would load nothing.
  requests.getListVisitRecord.mockImplementation(async ({ page_num }) =>
    page_num === 1 ? page([newest, older], 1, 2) : page([visit(3, '2023-01-05T08:00:00Z')], 2, 2),
  );
  await openScreen(VisitsScreen, requests, params);
  await press('button', /^Examination date/);
  await press('radio', /05\/01\/2024/);
  // The event is fired on a row and climbs to the list around it, whose handler asks for the next
  // page.
  await act(async () =>
    fireEvent(screen.getByRole('radio', { name: /05\/03\/2024/ }), 'endReached'),
  );
  expect(screen.getByRole('radio', { name: /05\/01\/2023/ })).toBeVisible();
  expect(screen.getByText('Prescription 1')).toBeVisible();
});
