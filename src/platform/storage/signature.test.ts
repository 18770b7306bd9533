/*
 * Checks `signatureOf` against one request whose signature is known, so a change to the order of
 * headers, the line breaks or the chain of keys shows.
 */
import { signatureOf } from './signature';

it('signs as the object store does', () => {
  // Signed twice: as a header and as the last line of the request.
  const content = '44ce7dd67c959e0d3524ffac1771dfbba87d2b6b4b4e99e42034a8b803f8b072';
  const time = '20130524T000000Z';
  const headers = {
    host: 'examplebucket.s3.amazonaws.com',
    date: 'Fri, 24 May 2013 00:00:00 GMT',
    'x-amz-storage-class': 'REDUCED_REDUNDANCY',
    'x-amz-date': time,
    'x-amz-content-sha256': content,
  };
  const secret = 'wJalrXUtnFEMI/K7MDENG/bPxRfiCYEXAMPLEKEY';
  const request = { verb: 'PUT', path: '/test%24file.text', headers, content };
  expect(signatureOf(request, { time, region: 'us-east-1', secret })).toBe(
    '98ad721746da40c64f1a55b78f14c238d841ea1380cd77a1b5971af0ece108bd',
  );
});
