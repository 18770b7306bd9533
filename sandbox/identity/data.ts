import { accountByEmail } from '../doctors/accounts.ts';

/** For journeys that don't take `doctors` from doctors/samples.ts yet. */
export const demoAccount = (user: string) => {
  const account = accountByEmail(`${user}@zeva.test`);
  if (!account) throw new Error(`No account ${user}`);
  return account;
};
