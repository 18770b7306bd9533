/*
 * Renders the grid with differing numbers of pictures, presses each tile, and compares the
 * handler's calls and the visible "+n" text with the table.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ImageGrid } from './ImageGrid';

it.each([
  { pictures: 0, tiles: 0 },
  { pictures: 1, more: 4, tiles: 1 },
  { pictures: 2, more: 4, tiles: 2, count: '+4' },
  { pictures: 3, tiles: 3 },
  { pictures: 5, tiles: 5 },
  { pictures: 5, more: 9, tiles: 5, count: '+9' },
  { pictures: 8, tiles: 5, count: '+3' },
])('$pictures pictures: $tiles tiles, count $count', ({ pictures, more, tiles, count }) => {
  const source = Array.from({ length: pictures }, (_, index) => ({ uri: `${index}.png` }));
  const onPress = jest.fn();
  render(<ImageGrid source={source} numberImagesToShow={more} onPressImage={onPress} />);

  // `fireEvent.press` hands 'tap' to the handler in place of an event, so the calls also show that
  // the event is passed on.
  const buttons = screen.queryAllByRole('button');
  for (const button of buttons) fireEvent.press(button, 'tap');
  expect(onPress.mock.calls).toEqual(
    source.slice(0, tiles).map(({ uri }, index) => {
      return ['tap', uri, { isLastImage: Boolean(count) && index === tiles - 1 }];
    }),
  );
  // JSX keeps "+" and the number as two children, hence the join.
  expect(screen.queryAllByText(/^\+/).map((text) => text.props.children.join(''))).toEqual(
    count ? [count] : [],
  );
});
