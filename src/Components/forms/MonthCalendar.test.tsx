/*
 * Leaves the calendar open over midnight on a fake clock: eleven minutes after 23:50 on December
 * 31 it is 00:01 on January 1. Nothing is pressed, so the month has to follow the day by itself.
 */
import { act, render, screen } from '@testing-library/react-native';
import { MonthCalendar } from './MonthCalendar';

it('goes on to the new day, and with it to the new year, when it stays open overnight', async () => {
  jest.useFakeTimers({ now: new Date(2026, 11, 31, 23, 50) });
  await render(<MonthCalendar only="coming" onChoose={() => {}} />);
  expect(screen.getByRole('heading')).toHaveTextContent('Tháng 12 2026');
  await act(async () => jest.advanceTimersByTime(11 * 60_000));
  expect(screen.getByRole('heading')).toHaveTextContent('Tháng 1 2027');
  expect(screen.getByRole('radio', { name: 'Hôm nay Thứ 6 1 Tháng 1 2027' })).toBeEnabled();
  expect(screen.getByRole('radio', { name: 'Thứ 5 31 Tháng 12 2026' })).toBeDisabled();
});
