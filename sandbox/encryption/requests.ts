import { hasExpired, readToken, signToken } from '../jwt.ts';
import { type Call, open, type Requests, refusal } from '../router.ts';
import { backUpColleague, registerColleagues, rememberFormerPhone } from './colleagues.ts';
import { keyServiceOf } from './keyService.ts';

const TOKEN_LIFE = 3600;

/** The service knows its own tokens, not the session's. */
const identityOf = ({ request }: Call) => {
  const claims = readToken(request.headers.authorization?.replace(/^Bearer /, ''));
  if (typeof claims?.identity !== 'string' || hasExpired(claims))
    throw refusal(401, { name: 'TokenError', message: 'The token is not valid' });
  return claims.identity;
};

let letIn: (group: string, identity: string) => Promise<void> = async () => {};

/** The colleagues of a channel hand its keys to members who come with a new phone. */
export const setDoorkeeper = (doorkeeper: typeof letIn) => {
  letIn = doorkeeper;
};

type Run = (
  service: ReturnType<typeof keyServiceOf>,
  call: Call & { identity: string },
) => Promise<unknown>;

const as = (run: Run) =>
  open(async (call) => {
    const identity = identityOf(call);
    try {
      return (await run(keyServiceOf(identity), { ...call, identity })) ?? {};
    } catch (failure) {
      const { name, message, ...details } = failure as Error;
      throw refusal(409, { name, message, ...details });
    }
  });

export const encryptionRequests: Requests = {
  'GET api/go/virgilSecurity/generateToken': ({ account, session }) => ({
    token: signToken({ identity: String(account.id) }, TOKEN_LIFE, session),
  }),
  'GET api/encryption/cards': as(async (service, { query, identity }) => {
    const identities = query.get('identities')?.split(',') ?? [];
    await registerColleagues(identities.filter((other) => other !== identity));
    return service.findCards(identities);
  }),
  'POST api/encryption/key': as(async (service, { body, identity }) => {
    await rememberFormerPhone(identity);
    return service.register(body.key);
  }),
  'PUT api/encryption/key': as((service, { body }) => service.replaceKey(body.key)),
  'DELETE api/encryption/key': as((service) => service.unregister()),
  'GET api/encryption/backup': as(async (service, { identity }) => {
    await backUpColleague(identity);
    return { backup: await service.loadBackup() };
  }),
  'PUT api/encryption/backup': as((service, { body }) => service.saveBackup(body.backup, body.key)),
  'DELETE api/encryption/backup': as((service) => service.deleteBackup()),
  'GET api/encryption/groups/:id': as(async (service, { params: { id = '' }, query, identity }) => {
    await letIn(id, identity);
    return { group: await service.loadGroup(id, Number(query.get('from')) || 1) };
  }),
  'POST api/encryption/groups/:id': as(async (service, { params: { id = '' }, body, identity }) => {
    await letIn(id, identity);
    return service.addTicket(id, body);
  }),
  'DELETE api/encryption/groups/:id': as((service, { params }) =>
    service.deleteGroup(params.id ?? ''),
  ),
};
