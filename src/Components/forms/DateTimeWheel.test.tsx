/*
 * Runs the wheels inside a small parent that holds the date, as a form would, and checks both what
 * the wheels show and which date is reported. The two may differ: the wheels keep what was turned
 * to, while `onChange` gets the nearest date within the limits. Fake timers are run out where the
 * lists have to settle before the wheels are read.
 */
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { useState } from 'react';
import { FlatList } from 'react-native';
import { changeLanguage } from '../../i18n/i18n';
import { DateTimeWheel } from './DateTimeWheel';
import type { DateTimeWheelProps } from './dateTimeWheelProps';
import { ROW } from './WheelColumn';

const onChange = jest.fn();
beforeEach(() => changeLanguage('en'));

type Props = Omit<DateTimeWheelProps, 'label' | 'value' | 'onChange'> & { start: Date };

/**
 * Hands each date straight back as the new `value`, so that later turns build on earlier ones.
 * `more` is spread after `maximumDate`, which lets a test put its own limit in place of today.
 */
const Chooser = ({ start, ...more }: Props) => {
  const [value, setValue] = useState(start);
  const take = (date: Date) => {
    onChange(date);
    setValue(date);
  };
  const today = new Date(2026, 2, 5, 14, 20);
  return <DateTimeWheel maximumDate={today} {...more} label="When" value={value} onChange={take} />;
};

const wheel = (part: string) => screen.getByRole('slider', { name: `When: ${part}` });
const shown = () => screen.getAllByRole('slider').map((one) => one.props['aria-valuetext']);

/** Turns a wheel past some rows, down to the last one. */
const spin = (part: string, ...rows: number[]) => {
  // The events go to the list inside the wheel, between a start and an end of the drag. An offset
  // is the row's number times `ROW`, counted from 0.
  const list = within(wheel(part)).UNSAFE_getByType(FlatList);
  fireEvent(list, 'scrollBeginDrag');
  for (const row of rows)
    fireEvent.scroll(list, { nativeEvent: { contentOffset: { y: row * ROW } } });
  fireEvent(list, 'scrollEndDrag');
};

it('the phone takes what stands in the middle, and the nearest date that there is', () => {
  jest.useFakeTimers();
  render(<Chooser mode="date" start={new Date(2025, 0, 31, 8)} />);
  expect(shown()).toEqual(['31', 'January', '2025']);

  // Row 1 is February, which has no 31st in 2025, so the 28th is taken. At March the 31st is back,
  // because the day's wheel never gave it up.
  spin('Month', 1);
  expect(onChange).toHaveBeenLastCalledWith(new Date(2025, 1, 28, 8));
  spin('Month', 2);
  expect(onChange).toHaveBeenLastCalledWith(new Date(2025, 2, 31, 8));
  // The years begin at 1900 here, so this row is 2026. March 31 would lie after the latest date,
  // which is therefore taken whole, with its 14:20 in place of 8:00.
  spin('Year', 2026 - 1900);
  expect(onChange).toHaveBeenLastCalledWith(new Date(2026, 2, 5, 14, 20));
  act(() => jest.runAllTimers());
  expect(shown()).toEqual(['31', 'March', '2026']);
  expect(screen.getByRole('status')).toHaveTextContent('05/03/2026');
});

it('no wheel turns back on the way to a day after the month’s end', () => {
  jest.useFakeTimers();
  const today = new Date(2026, 11, 31, 8);
  const last = new Date(2028, 11, 31);
  render(<Chooser mode="date" start={today} minimumDate={today} maximumDate={last} />);
  // December 2 and then January 2 of 2026 lie before the earliest day, so today is reported twice.
  // Only the year's turn to 2027 makes January 2 a date that can be taken.
  for (const [part, row] of [
    ['Day', 1],
    ['Month', 0],
    ['Year', 1],
  ] as const) {
    spin(part, row);
    act(() => jest.runAllTimers());
  }
  expect(shown()).toEqual(['02', 'January', '2027']);
  expect(onChange.mock.calls).toEqual([[today], [today], [new Date(2027, 0, 2, 8)]]);
  expect(screen.queryByRole('status')).toBeNull();
});

it('a screen reader turns the wheels step by step', () => {
  render(<Chooser mode="time" minuteInterval={30} start={new Date(2026, 2, 5, 10, 10)} />);
  expect(shown()).toEqual(['10', '10']);
  const turn = (part: string, actionName: string) =>
    fireEvent(wheel(part), 'accessibilityAction', { nativeEvent: { actionName } });
  // The 10 stands on the wheel although it is no half hour. The first step leads to 30, and the
  // second finds nothing after it.
  turn('Minute', 'increment');
  turn('Minute', 'increment');
  turn('Hour', 'decrement');
  expect(shown()).toEqual(['09', '30']);
  expect(onChange).toHaveBeenLastCalledWith(new Date(2026, 2, 5, 9, 30));
  turn('Hour', 'increment');
  // The steps ask for hours past the latest time, 14:20; the last half hour before that is 14:00.
  for (let hour = 10; hour < 16; hour += 1) turn('Hour', 'increment');
  expect(screen.getByRole('status')).toHaveTextContent('14:00');
});
