/*
 * Checks the key that an upload gets, with a storage client that accepts everything.
 */
import { uploadFileByAwsS3 } from './uploadFileByAwsS3';

jest.mock('../../../utils/newUUID', () => ({ newUUID: () => crypto.randomUUID() }));

test('neither its time nor its name tells where a file lies before it is in the circle', async () => {
  // With the clock standing still, both keys start with the same 1798649565 seconds, so only the
  // digits taken from the UUID can tell them apart.
  jest.useFakeTimers({ now: 1_798_649_565_000 });
  const target = { client: { putObject: async () => {} }, circleId: 7 };
  const file = { name: '../Lịch trực.pdf', uri: 'file:1', type: 'application/pdf' };
  const keys = await Promise.all([1, 2].map(() => uploadFileByAwsS3(target, file, {})));
  for (const key of keys)
    expect(key).toMatch(/^resources\/circles\/7\/1798649565\d{8,}_Lịch trực\.pdf$/);
  expect(keys[0]).not.toBe(keys[1]);
});
