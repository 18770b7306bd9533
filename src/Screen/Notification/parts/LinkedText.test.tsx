import { fireEvent, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { agree } from '../../../testing/agree';
import { LinkedText } from './LinkedText';

test('only the address in a notice is a link', () => {
  agree();
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined as never);
  render(<LinkedText text="Xem www.zeva.vn/kq, gấp" />);
  fireEvent.press(screen.getByRole('link', { name: 'www.zeva.vn/kq' }));
  expect(open).toHaveBeenCalledWith('http://www.zeva.vn/kq');
});
