import { hmac } from '@noble/hashes/hmac';
import { sha256 } from '@noble/hashes/sha2';
import { bytesToHex } from '@noble/hashes/utils';

export const ALGORITHM = 'AWS4-HMAC-SHA256';

type SignedRequest = {
  verb: string;
  /** Encoded, without the server and without questions */
  path: string;
  /** All that are signed, by their names in small letters */
  headers: Record<string, string>;
  /** The content's digest, or what says that there is none */
  content: string;
};

/** The day, the region and the service that a signature is good for */
export const scopeOf = (time: string, region: string) =>
  `${time.slice(0, 8)}/${region}/s3/aws4_request`;

export const signedNames = (headers: SignedRequest['headers']) =>
  Object.keys(headers).sort().join(';');

/** `time` is written like 20240131T083000Z. */
export const signatureOf = (
  { verb, path, headers, content }: SignedRequest,
  { time, region, secret }: { time: string; region: string; secret: string },
) => {
  const lines = Object.keys(headers)
    .sort()
    .map((name) => `${name}:${headers[name]?.trim()}\n`);
  const request = [verb, path, '', lines.join(''), signedNames(headers), content].join('\n');
  const scope = scopeOf(time, region);
  const text = [ALGORITHM, time, scope, bytesToHex(sha256(request))].join('\n');

  let key: string | Uint8Array = `AWS4${secret}`;
  for (const part of scope.split('/')) key = hmac(sha256, key, part);
  return bytesToHex(hmac(sha256, key, text));
};
