import axios from 'axios';
import { SendbirdAPI } from '../../platform/hospitalChat/SendbirdAPI';
import { setAuthStack, setSendBirdToken } from '../../store/actions';
import type { Session } from '../../store/records';
import { store } from '../../store/store';
import { rootWorker } from '../workers';
import { hasHospitalChat, hospitalChat, needsToken } from './hospitalChat';

const NOW = Date.parse('2026-03-02T08:00:00Z');
const minutes = (count: number) => NOW + count * 60_000;

test.each<[string, string | null, string | number | null, boolean]>([
  ['no token', null, null, true],
  ['a token that has run out', 't', minutes(-1), true],
  ['a token in its last ten minutes', 't', minutes(10), true],
  ['a good token', 't', minutes(11), false],
  ['a good token whose end is a date text', 't', '2026-03-02T09:00:00Z', false],
  ['a token with an unreadable end', 't', 'soon', true],
])('%s', (_, sendBirdToken, sendBirdTokenExpiresAt, isNeeded) => {
  expect(needsToken({ sendBirdToken, sendBirdTokenExpiresAt }, NOW)).toBe(isNeeded);
});

test.each<[(number | string)[], boolean]>([
  [[], false],
  [[4], true],
  [['68', 201], true],
  [[201, 4], false],
])('memberships of %j have a hospital chat: %s', (organizations, isExpected) => {
  const memberships = organizations.map((org_id) => ({ org_id, is_default: 0 as const }));
  expect(hasHospitalChat(memberships)).toBe(isExpected);
});

test('with yesterday’s token the doctor is known to the chat by a new one', async () => {
  rootWorker();
  const anh = { jwtToken: 'anh', userID: 1001 } as Session;
  store.dispatch(setAuthStack(anh));
  store.dispatch(setSendBirdToken({ sendBirdToken: 'old', sendBirdTokenExpiresAt: minutes(0) }));
  const data = { token: 'new', expires_at: Date.now() + 3_600_000 };
  axios.defaults.adapter = async (config) => ({ status: 200, config, data }) as never;
  const update = jest.spyOn(SendbirdAPI, 'updateMetadata').mockResolvedValue();
  await hospitalChat.start?.(anh);
  await new Promise(setImmediate);
  expect(update.mock.calls.map(([user]) => user)).toEqual([{ id: 1001, key: 'new' }]);
});
