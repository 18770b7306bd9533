/*
 * Runs the settings screen against fake requests and checks what a tick shows while its save
 * succeeds, fails or stays unanswered. Each test hands `openScreen` the requests and the route's
 * ids, presses a checkbox found by its accessible name, and then compares the tick, the “Not
 * saved” note and the alert. The fakes often keep a small state of their own, so that the list
 * loaded after a save reflects what was stored. Two further tests cover how thresholds and a
 * missing name are written.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { envelope, openScreen, refusal } from '../../../testing/openScreen';
import { press } from '../../../testing/press';
import { NETWORK_ERROR } from '../../../utils/isNetworkFailure';
import SettingVitalSigns from './SettingVitalSigns';

/**
 * One silent spy serves the whole file: the first test counts its calls, and the one about leaving
 * the screen reads the last of them.
 */
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
beforeEach(() => changeLanguage('en'));

it('leaves a tick as it was set when it fails to save, says so and sends it again', async () => {
  // Plays the server's stored settings. It starts empty, so the row must come from
  // `getPersonStats`, and it gains an entry only when an update succeeds.
  const settings: object[] = [];
  const updateSettingMonitor = jest
    .fn()
    .mockRejectedValueOnce(refusal(500))
    .mockImplementation(async (body) => {
      settings.push({ ...body, name: 'Weight', unit: 'kg' });
      return envelope(null);
    });
  await openScreen(
    SettingVitalSigns,
    {
      getSettingMonitor: async () => envelope({ data: [...settings] }),
      getPersonStats: async () => envelope([{ code: 'weight', name: 'Weight', unit: 'kg' }]),
      updateSettingMonitor,
    },
    { person_diseases_id: 9, person_id: 7 },
  );
  // Looked up anew at each use, so that every check sees the checkbox as last rendered.
  const tick = () => screen.getByRole('checkbox', { name: 'Weight (kg)' });
  expect(tick()).not.toBeChecked();
  await act(async () => {
    fireEvent.press(tick());
  });
  expect(tick()).toBeChecked();
  expect(screen.getByText('Not saved')).toBeOnTheScreen();
  expect(alert).toHaveBeenCalledTimes(1);

  await act(async () => {
    fireEvent.press(screen.getByRole('button', { name: /reload|again|retry/i }));
  });
  // The retry repeats the wanted state, `is_monitor: 1`, and doesn't flip it again: both calls
  // have the very same body.
  expect(updateSettingMonitor.mock.calls).toEqual(
    Array(2).fill([{ person_diseases_id: 9, code: 'weight', is_monitor: 1 }]),
  );
  expect(tick()).toBeChecked();
  expect(screen.queryByText('Not saved')).toBeNull();
});

it('shows what was saved, also when the list can’t be loaded again', async () => {
  // The value given once comes first: the opening load succeeds and each later one fails with 500.
  const getSettingMonitor = jest
    .fn()
    .mockRejectedValue(refusal(500))
    .mockResolvedValueOnce(envelope({ data: [{ code: 'weight', name: 'Weight', is_monitor: 1 }] }));
  const getPersonStats = async () => envelope([]);
  const updateSettingMonitor = async () => envelope(null);
  const requests = { getSettingMonitor, getPersonStats, updateSettingMonitor };
  await openScreen(SettingVitalSigns, requests, { person_diseases_id: 9, person_id: 7 });
  await press('checkbox', 'Weight');
  // The second call is the reload after the save. It fails, so the old list with `is_monitor: 1`
  // is the last one loaded, yet the box must show the saved 0.
  expect(getSettingMonitor).toHaveBeenCalledTimes(2);
  expect(screen.getByRole('checkbox', { name: 'Weight' })).not.toBeChecked();
});

it('doesn’t call unsaved what was saved, though the answer got lost', async () => {
  const weight = { code: 'weight', name: 'Weight', is_monitor: 0 };
  const requests = {
    // A copy, because `weight` is changed below and the change must reach the screen only through
    // another load.
    getSettingMonitor: async () => envelope({ data: [{ ...weight }] }),
    getPersonStats: async () => envelope([]),
    // Stores the change first and then fails as a broken connection does, so the next load proves
    // that the save got through.
    updateSettingMonitor: async () => {
      weight.is_monitor = 1;
      throw { message: NETWORK_ERROR };
    },
  };
  await openScreen(SettingVitalSigns, requests, { person_diseases_id: 9, person_id: 7 });
  await press('checkbox', 'Weight');
  expect(screen.getByRole('checkbox', { name: 'Weight' })).toBeChecked();
  expect(screen.queryByText('Not saved')).toBeNull();
});

it('names each threshold that raises an alarm', async () => {
  // One sign with both limits, one with only a maximum: they read “60 - 140” and “Max : 10”. The
  // index serves as code, so the names are “Sign 0” and “Sign 1”.
  const limits = [{ min_threshold: 60, max_threshold: 140 }, { max_threshold: 10 }];
  const data = limits.map((limit, code) => ({ code, name: `Sign ${code}`, ...limit }));
  const requests = {
    getSettingMonitor: async () => envelope({ data }),
    getPersonStats: async () => envelope([]),
  };
  await openScreen(SettingVitalSigns, requests, { person_diseases_id: 9, person_id: 7 });
  // `getByText` throws unless exactly one element matches, so these lookups are the assertions.
  screen.getByText('60 - 140');
  screen.getByText('Max : 10');
});

it('names what wasn’t saved to who has left the settings', async () => {
  // Keeps the save pending until the test rejects it, which has to happen after `goBack` so that
  // the failure meets a screen already left.
  const { promise, reject } = Promise.withResolvers();
  const requests = {
    getSettingMonitor: async () => envelope({ data: [{ code: 'weight', name: 'Weight' }] }),
    getPersonStats: async () => envelope([]),
    updateSettingMonitor: () => promise,
  };
  const params = { person_diseases_id: 9, person_id: 7 };
  const { goBack } = await openScreen(SettingVitalSigns, requests, params);
  await act(async () => void fireEvent.press(screen.getByRole('checkbox', { name: 'Weight' })));
  await goBack();
  await act(async () => reject(refusal(500)));
  // Only title and message are compared; any buttons passed after them don't matter here.
  expect(alert.mock.lastCall?.slice(0, 2)).toEqual(['Setup parameters', 'Not saved']);
});

it('shows a sign without a name', async () => {
  const getSettingMonitor = async () => envelope({ data: [{ code: 'weight', unit: 'kg' }] });
  const requests = { getSettingMonitor, getPersonStats: async () => envelope([]) };
  await openScreen(SettingVitalSigns, requests, { person_diseases_id: 9, person_id: 7 });
  // The dashes stand in for the missing name, and the unit still follows in brackets.
  expect(screen.getByRole('checkbox', { name: '-- (kg)' })).toBeOnTheScreen();
});
