import { randomBytes } from 'node:crypto';
import { now } from '../clock.ts';
import { type Call, open, type Requests, refusal } from '../router.ts';
import { onTakeBack } from '../sessions.ts';
import { webChatRequests } from './webChat.ts';

const TOKEN_LIFE = 24 * 3600_000;

type User = { metadata: Record<string, string>; pushTokens: Set<string> };

const users = new Map<string, User>();

/** Whom each token was given to. It opens nobody else's data. */
const owners = new Map<string, number>();

onTakeBack((account) => {
  for (const [token, owner] of owners) if (owner === account) owners.delete(token);
  // Messages may ring on a phone that isn't his.
  users.get(String(account))?.pushTokens.clear();
});

const userOf = ({ request, params: { id = '' } }: Call) => {
  if (owners.get(String(request.headers['api-token'])) !== Number(id))
    throw refusal(400, { message: 'The API token is not valid' });
  const user = users.get(id) ?? { metadata: {}, pushTokens: new Set() };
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

  'GET api/go/sendbird/access_token': ({ account }) => {
    const token = randomBytes(20).toString('hex');
    owners.set(token, account.id);
    return { token, expires_at: now().getTime() + TOKEN_LIFE };
  },

  'GET api/hospital-chat/v3/users/:id/metadata': open((call) => userOf(call).metadata),
  'PUT api/hospital-chat/v3/users/:id/metadata': open((call) => writeMetadata(call, true)),
  'POST api/hospital-chat/v3/users/:id/metadata': open((call) => writeMetadata(call, false)),
  'POST api/hospital-chat/v3/users/:id/push/:type': open((call) => {
    const { gcm_reg_token, apns_device_token } = call.body;
    userOf(call).pushTokens.add(gcm_reg_token ?? apns_device_token);
    return {};
  }),
  'DELETE api/hospital-chat/v3/users/:id/push/:type/:token': open((call) => {
    userOf(call).pushTokens.delete(String(call.params.token));
    return {};
  }),
};
