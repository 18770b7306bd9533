/*
 * Drives the laboratory screen through faked requests and checks which values, notes and messages
 * appear in the list by day and in the sheet of one test. By default each of the two hospital
 * requests is refused once and then succeeds, so a test that needs a willing or a silent hospital
 * resets them first. Back-end reads fail or change separately, which tells old data apart from a
 * missing hospital answer. Tests about waiting run on fake timers, which are taken away after each
 * test.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { changeLanguage } from '../../../../i18n/i18n';
import { setWorkspaceConfig } from '../../../../store/actions';
import { store } from '../../../../store/store';
import { envelope, openScreen, refusal } from '../../../../testing/openScreen';
import { press } from '../../../../testing/press';
import { useRecords } from '../queries';
import LaboratoryScreen from './LaboratoryScreen';

const order = { id: 5, name: 'Điện giải đồ', date: '2026-12-21 06:50:00', status: 1, result: null };
/**
 * The value 128 lies below the lower limit of 135, so the screen marks it as "128 (L)".
 */
const sodium = { id: 1, name: 'Natri', value: '128', lower: '135', upper: '145', unit: 'mmol/L' };
/**
 * Wraps rows as the back end nests them. Data(sodium) is one group with one row; Data() is one
 * group without rows, an answer that holds no values.
 */
const Data = (...rows: unknown[]) => [{ examination_result_values: rows }];
const answer = (data: unknown) => ({ status: 200, data });
/**
 * getListIndicationIds supplies the values shown in the list, getListResultIndication those read
 * for a single order. The tests set them apart to tell where a value on screen came from.
 */
const requests = {
  getMedicalRecord: async () => envelope({ person: { name: 'Hoa' } }),
  getIndications: async () => envelope([order]),
  getListResultCDHA: async () => answer({ data: [] }),
  getListIndicationIds: async () => answer({ data: [] }),
  getListResultIndication: jest.fn(),
  putReadIndication: async () => envelope(order),
  syncCoreIndicationListIds: jest.fn(),
  syncCoreIndication: jest.fn(),
};
/**
 * Reads the list of records next to the screen, so that the patient's name can be found there when
 * the record itself fails to load.
 */
const BelowList = () => {
  useRecords('');
  return <LaboratoryScreen />;
};
/**
 * Covers both wordings of the message: the one for an order still waiting is fixed Vietnamese, the
 * other is translated and so appears in English here.
 */
const NONE = /^(Chưa có kết quả|No result)/;

/** The page opens once it has settled. */
const seesOnPage = (words: RegExp) => waitFor(() => expect(screen.getByText(words)).toBeVisible());

// The tests look for English words, so the language is set before each. mockReset also drops
// refusals that an earlier test queued but never used up; without it they would spill into the
// next test.
beforeEach(async () => {
  await changeLanguage('en');
  store.dispatch(setWorkspaceConfig(true));
  for (const sync of [requests.syncCoreIndicationListIds, requests.syncCoreIndication])
    sync.mockReset().mockRejectedValueOnce(refusal(503)).mockResolvedValue(answer({}));
  requests.getListResultIndication.mockReset().mockResolvedValue(answer({ Data: Data() }));
});
// Done here rather than at the end of a test, so that it also happens when a test fails halfway.
afterEach(() => {
  jest.useRealTimers();
  store.dispatch(setWorkspaceConfig(false));
});

it('says that there is no result only after the hospital has answered', async () => {
  await openScreen(LaboratoryScreen, requests, { id: 11 });
  await seesOnPage(/may be out of date/);
  // The one queued refusal is used up by now, so this second request succeeds and the note has to
  // go.
  await press('button', 'Reload');
  expect(screen.queryByText(/may be out of date/)).toBeNull();

  // Opening the test makes a request of its own, syncCoreIndication, whose single refusal is still
  // queued. The sheet therefore starts out of date although the list is current.
  await press('button', 'Điện giải đồ');
  await seesOnPage(/may be out of date/);
  // After a refusal the missing values prove nothing, so the message must wait for the successful
  // reload.
  expect(screen.queryByText(NONE)).toBeNull();
  await press('button', 'Reload');
  await seesOnPage(NONE);
});

