/*
 * Opens the tiles of a plan's watched signs with fake requests and follows values from typing to
 * the tile. One group of tests covers saving: unclear input, refusals, lost answers and
 * implausible values, each time counting what was really sent. The other covers the time beside a
 * value, which is found by matching the latest value with the readings of the history. Alerts are
 * silenced, so a test answers one by calling the handler of its button. Drafts outlive a screen
 * and are cleared before each test.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert, FlatList } from 'react-native';
import Toast from 'react-native-toast-message';
import { changeLanguage } from '../../../i18n/i18n';
import { drafts } from '../../../session/drafts';
import { envelope, openScreen, refusal } from '../../../testing/openScreen';
import { localTime } from '../../../utils/dates';
import { hospitalToday } from '../../../utils/hospitalClock';
import VitalSigns from './VitalSigns';

const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
/**
 * Finds the button once and fires all taps within one `act`, so a second tap comes before the
 * screen has settled after the first, as in a real double tap.
 */
const press = (name: string, times = 1) =>
  act(async () => {
    const button = screen.getByRole('button', { name });
    for (let time = 0; time < times; time += 1) fireEvent.press(button);
  });

// A value left unsaved would otherwise turn up in the next test's sheet. The returned promise
// makes Jest wait for the language.
beforeEach(() => {
  drafts.forget();
  return changeLanguage('en');
});

it('keeps a value that was refused, says why, and stores it once in spite of a double tap', async () => {
  const sign = { code: 'huyet_ap', name: 'Blood pressure', unit: 'mmHg', is_monitor: 1 };
  const message = 'This isn’t your patient';
  // The first save is refused with a reason from the server; every later one succeeds.
  const updatePersonStatValues = jest
    .fn()
    .mockRejectedValueOnce({ response: { status: 403, data: { message } } })
    .mockResolvedValue(envelope(null));
  // Holds the resolver of the latest pending `getPersonStats` call, so the test decides when the
  // tile gets its new value.
  let show = (_: object) => {};
  const getPersonStats = jest.fn(() => new Promise<object>((resolve) => (show = resolve)));
  // Nothing has been measured yet.
  getPersonStats.mockResolvedValueOnce(envelope(null));
  // The route has no `person_id`; the 7 to which the value is later sent comes from the plan's
  // details.
  await openScreen(
    VitalSigns,
    {
      // The tile was faster than the plan.
      getCarePlanDetail: async () => envelope({ id: 9, person_id: 7 }),
      getSettingMonitor: async () => envelope({ data: [sign] }),
      getPersonStats,
      getStatHistories: async () => envelope({ data: [], current_page: 1, last_page: 1 }),
      updatePersonStatValues,
    },
    { person_diseases_id: 9 },
  );
  expect(screen.getByText('--')).toBeOnTheScreen();
  await press('Add: Blood pressure');
  fireEvent.changeText(screen.getByLabelText('Systolic'), '120 ');
  // With a systolic value typed, neither an empty diastolic one nor “80,” with nothing after the
  // comma makes a complete reading, so nothing may be sent.
  for (const incomplete of ['', '80,']) {
    fireEvent.changeText(screen.getByLabelText('Diastolic'), incomplete);
    await press('Save');
  }
  expect(updatePersonStatValues).not.toHaveBeenCalled();
  fireEvent.changeText(screen.getByLabelText('Diastolic'), '80');

  await press('Save');
  // The whole list of alerts is compared: the server's own words, once, and none for the
  // incomplete attempts.
  expect(alert.mock.calls.map(([, text]) => text)).toEqual([message]);
  // The refused entry is still there, without the space typed after it.
  expect(screen.getByLabelText('Systolic').props.value).toBe('120');
  await press('Save', 2);
  // One refused call and one for the double tap. Without a guard against the second tap there
  // would be three.
  expect(updatePersonStatValues).toHaveBeenCalledTimes(2);
  expect(updatePersonStatValues).toHaveBeenLastCalledWith(7, {
    values: [
      {
        code: 'huyet_ap',
        value: '120/80',
        created_at: expect.stringMatching(/^\d\d:\d\d \d\d-\d\d-\d{4}$/),
      },
    ],
  });
  // The sheet stays until the tile shows what was saved.
  expect(screen.getByLabelText('Systolic')).toBeOnTheScreen();
  // Only now does the reload of the values end, and with it the sheet closes and the tile shows
  // 120/80.
  await act(async () => show(envelope([{ ...sign, person_id: 7, value: '120/80' }])));
  expect(screen.queryByLabelText('Systolic')).toBeNull();
  expect(screen.getByText('120/80')).toBeOnTheScreen();
});

