/*
 * Plays the chat service: a signed-in doctor fetches a token, and the calls for metadata and push
 * tokens then prove themselves with it in the `api-token` header. `ownerOf` makes that check for
 * each of them by comparing the token's account with the id in the path. Metadata is kept by
 * account, apart from the tokens, so it outlasts them.
 */
import { randomBytes } from 'node:crypto';
import { now } from '../clock.ts';
import { type Call, open, type Requests, refusal } from '../router.ts';
import { givenInSessions, type Session } from '../sessions.ts';
import { webChatRequests } from './webChat.ts';

const TOKEN_LIFE = 24 * 3600_000;

/** By account */
const metadata = new Map<number, Record<string, string>>();

type Given = { session: Session };
const tokens = givenInSessions<Given>({ isTakenBack: true });
/** Where his messages ring, by account and push token */
const phones = givenInSessions<Given>({ isTakenBack: true });

/** A token opens nobody else's data. */
const ownerOf = ({ request, params: { id } }: Call) => {
  const given = tokens.get(String(request.headers['api-token']));
  // An unknown token leaves `given` undefined, which equals no number, so one comparison refuses
  // that case and a foreign id alike.
  if (given?.session.accountId !== Number(id))
    throw refusal(400, { message: 'The API token is not valid' });
  return given;
};

const metadataOf = (call: Call) => {
  const { accountId } = ownerOf(call).session;
  const known = metadata.get(accountId) ?? {};
  // Stores the new empty object, too: `writeMetadata` changes the returned object in place, and
  // its keys would otherwise be lost.
  metadata.set(accountId, known);
  return known;
};

/** Takes keys that the user has, or only ones that he lacks. */
const writeMetadata = (call: Call, areThere: boolean) => {
  const known = metadataOf(call);
  // All keys are checked before any is written, so a refused call changes nothing. If only `a` is
  // known, a PUT of `a` and `b` fails and leaves `a` as it was.
  if (Object.keys(call.body.metadata).some((key) => key in known !== areThere))
    throw refusal(400, { message: `Metadata ${areThere ? 'missing' : 'there already'}` });
  return Object.assign(known, call.body.metadata);
};

export const hospitalChatRequests: Requests = {
  ...webChatRequests,

  'GET api/go/sendbird/access_token': ({ session }) => {
    const token = randomBytes(20).toString('hex');
    tokens.set(token, { session });
    // Without `unref` this timer would keep the process running for up to a day.
    setTimeout(() => tokens.delete(token), TOKEN_LIFE).unref();
    return { token, expires_at: now().getTime() + TOKEN_LIFE };
  },

  'GET api/hospital-chat/v3/users/:id/metadata': open(metadataOf),
  'PUT api/hospital-chat/v3/users/:id/metadata': open((call) => writeMetadata(call, true)),
  'POST api/hospital-chat/v3/users/:id/metadata': open((call) => writeMetadata(call, false)),
  'POST api/hospital-chat/v3/users/:id/push/:type': open((call) => {
    const { gcm_reg_token, apns_device_token } = call.body;
    // `ownerOf` runs before `set` does, so a refused call stores no phone. The removal below must
    // build the same key.
    phones.set(`${call.params.id} ${gcm_reg_token ?? apns_device_token}`, ownerOf(call));
    return {};
  }),
  'DELETE api/hospital-chat/v3/users/:id/push/:type/:token': open((call) => {
    // Called for its refusal alone; it has to come before the removal.
    ownerOf(call);
    phones.delete(`${call.params.id} ${call.params.token}`);
    return {};
  }),
};
