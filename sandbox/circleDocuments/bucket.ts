import { createHash, createHmac, randomBytes, randomUUID } from 'node:crypto';
import type { IncomingMessage } from 'node:http';
import { now } from '../clock.ts';
import { open, Reply, type Requests, refusal } from '../router.ts';
import { addFile, hasFile } from '../storage.ts';

/** Everything that phones may put into the store lies here. */
export const FOLDER = 'resources/circles';

const HOUR = 3_600_000;

/** The secrets that phones sign with, by the name of their key */
const secrets = new Map<string, string>();

const newKeys = () => {
  const AccessKeyId = `ASIA${randomBytes(8).toString('hex').toUpperCase()}`;
  const SecretKey = randomBytes(30).toString('base64');
  secrets.set(AccessKeyId, SecretKey);
  const Expiration = (now().getTime() + HOUR) / 1000;
  return { AccessKeyId, SecretKey, SessionToken: randomBytes(24).toString('base64'), Expiration };
};

const sha256 = (text: string) => createHash('sha256').update(text).digest('hex');

const SIGNATURE =
  /^AWS4-HMAC-SHA256 Credential=(?<key>[^/]+)\/(?<scope>[^,]+), SignedHeaders=(?<names>[^,]+), Signature=(?<signature>\w+)$/;

const isSigned = ({ method, url = '', headers }: IncomingMessage) => {
  const {
    key = '',
    scope = '',
    names = '',
    signature,
  } = headers.authorization?.match(SIGNATURE)?.groups ?? {};
  const secret = secrets.get(key);
  if (!secret) return false;
  const lines = names.split(';').map((name) => `${name}:${headers[name]}\n`);
  const content = headers['x-amz-content-sha256'];
  const request = [method, url, '', lines.join(''), names, content].join('\n');
  const text = ['AWS4-HMAC-SHA256', headers['x-amz-date'], scope, sha256(request)].join('\n');
  const sign = (by: string | Buffer, part: string) =>
    createHmac('sha256', by).update(part).digest();
  const signer = scope.split('/').reduce<string | Buffer>(sign, `AWS4${secret}`);
  return sign(signer, text).toString('hex') === signature;
};

/** The object store and the service that gives somebody unknown the keys for it. */
export const bucketRequests: Requests = {
  'POST storage/identity': open(({ request, body }) => {
    const IdentityId = body.IdentityId ?? `ap-southeast-1:${randomUUID()}`;
    const isFirst = String(request.headers['x-amz-target']).endsWith('.GetId');
    return isFirst ? { IdentityId } : { IdentityId, Credentials: newKeys() };
  }),
  'PUT storage/buckets/:bucket/*key': open(({ params: { key = '' }, body, request }) => {
    if (!isSigned(request) || !key.startsWith(`${FOLDER}/`))
      throw refusal(403, { message: 'AccessDenied' });
    if (request.headers['if-none-match'] === '*' && hasFile(key))
      throw refusal(412, { message: 'PreconditionFailed' });
    const content = body instanceof Uint8Array ? body : new Uint8Array();
    addFile(key, content, request.headers['content-type']);
    return new Reply(200);
  }),
};