it('says once that results may be old, and reads them anew together with the list', async () => {
  // The hospital answers throughout; what fails further down are the back end's own reads.
  requests.syncCoreIndicationListIds.mockReset().mockResolvedValue(answer({}));
  const getIndications = jest.fn(requests.getIndications);
  const getListIndicationIds = jest.fn(requests.getListIndicationIds);
  const changed = { ...requests, getIndications, getListIndicationIds };
  const { goBack, openAnew } = await openScreen(LaboratoryScreen, changed, { id: 11 });
  await seesOnPage(/^Up to date/);
  await goBack();
  // Queued only after the first opening has succeeded, so there is older data to fall back on when
  // both reads fail.
  for (const request of [getIndications, getListIndicationIds])
    request.mockRejectedValueOnce(refusal(500));
  await openAnew();
  // getByText throws if it finds more than one match, so this also proves that two failed reads
  // give a single note.
  await seesOnPage(/may be out of date/);
  await press('button', 'Reload');
  expect(screen.queryByText(/may be out of date/)).toBeNull();
  // One call for each of the two openings and one for Reload, which has to read the values along
  // with the list.
  expect(getListIndicationIds).toHaveBeenCalledTimes(3);
});

it('keeps a day’s values when a test is added to it and they can’t be read anew', async () => {
  // Served once; later reads of the values fail, so what is seen after reopening can only be what
  // was kept.
  const values = answer({ data: [{ id: 5, Data: Data(sodium) }] });
  const changed = {
    ...requests,
    getIndications: jest.fn(requests.getIndications),
    getListIndicationIds: jest.fn().mockResolvedValueOnce(values).mockRejectedValue(refusal(500)),
    syncCoreIndicationListIds: async () => answer({}),
  };
  const { goBack, openAnew } = await openScreen(LaboratoryScreen, changed, { id: 11 });
  await seesOnPage(/^128 \(L\)/);
  await goBack();
  // The new test has the same date, so it joins the same day and changes the ids that the day asks
  // for from 5 to 6 and 5. The value of 5 must survive that change.
  changed.getIndications.mockResolvedValue(envelope([{ ...order, id: 6, name: 'Khí máu' }, order]));
  await openAnew();
  await seesOnPage(/^Khí máu/);
  await seesOnPage(/may be out of date/);
  expect(screen.getByText('128 (L)')).toBeVisible();
});

it('shows what is known while the hospital takes its time', async () => {
  // queueMicrotask stays real, so work queued with it runs without the clock being moved.
  jest.useFakeTimers({ doNotFake: ['queueMicrotask'] });
  requests.syncCoreIndicationListIds.mockReset().mockReturnValue(new Promise(() => {}));
  const getListIndicationIds = async () => answer({ data: [{ id: 5, Data: Data(sodium) }] });
  await openScreen(LaboratoryScreen, { ...requests, getListIndicationIds }, { id: 11 });
  expect(screen.queryByText('128 (L)')).toBeNull();
  // More than the 3000 ms that a day waits for its values, while the hospital's promise stays open
  // for good.
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(screen.getByText('128 (L)')).toBeVisible();
  expect(screen.getByText(/^Updating/)).toBeVisible();

  requests.syncCoreIndication.mockReset().mockReturnValue(new Promise(() => {}));
  await press('button', 'Điện giải đồ');
  // Once in the list and once in the sheet: the sheet shows the list's value although its own
  // request never ends.
  expect(screen.getAllByText('128 (L)')).toHaveLength(2);
});