it('names the patient also when the browser has loaded the page anew', async () => {
  await openScreen(
    VitalSigns,
    {
      getSettingMonitor: async () => envelope({ data: [] }),
      getPersonStats: async () => envelope([]),
      getStatHistories: async () => envelope({ data: [], current_page: 1, last_page: 1 }),
      getCarePlanDetail: async () => envelope({ id: 9, person_id: 7, person: { name: 'Hoa' } }),
    },
    { person_diseases_id: 9, person_id: 7 },
  );
  // The name is in neither the route nor the values, so it must have come from the plan's details.
  screen.getByText('Hoa');
});

it('doesn’t say that there are no data when nothing is watched', async () => {
  // A value exists, but `is_monitor: 0` keeps the sign off the tiles. The screen must then say
  // that nothing is watched, which differs from having no data.
  const sign = { code: 'huyet_ap', name: 'Blood pressure', unit: 'mmHg', is_monitor: 0 };
  const getStatHistories = jest.fn().mockRejectedValue(refusal(404));
  await openScreen(
    VitalSigns,
    {
      getSettingMonitor: async () => envelope({ data: [sign] }),
      getPersonStats: async () => envelope([{ ...sign, person_id: 7, value: '205/118' }]),
      getStatHistories,
      getCarePlanDetail: async () => envelope({ id: 9, person_id: 7 }),
    },
    { person_diseases_id: 9 },
  );
  // Takes the handler from the list's refresh control and calls it directly in place of a pull.
  const { refreshControl } = screen.UNSAFE_getByType(FlatList).props;
  await act(async () => refreshControl.props.onRefresh());
  screen.getByText(/doesn’t watch any vital signs/);
  // Nobody is known whose values could be asked for.
  expect(getStatHistories).not.toHaveBeenCalled();
});

it('takes of a pasted text only what can be but one value', async () => {
  const sugar = { code: 'duong_huyet', name: 'Glucose', unit: 'mmol/L', is_monitor: 1 };
  const pressure = { code: 'huyet_ap', name: 'Blood pressure', unit: 'mmHg', is_monitor: 1 };
  const updatePersonStatValues = jest.fn(async () => envelope(null));
  const requests = {
    getSettingMonitor: async () => envelope({ data: [sugar, pressure] }),
    getPersonStats: async () => envelope([]),
    getStatHistories: async () => envelope({ data: [], current_page: 1, last_page: 1 }),
    updatePersonStatValues,
  };
  await openScreen(VitalSigns, requests, { person_diseases_id: 9, person_id: 7 });
  await press('Add: Glucose');
  // Two cells of a table, and a value with its name
  for (const unclear of ['7,2\t8', 'Glucose 2h 7.8']) {
    fireEvent.changeText(screen.getByPlaceholderText('0'), unclear);
    await press('Save');
  }
  expect(updatePersonStatValues).not.toHaveBeenCalled();
  // Checks the value of the last request, leaving code and time aside.
  const saved = (value: string) =>
    expect(updatePersonStatValues).toHaveBeenLastCalledWith(7, {
      values: [expect.objectContaining({ value })],
    });
  // Spaces and the sign's own unit are no obstacle, and the decimal comma becomes a point: 7.8 is
  // sent.
  fireEvent.changeText(screen.getByPlaceholderText('0'), ' 7,8 mmol/L');
  await press('Save');
  saved('7.8');
  await press('Add: Blood pressure');
  // A whole pressure pasted into the first field is taken as both numbers, so the diastolic field
  // needs no typing.
  fireEvent.changeText(screen.getByLabelText('Systolic'), '138/82 mmHg');
  await press('Save');
  saved('138/82');
});

