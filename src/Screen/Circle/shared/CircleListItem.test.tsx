/*
 * Renders one circle as an invitation, as a request and as a membership, and checks which buttons
 * each offers and what they report. The same two mocks serve the first two renders, so the later
 * checks look at the last call.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { Circle } from '../../../api/records/circles';
import { changeLanguage } from '../../../i18n/i18n';
import CircleListItem from './CircleListItem';

const circle: Circle = {
  id: 8501,
  name: 'Hen phế quản',
  code: 'CIRC8501',
  created_by: 1001,
  type: 1,
  member_count: 7,
  is_live_stream: 2,
  meet_room_id: 9501,
  seed_info: { id: 1001, name: 'Trần Anh Đức' },
};

it('tells an invitation that is taken or refused from a request that is withdrawn', async () => {
  await changeLanguage('vi');
  const onAccept = jest.fn();
  const onReject = jest.fn();
  const answers = { item: circle, onAccept, onReject };
  // Finds a button by its role and its Vietnamese label, so it throws if the button isn't there.
  const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

  render(<CircleListItem {...answers} type="pending" />);
  screen.getByText('7 thành viên • Trần Anh Đức');
  press('Tham gia');
  press('Từ chối');
  expect(onAccept).toHaveBeenCalledWith(8501, true);
  expect(onReject).toHaveBeenLastCalledWith(8501, false);

  screen.rerender(<CircleListItem {...answers} type="waiting" />);
  press('Thu hồi');
  // The missing second argument is what tells a withdrawal from the refusal above, which passed
  // `false`.
  expect(onReject).toHaveBeenLastCalledWith(8501);
  expect(screen.queryByText('Live')).toBeNull();

  screen.rerender(<CircleListItem item={circle} type="member" />);
  screen.getByText('Live');
  expect(screen.queryByRole('button')).toBeNull();
});
