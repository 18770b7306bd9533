/*
 * Checks how a failed chat change is told to the doctor and when a request is repeated. A probe
 * component hands the hook's mutate to the test, and each call of the service stays open until the
 * test refuses it, so the doctor can leave the screen in between.
 */
import { act } from '@testing-library/react-native';
import { openScreen } from '../../../testing/openScreen';
import { alert } from '../../../utils/alert';
import { repeatable, useChatChange } from './useChatChange';

jest.mock('../../../utils/alert');
jest.mock('../../../session/currentSession', () => ({ rememberDoctor: () => () => true }));

let refuse = () => {};
const service = () =>
  new Promise((_, reject) => {
    refuse = () => reject({ response: { status: 403 } });
  });

let change = () => {};
const Group = () => {
  change = useChatChange(service).mutate;
  return null;
};

const titles = () => jest.mocked(alert).mock.calls.map(([title]) => title);

it('says that it was about the chat once the doctor is elsewhere', async () => {
  const { goBack } = await openScreen(Group, {});
  await act(async () => change());
  await act(async () => refuse());
  expect(titles()).toEqual(['Thông báo']);

  // Now he leaves before the refusal. The mock's calls add up, so the first title is still in the
  // list.
  await act(async () => change());
  await goBack();
  await act(async () => refuse());
  expect(titles()).toEqual(['Thông báo', 'Chat']);
});

it('asks once more when only the answer was lost, and not when it was refused', async () => {
  const mute = jest
    .fn()
    .mockRejectedValueOnce(new Error('Network Error'))
    .mockResolvedValueOnce({});
  await repeatable<void>(mute)();
  expect(mute).toHaveBeenCalledTimes(2);
  // Both one-time answers are used up, so every call is refused from here on. The count goes from
  // 2 to 3, not to 4, since a failure with a response isn't repeated.
  mute.mockRejectedValue({ response: { status: 403 } });
  await expect(repeatable<void>(mute)()).rejects.toBeTruthy();
  expect(mute).toHaveBeenCalledTimes(3);
});
