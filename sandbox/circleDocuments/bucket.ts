import { createHash, createHmac, randomBytes, randomUUID } from 'node:crypto';
import type { IncomingMessage } from 'node:http';
import { rightsIn } from '../circles/rights.ts';
import { HOUR, MINUTE, now } from '../clock.ts';
import { open, Reply, type Requests, refusal } from '../router.ts';
import { findSession, givenInSessions, type Session } from '../sessions.ts';
import { addFile, isTaken } from '../storage.ts';
import { rightToAdd } from './documents.ts';

/** Everything that phones may put into the store lies here. */
export const FOLDER = 'resources/circles';

type Keys = { secret: string; session?: Session; end: number };

/** What phones sign with for an hour, by key id. Whoever asks without a login gets keys of no session. */
const keys = givenInSessions<Keys>({ isTakenBack: true });

const newKeys = (session?: Session) => {
  const AccessKeyId = `ASIA${randomBytes(8).toString('hex').toUpperCase()}`;
  const SecretKey = randomBytes(30).toString('base64');
  const end = now().getTime() + HOUR;
  keys.set(AccessKeyId, { secret: SecretKey, session, end });
  const Expiration = end / 1000;
  return { AccessKeyId, SecretKey, SessionToken: randomBytes(24).toString('base64'), Expiration };
};

const sha256 = (text: string) => createHash('sha256').update(text).digest('hex');

const SIGNATURE =
  /^AWS4-HMAC-SHA256 Credential=(?<key>[^/]+)\/(?<scope>[^,]+), SignedHeaders=(?<names>[^,]+), Signature=(?<signature>\w+)$/;

/** The keys that a request is signed with */
const signedWith = ({ method, url = '', headers }: IncomingMessage) => {
  const {
    key = '',
    scope = '',
    names = '',
    signature,
  } = headers.authorization?.match(SIGNATURE)?.groups ?? {};
  const owned = keys.get(key);
  if (!owned || owned.end < now().getTime()) return undefined;
  const lines = names.split(';').map((name) => `${name}:${headers[name]}\n`);
  const content = headers['x-amz-content-sha256'];
  const request = [method, url, '', lines.join(''), names, content].join('\n');
  const text = ['AWS4-HMAC-SHA256', headers['x-amz-date'], scope, sha256(request)].join('\n');
  const sign = (by: string | Buffer, part: string) =>
    createHmac('sha256', by).update(part).digest();
  const signer = scope.split('/').reduce<string | Buffer>(sign, `AWS4${owned.secret}`);
  return sign(signer, text).toString('hex') === signature ? owned : undefined;
};

/** A copy of a signed request is soon worthless. Its time is written like 20240131T083000Z. */
const isFresh = ({ headers }: IncomingMessage) => {
  const time = String(headers['x-amz-date']).replace(/^(....)(..)(..T..)(..)/, '$1-$2-$3:$4:');
  return Math.abs(now().getTime() - Date.parse(time)) < 15 * MINUTE;
};

const circleOf = (key: string) => key.match(`^${FOLDER}/(\\d+)/`)?.[1];

const mayAdd = ({ session }: Keys, circle?: string) =>
  session ? rightsIn(circle, session.accountId)[rightToAdd(circle)] : !!circle;

/** The object store, and the service that gives doctors their keys for it */
export const bucketRequests: Requests = {
  'POST storage/identity': open(({ request, body }) => {
    const [token] = Object.values<string>(body.Logins ?? {});
    const session = findSession(token);
    if (body.Logins && !session) throw refusal(403, { __type: 'NotAuthorizedException' });
    const IdentityId = body.IdentityId ?? `ap-southeast-1:${randomUUID()}`;
    const isFirst = String(request.headers['x-amz-target']).endsWith('.GetId');
    return isFirst ? { IdentityId } : { IdentityId, Credentials: newKeys(session) };
  }),
  'PUT storage/buckets/:bucket/*key': open(({ params: { key = '' }, body, request }) => {
    const signer = signedWith(request);
    if (!isFresh(request)) throw refusal(403, { message: 'RequestTimeTooSkewed' });
    if (!signer || !mayAdd(signer, circleOf(key))) throw refusal(403, { message: 'AccessDenied' });
    // Whoever may add a document may not exchange a colleague's.
    if (isTaken(key)) throw refusal(412, { message: 'PreconditionFailed' });
    const content = body instanceof Uint8Array ? body : new Uint8Array();
    addFile(key, content, request.headers['content-type']);
    return new Reply(200);
  }),
};
