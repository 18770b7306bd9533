import { randomBytes } from 'node:crypto';
import { now } from '../clock.ts';
import { type Call, open, type Requests, refusal } from '../router.ts';
import { onSessionEnd, onTakeBack, type Session } from '../sessions.ts';
import { webChatRequests } from './webChat.ts';

const TOKEN_LIFE = 24 * 3600_000;

/** `pushes`: by the phone's token, the session that has asked for them */
type User = { metadata: Record<string, string>; pushes: Map<string, Session> };

const users = new Map<string, User>();

/** The session that each token was given out in. It opens nobody else's data. */
const owners = new Map<string, Session>();

/** With the tokens go the pushes: messages may ring on a phone that isn't his. */
const drop = (accountId: number, isLost: (session: Session) => boolean) => {
  for (const held of [owners, users.get(String(accountId))?.pushes])
    for (const [token, session] of held ?? []) if (isLost(session)) held?.delete(token);
};

onTakeBack((account) => drop(account, ({ accountId }) => accountId === account));
onSessionEnd((ended) => drop(ended.accountId, (session) => session === ended));

const ownerOf = ({ request, params: { id } }: Call) => {
  const owner = owners.get(String(request.headers['api-token']));
  if (owner?.accountId !== Number(id))
    throw refusal(400, { message: 'The API token is not valid' });
  return owner;
};

const userOf = (call: Call) => {
  const id = String(ownerOf(call).accountId);
  const user = users.get(id) ?? { metadata: {}, pushes: new Map() };
  users.set(id, user);
  return user;
};

/** Takes keys that the user has, or only ones that he lacks. */
const writeMetadata = (call: Call, areThere: boolean) => {
  const { metadata } = userOf(call);
  if (Object.keys(call.body.metadata).some((key) => key in metadata !== areThere))
    throw refusal(400, { message: `Metadata ${areThere ? 'missing' : 'there already'}` });
  return Object.assign(metadata, call.body.metadata);
};

export const hospitalChatRequests: Requests = {
  ...webChatRequests,

  'GET api/go/sendbird/access_token': ({ session }) => {
    const token = randomBytes(20).toString('hex');
    owners.set(token, session);
    setTimeout(() => owners.delete(token), TOKEN_LIFE).unref();
    return { token, expires_at: now().getTime() + TOKEN_LIFE };
  },

  'GET api/hospital-chat/v3/users/:id/metadata': open((call) => userOf(call).metadata),
  'PUT api/hospital-chat/v3/users/:id/metadata': open((call) => writeMetadata(call, true)),
  'POST api/hospital-chat/v3/users/:id/metadata': open((call) => writeMetadata(call, false)),
  'POST api/hospital-chat/v3/users/:id/push/:type': open((call) => {
    const { gcm_reg_token, apns_device_token } = call.body;
    userOf(call).pushes.set(gcm_reg_token ?? apns_device_token, ownerOf(call));
    return {};
  }),
  'DELETE api/hospital-chat/v3/users/:id/push/:type/:token': open((call) => {
    userOf(call).pushes.delete(String(call.params.token));
    return {};
  }),
};
