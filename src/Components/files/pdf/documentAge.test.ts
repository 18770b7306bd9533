/*
 * Checks, with a mocked `fetch`, which age in seconds `documentAge` makes of a server's headers,
 * and when it gives none.
 */
import { documentAge } from './documentAge';

const now = 'Thu, 12 Mar 2026 09:00:00 GMT';

// Equal times give 0 and absent headers give NaN; both become 1. A refusal gives nothing, even
// with a date.
test.each([
  [
    'issued an hour ago',
    { Date: now, 'Last-Modified': 'Thu, 12 Mar 2026 08:00:00 GMT' },
    200,
    3600,
  ],
  ['issued this very second', { Date: now, 'Last-Modified': now }, 200, 1],
  ['of a server that tells no time', {}, 200, 1],
  ['that is refused', { Date: now }, 403, undefined],
])('a document %s', async (_, headers, status, age) => {
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(null, { status, headers }));
  expect(await documentAge('https://zeva.test/ket-qua.pdf')).toBe(age);
});

test('without a network the copy has to do', async () => {
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Network request failed'));
  expect(await documentAge('https://zeva.test/ket-qua.pdf')).toBeUndefined();
});
