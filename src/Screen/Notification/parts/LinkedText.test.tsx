import { fireEvent, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { LinkedText } from './LinkedText';

test('a link in a notice shows the site that it opens', () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined as never);
  // Cyrillic "е" and "а"
  render(<LinkedText text="Xem https://zеvа.vn/kq, gấp" />);
  fireEvent.press(screen.getByRole('link', { name: 'https://xn--zv-8kcs.vn/kq' }));
  expect(open).toHaveBeenCalledWith('https://zеvа.vn/kq');
});
