/*
 * Checks that `PictureStrip` scrolls to the chosen picture when its content size changes, and
 * leaves the position alone once it is there.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, View } from 'react-native';
import { PictureStrip } from './PictureStrip';

test('the chosen picture comes into sight on phones that scroll before they draw it', () => {
  const pictures = ['ecg', 'echo', 'x-ray'].map((id) => ({ id }));
  render(
    <PictureStrip pictures={pictures} index={2} onTurn={() => {}} renderPicture={() => <View />} />,
  );
  const strip = screen.UNSAFE_getByType(ScrollView);
  const scrollTo = jest.mocked(strip.instance.scrollTo);
  fireEvent(strip, 'layout', { nativeEvent: { layout: { width: 390 } } });
  // Forgets calls made on layout, so that the next check sees what the size change itself causes.
  scrollTo.mockClear();
  fireEvent(strip, 'contentSizeChange');
  // Index 2 times a width of 390 is 780.
  expect(scrollTo).toHaveBeenCalledWith({ x: 780, animated: false });

  fireEvent.scroll(strip, { nativeEvent: { contentOffset: { x: 780 } } });
  scrollTo.mockClear();
  fireEvent(strip, 'contentSizeChange');
  expect(scrollTo).not.toHaveBeenCalled();
});