it('asks the hospital again only as long as it owes a result', async () => {
  jest.useFakeTimers({ doNotFake: ['queueMicrotask'] });
  for (const sync of [requests.syncCoreIndicationListIds, requests.syncCoreIndication])
    sync.mockReset().mockResolvedValue(answer({}));
  // Both requests read this variable when called, so assigning it anew changes their next answers.
  let rows = Data();
  requests.getListResultIndication.mockImplementation(async () => answer({ Data: rows }));
  const getListIndicationIds = async () => answer({ data: [{ id: 5, Data: rows }] });
  await openScreen(LaboratoryScreen, { ...requests, getListIndicationIds }, { id: 11 });
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(screen.queryByText('128 (L)')).toBeNull();
  rows = Data(sodium);
  // Just over a minute, enough for the hospital to be asked again and the values to be read
  // afterwards.
  await act(() => jest.advanceTimersByTimeAsync(61_000));
  expect(screen.getByText('128 (L)')).toBeVisible();

  // Drops the earlier calls, so ten minutes without any show that asking ends once the value has
  // arrived.
  requests.syncCoreIndicationListIds.mockClear();
  await act(() => jest.advanceTimersByTimeAsync(10 * 60_000));
  expect(requests.syncCoreIndicationListIds).not.toHaveBeenCalled();
});

it('lists the tests also while neither the hospital nor its laboratory answers', async () => {
  jest.useFakeTimers({ doNotFake: ['queueMicrotask'] });
  // Each call gives a promise that never settles, so neither success nor failure can end the wait;
  // only the time limit can.
  const silence = () => new Promise(() => {});
  requests.syncCoreIndicationListIds.mockReset().mockImplementation(silence);
  await openScreen(LaboratoryScreen, { ...requests, getListIndicationIds: silence }, { id: 11 });
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(screen.getByRole('button', { name: 'Điện giải đồ' })).toBeVisible();
});

it('opens a test with the values that the list has, though some were missing the last time', async () => {
  for (const sync of [requests.syncCoreIndicationListIds, requests.syncCoreIndication])
    sync.mockReset().mockResolvedValue(answer({}));
  const potassium = { ...sodium, id: 2, name: 'Kali', value: '', lower: '3.5', upper: '5.1' };
  const rows = [sodium, potassium];
  // Built once from the present rows, so the order's own request keeps the empty potassium value.
  // getListIndicationIds spreads `rows` at each call and picks up the later change.
  requests.getListResultIndication.mockResolvedValue(answer({ Data: Data(...rows) }));
  const getListIndicationIds = async () => answer({ data: [{ id: 5, Data: Data(...rows) }] });
  const changed = { ...requests, getListIndicationIds };
  const { goBack, openAnew } = await openScreen(LaboratoryScreen, changed, { id: 11 });
  await seesOnPage(/^128 \(L\)/);
  await press('button', 'Điện giải đồ');
  await goBack();

  rows[1] = { ...potassium, value: '2.6' };
  // Keeps the sheet from refreshing itself, so its 2.6, below the limit of 3.5, has to come from
  // the list and not from the sheet's older values.
  requests.syncCoreIndication.mockReturnValue(new Promise(() => {}));
  await openAnew();
  await seesOnPage(/^2.6 \(L\)/);
  await press('button', 'Điện giải đồ');
  expect(screen.getAllByText('2.6 (L)')).toHaveLength(2);
});

it('shows the values of an order that has no written result, and asks for lost result sheets', async () => {
  // The order's result is null, yet its values exist. They must be shown, and they rule out the
  // message that there is no result.
  requests.getListResultIndication.mockResolvedValue(answer({ Data: Data(sodium) }));
  const getListResultCDHA = jest.fn().mockRejectedValueOnce(refusal(500));
  await openScreen(LaboratoryScreen, { ...requests, getListResultCDHA }, { id: 11 });
  await seesOnPage(/^Something went wrong/);

  await press('button', 'Điện giải đồ');
  expect(screen.getByText('128 (L)')).toBeVisible();
  expect(screen.queryByText(NONE)).toBeNull();
});

it('says whose results they are, also when the record can’t be read', async () => {
  const changed = {
    ...requests,
    // The record fails, so the name can only come from the entry with the same id in the list of
    // records.
    getMedicalRecord: async () => Promise.reject(refusal(500)),
    getListEMR: async () => answer({ data: [{ id: 11, persons_infor: { name: 'Hoa' } }] }),
  };
  await openScreen(BelowList, changed, { id: 11 });
  await seesOnPage(/^Hoa$/);
});