// The last number is how many saves are sent in all. 36.5 is what was typed, so finding it stored
// makes a repeat needless; 36.6 is another reading, so the typed one has to be sent again.
it.each([
  ['is there already', '36.5', 1],
  ['never arrived, unlike another one', '36.6', 2],
])('after a lost answer, a value that %s is there once', async (_, value, sent) => {
  const sign = { code: 'nhiet_do', name: 'Temperature', unit: '°C', is_monitor: 1 };
  const updatePersonStatValues = jest
    .fn()
    .mockRejectedValueOnce({ message: 'Network Error' })
    .mockResolvedValue(envelope(null));
  const getStatHistories = jest.fn();
  // Empty on opening, and from the reload after the lost answer on it gives the case's value,
  // which the tile then shows.
  const getPersonStats = jest
    .fn()
    .mockResolvedValueOnce(envelope([]))
    .mockResolvedValue(envelope([{ ...sign, person_id: 7, value }]));
  await openScreen(
    VitalSigns,
    {
      getSettingMonitor: async () => envelope({ data: [sign] }),
      getPersonStats,
      getStatHistories,
      updatePersonStatValues,
    },
    { person_diseases_id: 9, person_id: 7 },
  );
  await press('Add: Temperature');
  fireEvent.changeText(screen.getByPlaceholderText('0'), '36,5');
  await press('Save');
  expect(screen.getByText(value)).toBeOnTheScreen();
  // Kept from the first request, to build the stored reading and to compare the repeat with it.
  const [, { values }] = updatePersonStatValues.mock.calls[0];
  expect(values[0].value).toBe('36.5');
  // The request writes 22:58 05-03-2026 where the history writes 2026-03-05T22:58:00. The stored
  // reading gets the very minute that was sent, so only the value tells the two cases apart.
  const time = localTime(values[0].created_at, 'HH:mm DD-MM-YYYY').format('YYYY-MM-DDTHH:mm:ss');
  const stored = { id: 1, code: 'nhiet_do', value, created_at: time, updated_at: time };
  getStatHistories.mockResolvedValue(envelope({ data: [stored], current_page: 1, last_page: 1 }));

  // The doctor tries again some minutes later.
  const now = Date.now() + 5 * 60_000;
  // The clock jumps ahead only now, after the first attempt. A repeat that took the current time
  // would be five minutes off and no longer match `values`.
  jest.useFakeTimers({ now, doNotFake: ['queueMicrotask', 'setImmediate', 'setTimeout'] });
  await press('Save');
  expect(updatePersonStatValues).toHaveBeenCalledTimes(sent);
  expect(updatePersonStatValues).toHaveBeenLastCalledWith(7, { values });
  // The sheet closes in both cases, whether the value was found or sent again.
  expect(screen.queryByPlaceholderText('0')).toBeNull();
});

it('tells which value stands when the doctor keeps the one whose answer was lost', async () => {
  const sign = { code: 'nhiet_do', name: 'Temperature', unit: '°C', is_monitor: 1 };
  const readings: object[] = [];
  // Stores the reading and then fails, so the value is in the history although the sender never
  // hears of it.
  const updatePersonStatValues = jest.fn(async (_, { values: [{ code, value }] }) => {
    readings.push({
      id: 1,
      code,
      value,
      created_at: localTime(hospitalToday()).format('YYYY-MM-DDTHH:mm:ss'),
    });
    throw { message: 'Network Error' };
  });
  await openScreen(
    VitalSigns,
    {
      getSettingMonitor: async () => envelope({ data: [sign] }),
      getPersonStats: async () => envelope([]),
      getStatHistories: async () => envelope({ data: readings, current_page: 1, last_page: 1 }),
      updatePersonStatValues,
    },
    { person_diseases_id: 9, person_id: 7 },
  );
  await press('Add: Temperature');
  fireEvent.changeText(screen.getByPlaceholderText('0'), '36,5');
  await press('Save');
  // The doctor changes the value after the lost answer. As 36.5 is stored by now, sending 39.5 as
  // well would leave two readings, so the screen asks which one stands.
  fireEvent.changeText(screen.getByPlaceholderText('0'), '39,5');
  await press('Save');
  const today = localTime(hospitalToday()).format('DD/MM/YYYY');
  expect(alert.mock.lastCall?.[1]).toContain(`“36.5, ${today}”`);
  const say = jest.spyOn(Toast, 'show');
  await act(async () => {
    // The third argument of `Alert.alert` is the list of buttons; calling the handler stands for
    // the tap.
    const keep = alert.mock.lastCall?.[2]?.find(({ text }) => text === 'Keep the first');
    keep?.onPress?.();
  });
  // Keeping the first sends nothing more, and the message names 36.5, not the 39.5 typed last.
  expect(updatePersonStatValues).toHaveBeenCalledTimes(1);
  expect(say.mock.lastCall?.[0].text2).toBe(`Temperature: 36.5 °C, ${today}`);
});

