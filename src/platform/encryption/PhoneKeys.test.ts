/*
 * Runs `PhoneKeys` on `keyStorage` and looks into `largeStorage` beneath it for what was really
 * written or removed. The tests share one made-up history of group keys, whole or its first three.
 * Each test uses identities of its own, so that stored entries don't mix.
 */
import { keyStorage } from '../secrets/keyStorage';
import { largeStorage } from '../secrets/largeStorage';
import type { GroupKey } from './groupKeys';
import { PhoneKeys } from './PhoneKeys';

const PUBLIC_KEY = 'k'.repeat(43);

/** A channel that somebody joins day by day, and one leaves on the way */
const keys = Array.from({ length: 240 }, (_, day): GroupKey => {
  const members = Array.from({ length: day + 2 }, (_, id) => [`${1000 + id}`, PUBLIC_KEY]);
  // Day 100 has 102 members; day 101 also has 102, since one joins and 1050 is gone.
  if (day > 100) members.splice(50, 1);
  return {
    id: `${day}`,
    key: PUBLIC_KEY,
    author: '1000',
    members: Object.fromEntries(members),
    number: day + 1,
    fingerprint: 'f'.repeat(22),
  };
});

test('the keys of a channel that hundreds have joined take little room and come back whole', async () => {
  const phone = await PhoneKeys.open(keyStorage, '1000');
  await phone.setPrivateKey('private');
  await phone.setGroup('group', keys);
  const again = await PhoneKeys.open(keyStorage, '1000');
  expect(await again.group('group')).toEqual(keys);
  const stored = await largeStorage.getItem('encryption.1000.group');
  // Written out in full, the roughly 29,000 member entries would take over a million characters.
  expect(stored?.length).toBeLessThan(100_000);
});

test('a sign-out also takes the keys that only another tab has loaded, and nobody else’s', async () => {
  const [tab, other, colleague] = [
    await PhoneKeys.open(keyStorage, '100'),
    await PhoneKeys.open(keyStorage, '100'),
    await PhoneKeys.open(keyStorage, '1000'),
  ];
  // A new private key clears its identity's storage, so both phones of 100 need theirs before any
  // group is stored.
  for (const phone of [tab, other, colleague]) await phone.setPrivateKey('private');
  for (const phone of [other, colleague]) await phone.setGroup('group', keys.slice(0, 3));
  // `tab` has no group in its own list, so only `removeAll` with `encryption.100.` finds it; the
  // final dot spares 1000.
  await tab.clear();
  expect(await largeStorage.getItem('encryption.100.group')).toBeNull();
  expect(await largeStorage.getItem('encryption.1000.group')).not.toBeNull();
});

test('keys of a chat that can’t be read count as none, so that they are loaded again', async () => {
  const phone = await PhoneKeys.open(keyStorage, '7');
  await phone.setPrivateKey('private');
  await phone.setGroup('group', keys.slice(0, 3));
  jest.spyOn(largeStorage, 'getItem').mockRejectedValueOnce(new Error('disk I/O error'));
  expect(await phone.group('group')).toBeUndefined();
});
