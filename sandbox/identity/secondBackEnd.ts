/*
 * Answers sign-in, sign-up and token renewal for a second back end that shares the accounts but
 * keeps its own password on each of them. Sign-up must come before sign-in, because it sets
 * `secondPassword`.
 */
import { open, type Requests, refusal } from '../router.ts';
import { grantTokens, renewTokens } from '../sessions.ts';
import { accountByEmail } from './data.ts';

/** The second back end keeps passwords of its own and knows an account only after its sign-up. */
export const secondBackEndRequests: Requests = {
  'POST second/api/go/userlogin': open(({ body }) => {
    const account = accountByEmail(String(body.email));
    // The check for undefined comes first: otherwise a body without a password would equal the
    // missing password of an account that has not signed up.
    if (account?.secondPassword === undefined || account.secondPassword !== body.password)
      throw refusal(400, { message: 'Unknown account' });
    return { code: 200, data: grantTokens(account.id) };
  }),
  'POST second/api/go/usersignup': open(({ body }) => {
    const account = accountByEmail(String(body.email));
    if (!account) throw refusal(404, { message: 'Unknown account' });
    if (account.secondPassword !== undefined) throw refusal(409, { message: 'Already signed up' });
    account.secondPassword = String(body.password);
    return { code: 200, data: null };
  }),
  'POST second/api/go/refresh-token': open(({ body }) => {
    const tokens = renewTokens(String(body.refresh_token));
    if (!tokens) throw refusal(403, { message: 'Unknown token' });
    return { code: 200, data: tokens };
  }),
};
