import type { EThree } from './EThree';

/** Where the app keeps the client of whoever is signed in; it says so before the first start. */
export const encryptionHost = { client: (): EThree | undefined => undefined };

export const storedClient = () => encryptionHost.client();

export const startedClient = () => {
  const client = storedClient();
  if (!client) throw new Error('The encryption has not started');
  return client;
};
