/*
 * Opens the history of one vital sign with fake requests and checks which readings it asks for,
 * how it flags them and what happens to a value added there. Several tests set or move a fake
 * clock, because the range of days, the refresh of thresholds and the time of an entry depend on
 * it. The last test swaps between this screen and the tiles to see what remains of loaded readings
 * after a save.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { changeLanguage } from '../../../i18n/i18n';
import { envelope, openScreen } from '../../../testing/openScreen';
import { press } from '../../../testing/press';
import { REFRESH_SOON } from '../../../utils/queryClient';
import { tell } from '../../../utils/tell';
import VitalSignDetail from './VitalSignDetail';
import VitalSigns from './VitalSigns';

// Jest hoists this call above the imports, so the screen gets the fake too and a test can read
// what the user was told.
jest.mock('../../../utils/tell', () => ({ tell: jest.fn() }));

/**
 * The sign as the route hands it over. Its empty `stat` means no thresholds, so an alarm needs a
 * test that supplies some.
 */
const bigItem = { code: 'spo2', name: 'SpO₂', unit: '%', person_id: 7, stat: {} };

it('reads a long history on to the newest value', async () => {
  await changeLanguage('en');
  const row = (id: number, created_at: string, value: string) => ({
    id,
    value,
    created_at,
    updated_at: created_at,
  });
  const pages = [
    row(1, '2026-03-04T07:00:00', '96'),
    row(2, '2026-03-05T07:00:00', '97'),
    row(3, '2026-03-06T07:00:00', '98'),
  ];
  // Page numbers start at 1 and each page holds one reading, so 98, the newest, is reached only on
  // page 3.
  const getStatHistories = jest.fn(async (_: number, { page }: { page: number }) =>
    envelope({ data: [pages[page - 1]], current_page: page, last_page: 3 }),
  );
  await openScreen(VitalSignDetail, { getStatHistories }, { bigItem });
  // Nothing was scrolled: the screen asks for all three pages by itself.
  expect(getStatHistories).toHaveBeenCalledTimes(3);
  const rows = screen.getAllByText(/^\d\d %$/).map(({ props }) => props.children);
  // Four texts for three readings, as the newest also stands in the chart. The list runs from
  // newest to oldest, although the pages came the other way round.
  expect(rows).toEqual(['98 %', '98 %', '97 %', '96 %']);
});

it('flags an alarming value also when a later one of its day stands in the chart', async () => {
  await changeLanguage('en');
  // Both values fall on 4 March, 25.2 at 07:00 and 6 at 08:00. The chart keeps the later one, so
  // only the list can flag 25.2 against the maximum of 10.
  const data = ['25,2', '6'].map((value, id) => {
    const time = `2026-03-04T0${id + 7}:00:00`;
    return { id, value, created_at: time, updated_at: time };
  });
  const sugar = { ...bigItem, code: 'duong_huyet', unit: 'mmol/L', stat: { max_threshold: 10 } };
  await openScreen(
    VitalSignDetail,
    { getStatHistories: async () => envelope({ data, current_page: 1, last_page: 1 }) },
    { bigItem: sugar },
  );
  screen.getByText('25.2 mmol/L ↑ High');
  expect(screen.getAllByText('6 mmol/L')).toHaveLength(2);
});

it('flags by the thresholds that a colleague has changed meanwhile', async () => {
  // Set before the screen opens, so that its refresh timer runs on the fake clock.
  jest.useFakeTimers();
  await changeLanguage('en');
  const at = '2026-03-04T07:00:00';
  const data = [{ id: 1, value: '92', created_at: at, updated_at: at }];
  // 92 lies above the minimum of 90 and raises no alarm; once the minimum is 94, the same reading
  // is too low.
  const setting = { code: 'spo2', name: 'SpO₂', unit: '%', is_monitor: 1, min_threshold: 90 };
  const getSettingMonitor = jest.fn(async () => envelope({ data: [setting] }));
  const requests = {
    getStatHistories: async () => envelope({ data, current_page: 1, last_page: 1 }),
    getPersonStats: async () => envelope([]),
    getSettingMonitor,
  };
  await openScreen(VitalSignDetail, requests, { bigItem, person_diseases_id: 7001 });
  expect(screen.queryByText(/Low/)).toBeNull();
  const stricter = { ...setting, min_threshold: 94 };
  getSettingMonitor.mockResolvedValue(envelope({ data: [stricter] }));
  // Lets the time until the next refresh pass, upon which the settings are read again without any
  // action by the user.
  await act(() => jest.advanceTimersByTimeAsync(REFRESH_SOON));
  // In the chart and in the list
  expect(screen.getAllByText('92 % ↓ Low')).toHaveLength(2);
  screen.getByText('Min : 94 %');
  jest.useRealTimers();
});

