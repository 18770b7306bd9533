import { act, screen } from '@testing-library/react-native';
import { changeLanguage } from '../../i18n/i18n';
import { setWorkspaceConfig } from '../../store/actions';
import { store } from '../../store/store';
import { envelope, openScreen, refusal } from '../../testing/openScreen';
import { queryClient, REFRESH, REFRESH_SOON } from '../../utils/queryClient';
import { wait } from '../../utils/wait';
import TreatmentsScreen from './inpatient/treatment/TreatmentsScreen';
import VisitsScreen from './visits/VisitsScreen';

const answer = (data: unknown) => ({ status: 200, data });

/** The screen reads like this somewhere, without anything between. */
const expectInOrder = (...texts: string[]) =>
  expect(screen.root).toHaveTextContent(texts.join(''), { exact: false });

beforeEach(() => changeLanguage('vi'));
afterEach(() => {
  jest.useRealTimers();
  store.dispatch(setWorkspaceConfig(false));
});

it('lists the medicines of a treatment sheet with their doses, apart from the patient’s own', async () => {
  const medicines = [
    { name: 'Insulin glargine 18 đơn vị, 21:00', type: 1 },
    { name: 'Vitamin B1 250 mg, sáng', type: 2 },
    { name: 'Clindamycin 300 mg × 4', type: 1 },
  ];
  const sheet = { id: 13, date: '2026-12-21T07:30:00Z', medicines };
  await openScreen(
    TreatmentsScreen,
    {
      getTreatmentByDate: async () => envelope([{ date: sheet.date, emr_treatments: [sheet] }]),
      getTreatmentById: async () => answer(sheet),
      getMedicalRecord: async () => envelope({}),
    },
    { id: 11 },
  );
  expectInOrder(
    'Thuốc:',
    '• Insulin glargine 18 đơn vị, 21:00 • Clindamycin 300 mg × 4',
    'Thuốc tự túc:',
    '• Vitamin B1 250 mg, sáng',
    'Vật tư',
  );
});

it.each([
  ['with', true, 1],
  ['without', false, 0],
])(
  'shows the dose that a colleague changes on an open sheet, %s a hospital’s own system',
  async (_, isLinked, asked) => {
    jest.useFakeTimers({ doNotFake: ['queueMicrotask'] });
    store.dispatch(setWorkspaceConfig(isLinked));
    const sheet = { id: 13, date: '2026-12-21T07:30:00Z' };
    let name = 'Insulin 18';
    const syncCoreTreatmentEmr = jest.fn(async () => answer({}));
    await openScreen(
      TreatmentsScreen,
      {
        getTreatmentByDate: async () => envelope([{ date: sheet.date, emr_treatments: [sheet] }]),
        getTreatmentById: async () => answer({ ...sheet, medicines: [{ name, type: 1 }] }),
        getMedicalRecord: async () => envelope({}),
        syncCoreTreatmentEmr,
      },
      { id: 11 },
    );
    expect(screen.getByText(/Insulin 18$/)).toBeTruthy();
    name = 'Insulin 4';
    await act(() => jest.advanceTimersByTimeAsync(REFRESH + 1000));
    expect(screen.getByText(/Insulin 4$/)).toBeTruthy();
    expect(syncCoreTreatmentEmr).toHaveBeenCalledTimes(asked);
  },
);

it('calls an open sheet up to date after a failure only once the hospital has been asked again', async () => {
  await changeLanguage('en');
  jest.useFakeTimers({ doNotFake: ['queueMicrotask'] });
  store.dispatch(setWorkspaceConfig(true));
  const sheet = { id: 13, date: '2026-12-21T07:30:00Z' };
  let trouble: 'none' | 'hospital' | 'everywhere' = 'none';
  await openScreen(
    TreatmentsScreen,
    {
      getTreatmentByDate: async () => envelope([{ date: sheet.date, emr_treatments: [sheet] }]),
      getTreatmentById: async () => {
        if (trouble === 'everywhere') throw refusal(503);
        return answer(sheet);
      },
      getMedicalRecord: async () => envelope({}),
      syncCoreTreatmentEmr: async () => {
        if (trouble === 'none') return answer({});
        await wait(10_000);
        throw refusal(503);
      },
    },
    { id: 11 },
  );
  const isUpToDate = async (after: number) => {
    await act(() => jest.advanceTimersByTimeAsync(after));
    return !!screen.queryByText('Up to date with the hospital');
  };
  expect(await isUpToDate(REFRESH - 30_000)).toBe(true);
  trouble = 'everywhere';
  await act(async () => void queryClient.refetchQueries({ queryKey: ['treatment_sheet', 13] }));
  expect(await isUpToDate(15_000)).toBe(false);
  trouble = 'hospital';
  for (let time = 0; time <= REFRESH; time += 5000) {
    expect(screen.getByText(/may be out of date/)).toBeTruthy();
    expect(await isUpToDate(5000)).toBe(false);
  }
  trouble = 'none';
  expect(await isUpToDate(2 * REFRESH_SOON)).toBe(true);
});

it('puts beside each medicine of a prescription how much of it to take, and when', async () => {
  const medicine = (name: string, amount: number, doctor_note: string, side_effect = '') => ({
    ...{ id: 1, name, amount, amount_unit: 'viên', doctor_note, side_effect },
  });
  const person_medicine = [
    medicine('Metformin 850 mg', 60, 'Sau ăn sáng và tối', 'Đau bụng'),
    medicine('Gliclazide 60 mg', 30, 'Trước ăn sáng'),
    medicine('Methotrexate 2,5 mg', 4, 'Mỗi tuần một lần', 'Loét miệng'),
  ];
  const visit = { patient_visit_id: 2, patient_visit: { start_time: '2026-12-21T07:30:00Z' } };
  await openScreen(
    VisitsScreen,
    {
      getListVisitRecord: async () =>
        answer({ data: [visit], page: { page_num: 1, total_page: 1 } }),
      postSyncDataHealthRecord: async () => answer({}),
      getDetailHealthRecord: async () =>
        answer({ data: {}, presciption: [{ name: 'Đơn thuốc', person_medicine }] }),
    },
    { item: { item: { id: 9, person_id: 7, person: {} }, person_diseases_id: 3, person_id: 7 } },
  );
  expectInOrder(
    ...['Metformin 850 mg', '60 viên', 'Tác dụng phụ:Đau bụng', 'Hướng dẫn:Sau ăn sáng và tối'],
    ...['Gliclazide 60 mg', '30 viên', 'Hướng dẫn:Trước ăn sáng'],
    ...['Methotrexate 2,5 mg', '4 viên', 'Tác dụng phụ:Loét miệng', 'Hướng dẫn:Mỗi tuần một lần'],
  );
});
