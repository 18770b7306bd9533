/*
 * Runs useMemberAction inside a component that renders nothing and hands out the hook's result, so
 * that the test can call it as a screen would.
 */
import { act } from '@testing-library/react-native';
import type { Circle, CircleMember } from '../../../api/records/circles';
import { envelope, openScreen } from '../../../testing/openScreen';
import { alert } from '../../../utils/alert';
import { CircleMemberStatus } from '../records';
import { useMemberAction } from './useMemberAction';

jest.mock('../../../utils/alert');

let actions: ReturnType<typeof useMemberAction> | undefined;

const Members = () => {
  actions = useMemberAction({ id: 7, name: 'Tuyến yên' } as Circle);
  return null;
};

it('says why a doctor who has withdrawn his request can’t be admitted', async () => {
  const member = { id: 3, user_id: 4, status: CircleMemberStatus.asked } as CircleMember;
  const message = 'Thành viên này không còn trong danh sách.';
  await openScreen(Members, {
    acceptMemberToCirclePublic: () =>
      Promise.reject({ response: { status: 500, data: { message } } }),
    // No membership is found, so the refusal isn't taken for a success and its message reaches the
    // alert.
    getMemberCircle: async () => envelope(null),
  });
  // Needs an act of its own: only after the next render does `actions` hold a `confirm` that knows
  // the question.
  await act(async () => actions?.ask('accept', member));
  await act(async () => actions?.confirm());
  expect(alert).toHaveBeenCalledWith(expect.anything(), message);
});