it('goes on to the new day while only the first day is picked', async () => {
  // One minute before midnight on 5 March, as months count from 0. The range then starts on 26
  // February.
  const now = new Date(2026, 2, 5, 23, 59);
  // The functions listed stay real, so that promises and React's own work can still finish while
  // the clock is fake.
  jest.useFakeTimers({ now, doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  await changeLanguage('en');
  const getStatHistories = jest.fn(async () => envelope({ data: [] }));
  await openScreen(VitalSignDetail, { getStatHistories }, { bigItem });
  await press('button', /26\/02\/2026/);
  fireEvent(screen.getByRole('slider', { name: 'Từ ngày: Day' }), 'accessibilityAction', {
    nativeEvent: { actionName: 'decrement' },
  });
  await press('button', 'Chọn khoảng thời gian');
  const days = { from: '25-02-2026', to: '05-03-2026' };
  expect(getStatHistories).toHaveBeenLastCalledWith(7, expect.objectContaining(days));
  // Two minutes on it is 00:01 on 6 March. The picked start stays at 25 February, while the end,
  // which nobody picked, moves with the day.
  await act(() => jest.advanceTimersByTimeAsync(120_000));
  const longer = { ...days, to: '06-03-2026' };
  expect(getStatHistories).toHaveBeenLastCalledWith(7, expect.objectContaining(longer));
});

// Typing happens at 22:58 on 5 March. The first case saves at 23:59 of that day, the second on 9
// March.
it.each([
  ['an hour', new Date(2026, 2, 5, 23, 59)],
  ['days', new Date(2026, 2, 9, 8)],
])(
  'a value that has waited %s to be saved keeps the time at which it was typed',
  async (_, saved) => {
    await changeLanguage('en');
    const now = new Date(2026, 2, 5, 22, 58);
    jest.useFakeTimers({ now, doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
    const updatePersonStatValues = jest.fn(async () => envelope(null));
    const getStatHistories = async () => envelope({ data: [] });
    await openScreen(VitalSignDetail, { getStatHistories, updatePersonStatValues }, { bigItem });
    await press('button', 'Thêm chỉ số');
    fireEvent.changeText(screen.getByPlaceholderText('0'), '91');
    // The browser has put the page to sleep.
    jest.setSystemTime(saved);
    // `setSystemTime` moves the clock without firing timers; these ten seconds let those that are
    // due run and see the new time. The entry must still keep its day.
    await act(() => jest.advanceTimersByTimeAsync(10_000));
    screen.getByRole('button', { name: 'Day 05/03/2026' });
    await press('button', 'Save');
    // The time sent is that of typing, 22:58, and not that of the save.
    const values = [{ code: bigItem.code, value: '91', created_at: '22:58 05-03-2026' }];
    expect(updatePersonStatValues).toHaveBeenCalledWith(7, { values });
    jest.useRealTimers();
  },
);

it('confirms a value for a day that the list doesn’t show', async () => {
  await changeLanguage('en');
  // With today at 25 March the list starts on the 18th, so a value for 3 March won't appear in it.
  // The message has to name value and day instead.
  jest.useFakeTimers({ now: new Date(2026, 2, 25, 9), doNotFake: ['setImmediate'] });
  const getStatHistories = async () => envelope({ data: [] });
  const updatePersonStatValues = async () => envelope(null);
  // Another patient: nobody is signed in here, so the entries wait for whoever opens this sheet again.
  const other = { bigItem: { ...bigItem, person_id: 8 } };
  await openScreen(VitalSignDetail, { getStatHistories, updatePersonStatValues }, other);
  await press('button', 'Thêm chỉ số');
  fireEvent.changeText(screen.getByPlaceholderText('0'), '91');
  await press('button', 'Day 25/03/2026');
  await press('radio', 'Thứ 3 3 Tháng 3 2026');
  await press('button', 'Chọn');
  await press('button', 'Save');
  expect(tell).toHaveBeenCalledWith('Updated', { more: 'SpO₂: 91 %, 03/03/2026' });
  jest.useRealTimers();
});

/**
 * `HistoryOrTiles` puts its state setter here when it renders, which lets the test swap the two
 * screens under the same route and requests.
 */
let showTiles = (_: boolean) => {};
const HistoryOrTiles = () => {
  const [isTiles, setTiles] = useState(false);
  showTiles = setTiles;
  return isTiles ? <VitalSigns /> : <VitalSignDetail />;
};

it('does not open as it was before a value was added', async () => {
  await changeLanguage('en');
  const created_at = '2026-03-04T07:00:00';
  const row = { id: 1, value: '96', created_at, updated_at: created_at };
  const getStatHistories = jest.fn().mockResolvedValue(envelope({ data: [row] }));
  await openScreen(
    HistoryOrTiles,
    {
      getStatHistories,
      getSettingMonitor: async () => envelope({ data: [{ ...bigItem, is_monitor: 1 }] }),
      getPersonStats: async () => envelope([]),
      updatePersonStatValues: async () => envelope(null),
    },
    { bigItem, person_diseases_id: 9, person_id: 7 },
  );
  expect(screen.getAllByText('96 %')).not.toHaveLength(0);
  await act(async () => showTiles(true));
  await press('button', 'Add: SpO₂');
  fireEvent.changeText(screen.getByPlaceholderText('0'), '91');
  await press('button', 'Save');

  // This answer never arrives, so any reading shown after the swap could only be one kept from
  // before the save.
  getStatHistories.mockReturnValue(new Promise(() => {}));
  await act(async () => showTiles(false));
  expect(screen.queryByText('96 %')).toBeNull();
});
