import { callsOnScreen } from '../../platform/calls/callsOnScreen';
import { systemCallScreen } from '../../platform/calls/systemCallScreen';
import type { Session } from '../../store/records';
import { calls } from './calls';

jest.mock('../../platform/calls/voipPush');

test('a talk that has outlasted its session goes on for its doctor, but not under the next one', async () => {
  jest.spyOn(systemCallScreen, 'askForAccess').mockResolvedValue();
  const signIn = (userID: number) => calls.start?.({ userID } as Session);
  const talk = { uuid: '1', handle: 'BN3001', name: 'Hoa', isIncoming: false };
  await signIn(1);
  callsOnScreen.add(talk);
  await signIn(1);
  expect(callsOnScreen.find('1')).toBeTruthy();
  await signIn(2);
  expect(callsOnScreen.find('1')).toBeUndefined();
});