it('asks once before it stores a value that nobody of this age can have', async () => {
  const sign = { code: 'weight', name: 'Weight', unit: 'kg', is_monitor: 1 };
  // Thirteen months old, so 98.5 kg can't be right, though it would be an ordinary weight for an
  // adult.
  const birthday = localTime().subtract(13, 'month').format('YYYY-MM-DD');
  const updatePersonStatValues = jest
    .fn()
    .mockRejectedValueOnce(refusal(500))
    .mockResolvedValue(envelope(null));
  await openScreen(
    VitalSigns,
    {
      getCarePlanDetail: async () => envelope({ id: 9, person_id: 7, person: { birthday } }),
      getSettingMonitor: async () => envelope({ data: [sign] }),
      getPersonStats: async () => envelope([]),
      getStatHistories: async () => envelope({ data: [], current_page: 1, last_page: 1 }),
      updatePersonStatValues,
    },
    { person_diseases_id: 9, person_id: 7 },
  );
  // Answers the latest alert by the text of its button.
  const answer = (text: string) =>
    act(async () => alert.mock.lastCall?.[2]?.find((button) => button.text === text)?.onPress?.());
  await press('Add: Weight');
  fireEvent.changeText(screen.getByPlaceholderText('0'), '98,5');
  await press('Save');
  expect(alert.mock.lastCall?.[0]).toBe('Weight: 98.5 kg');
  // Going back to editing must send nothing, and the next Save asks again.
  await answer('Continue editing');
  expect(updatePersonStatValues).not.toHaveBeenCalled();

  await press('Save');
  await answer('Save');
  expect(updatePersonStatValues).toHaveBeenCalledTimes(1);
  // The confirmed save failed with 500. This repeat goes out without another answer, as the same
  // value has already been confirmed.
  await press('Save');
  expect(updatePersonStatValues).toHaveBeenCalledTimes(2);
});

it('says of when a latest value is, also that it is older than a week', async () => {
  jest.useFakeTimers({ now: new Date('2030-03-12T08:00:00Z'), doNotFake: ['nextTick'] });
  const signs = [
    { code: 'huyet_ap', name: 'Blood pressure', unit: 'mmHg', is_monitor: 1, value: '138/82' },
    { code: 'spo2', name: 'SpO₂', unit: '%', is_monitor: 1, value: '97' },
    { code: 'glucose', name: 'Glucose', unit: 'mmol/L', is_monitor: 1, value: '14.2' },
  ];
  // For blood pressure the later reading matches the tile's 138/82 and gives the time. SpO₂ has no
  // reading in the past week, hence “Before 05/03/2030”. The glucose reading of 6.1 doesn't match
  // the tile's 14.2, so that tile gets no time at all.
  const readings = [
    { id: 1, code: 'huyet_ap', value: '150/95', created_at: '2030-03-10T07:00:00' },
    { id: 2, code: 'huyet_ap', value: '138/82', created_at: '2030-03-11T21:30:00' },
    // Measured after the value beside it was read
    { id: 3, code: 'glucose', value: '6.1', created_at: '2030-03-12T14:59:00' },
  ];
  await openScreen(
    VitalSigns,
    {
      getSettingMonitor: async () => envelope({ data: signs }),
      getPersonStats: async () => envelope(signs.map((sign) => ({ ...sign, person_id: 7 }))),
      getStatHistories: async () => envelope({ data: readings, current_page: 1, last_page: 1 }),
    },
    { person_diseases_id: 9, person_id: 7 },
  );
  expect(screen.getByText('11/03/2030 21:30')).toBeOnTheScreen();
  expect(screen.getByText('Before 05/03/2030')).toBeOnTheScreen();
  // Two dates for three tiles: a time that belongs to another value must not be shown beside this
  // one.
  expect(screen.getAllByText(/\/2030/)).toHaveLength(2);
  jest.useRealTimers();
});

