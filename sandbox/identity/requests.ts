import { envelope, open, type Requests, refusal } from '../router.ts';
import { startSession } from '../sessions.ts';
import { accounts } from './data.ts';

export const identityRequests: Requests = {
  'POST api/auth/login': open(({ body }) => {
    const account = accounts.find(({ email }) => email === body.username);
    if (!account || account.password !== body.password)
      throw refusal(400, { message: 'Wrong e-mail or password' });
    return { data: { access_token: startSession(account.id).token } };
  }),
  'GET api/auth/visit': () => envelope(null),
};
