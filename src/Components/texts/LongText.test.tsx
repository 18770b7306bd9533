/*
 * Checks that `LongText` cuts by length and by lines, opens the rest in a labelled sheet, and
 * leaves ordinary texts whole.
 */
import { fireEvent, render, screen, within } from '@testing-library/react-native';
import { LongText } from './LongText';

jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ bottom: 0 }) }));

it.each([
  ['word after word', 'Thuốc '.repeat(10_000)],
  ['line after line', '.\n'.repeat(290)],
])('of a text of %s, whoever reads on gets the rest only when he asks', (_, text) => {
  render(<LongText text={text} />);
  const shown = (): string => screen.getByText(/^(Thuốc|\.)/).props.children;
  // The cut at 3000 signs adds three dots, so 3003 at most. The text of 290 short lines is cut at
  // 60 lines instead.
  expect(shown().length).toBeLessThan(3010);
  expect(shown().split('\n').length).toBeLessThan(61);
  fireEvent.press(screen.getByRole('button'));
  expect(within(screen.getByLabelText('Nội dung')).getByText(/^(Thuốc|\.)/)).toHaveTextContent(
    text,
  );
});

it('shows what colleagues usually write as it is', () => {
  // About 760 signs on 40 lines stay under both limits.
  render(<LongText text={'Bệnh nhân ổn định.\n'.repeat(40)} />);
  expect(screen.queryByRole('button')).toBeNull();
});