it('says that values may be old whose times can’t be read', async () => {
  const fever = { code: 'nhiet_do', name: 'Temperature', unit: '°C', person_id: 7, value: '39.5' };
  // The history fails once and is empty from then on. At first the age of 39.5 is unknown, hence
  // the warning; after the reload it is certain that the value is older than the week that was
  // read.
  const getStatHistories = jest.fn().mockRejectedValueOnce(refusal(500));
  getStatHistories.mockResolvedValue(envelope({ data: [], current_page: 1, last_page: 1 }));
  const requests = {
    getSettingMonitor: async () => envelope({ data: [{ ...fever, is_monitor: 1 }] }),
    getPersonStats: async () => envelope([fever]),
    getStatHistories,
  };
  await openScreen(VitalSigns, requests, { person_diseases_id: 9, person_id: 7 });
  screen.getByText('39.5');
  screen.getByText('This may be out of date');
  await press('Reload');
  expect(screen.queryByText('This may be out of date')).toBeNull();
  screen.getByText(/^Before /);
});

it('a new value gets its own time at once: it read as if it were of last week', async () => {
  jest.useFakeTimers({ now: new Date('2030-03-12T08:00:00Z'), doNotFake: ['nextTick'] });
  const sign = { code: 'huyet_ap', name: 'Blood pressure', unit: 'mmHg', person_id: 7 };
  // A reading of another sign: the history isn't empty, yet it has nothing for blood pressure, so
  // that tile starts with “Before”.
  const pulse = { id: 1, code: 'tim_mach', value: '80', created_at: '2030-03-11T07:00:00' };
  const getPersonStats = jest.fn(async () => envelope([{ ...sign, value: '138/82' }]));
  const getStatHistories = jest.fn(async () =>
    envelope({ data: [pulse], current_page: 1, last_page: 1 }),
  );
  const requests = {
    getSettingMonitor: async () => envelope({ data: [{ ...sign, is_monitor: 1 }] }),
    getPersonStats,
    getStatHistories,
  };
  await openScreen(VitalSigns, requests, { person_diseases_id: 9, person_id: 7 });
  screen.getByText('Before 05/03/2030');
  expect(getStatHistories).toHaveBeenCalledTimes(1);

  // Value and code match the new latest value below, so its tile can take its time from this
  // reading.
  const measured = {
    ...pulse,
    code: 'huyet_ap',
    value: '205/118',
    created_at: '2030-03-12T15:00:00',
  };
  getStatHistories.mockResolvedValue(
    envelope({ data: [pulse, measured], current_page: 1, last_page: 1 }),
  );
  getPersonStats.mockResolvedValue(envelope([{ ...sign, value: '205/118' }]));
  // A good minute passes without a touch. The values are read again, and the history has to
  // follow, or 205/118 would stand beside “Before 05/03/2030”.
  await act(() => jest.advanceTimersByTimeAsync(61_000));
  screen.getByText('205/118');
  screen.getByText('12/03/2030 15:00');

  // Even after the history has loaded well before, one failed refresh brings the warning back,
  // since the times may no longer fit the values.
  getStatHistories.mockRejectedValueOnce(refusal(500));
  const { refreshControl } = screen.UNSAFE_getByType(FlatList).props;
  await act(async () => refreshControl.props.onRefresh());
  screen.getByText('This may be out of date');
  jest.useRealTimers();
});
