/*
 * Takes a call from the phone's history through the lookup of the account up to `startCall`, which
 * is replaced so that no real call goes out.
 */
import { RNTwilioPhone } from '../../platform/calls/RNTwilioPhone';
import { AppUserStore } from '../AppUserStore';
import { callFromHistory } from './callFromHistory';

const startCall = jest.spyOn(RNTwilioPhone, 'startCall').mockResolvedValue();
const getUserName = jest.fn();

beforeEach(() => {
  globalThis.$rf = { getRequest: () => ({ getUserName }) } as unknown as typeof $rf;
  // With `user.id` present, nothing waits for the profile or loads it; it also makes the caller
  // 'BS1001'.
  AppUserStore.update('info', { id: 501, name: 'Anh', user: { id: 1001 } as never });
});

const answer = (Name: string, Type: number) => ({
  status: 200,
  data: { Name, Type, Avatar: null },
});
const callBack = (handle: string) => callFromHistory({ handle, callUUID: 'u' });

// Type 0 gives the prefix 'BS' and 1 gives 'BN'; an empty name is replaced by the account number.
it.each([
  ['a doctor', answer('Hà', 0), 'BS1002', 'Hà'],
  ['a patient', answer('Hoa', 1), 'BN1002', 'Hoa'],
  ['somebody without a name', answer('', 1), 'BN1002', '1002'],
])('calls %s back', async (_, reply, identity, name) => {
  getUserName.mockResolvedValue(reply);
  await callBack('1002');
  expect(startCall).toHaveBeenCalledWith(identity, name, 'BS1001', expect.anything());
});

it('calls no number that another app made up', async () => {
  // This one fails the check for digits, before any request. '113' passes it and is stopped by the
  // failed lookup.
  await callBack('0900/../1002');
  expect(getUserName).not.toHaveBeenCalled();
  getUserName.mockRejectedValue({ response: { status: 404 } });
  await callBack('113');
  expect(startCall).not.toHaveBeenCalled();
});
