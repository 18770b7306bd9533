import { refusal } from '../router.ts';
import { accountByEmail } from './accounts.ts';

/** The account that a control names. */
export const knownAccount = (email: string) => {
  const account = accountByEmail(email);
  if (!account) throw refusal(404, { message: `No account ${email}` });
  return account;
};
