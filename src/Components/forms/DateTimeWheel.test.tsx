import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { DateTimeWheel } from './DateTimeWheel.web';

const onChange = jest.fn();

const Birthday = () => {
  const [value, setValue] = useState(new Date(1990, 0, 1));
  const take = (date: Date) => {
    onChange(date.toDateString());
    setValue(date);
  };
  const today = new Date(2026, 2, 5);
  return (
    <DateTimeWheel mode="date" label="Born" value={value} onChange={take} maximumDate={today} />
  );
};

/** What the browser's field says after each key. */
const type = (...texts: string[]) => {
  for (const value of texts) {
    fireEvent(screen.root, 'change', { target: { value } });
    expect(screen.root.props.value).toBe(value);
  }
};

it('keeps what is typed in the browser and hands over whole dates only', () => {
  render(<Birthday />);
  expect(screen.root.props.value).toBe('1990-01-01');
  type('', '0001-03-05', '0019-03-05', '0196-03-05');
  expect(onChange).not.toHaveBeenCalled();
  type('1968-03-05', '2968-03-05');
  expect(onChange.mock.calls).toEqual([[new Date(1968, 2, 5).toDateString()]]);
});
