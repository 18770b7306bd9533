/*
 * Opens the order list a minute before midnight, picks a start day and lets the clock run into the
 * next day.
 */
import { act, screen } from '@testing-library/react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { openScreen } from '../../../testing/openScreen';
import { press } from '../../../testing/press';
import ListOrder from './ListOrder';

afterEach(() => jest.useRealTimers());

it('goes on to the new day while only the first day is picked', async () => {
  const now = new Date(2026, 2, 5, 23, 59);
  // The functions left real let promises settle while the clock stands still.
  jest.useFakeTimers({ now, doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  await changeLanguage('en');
  await openScreen(ListOrder, { getListEcomOrder: async () => ({ data: [] }) });
  const days = () => screen.getAllByText(/^\d\d\/\d\d\/\d{4}$/).map((day) => day.props.children);
  await press('button', /26\/02\/2026$/);
  await press('button', 'Confirm');
  expect(days()).toEqual(['26/02/2026', '05/03/2026']);
  // Two minutes lead from 23:59 to 00:01: the end moves on, the picked start stays.
  await act(() => jest.advanceTimersByTimeAsync(120_000));
  expect(days()).toEqual(['26/02/2026', '06/03/2026']);
});
