import { loggedOnly } from './logged';
import type { Card, Cards } from './records';
import { storedClient } from './startedClient';

/** The card of one person, or the cards of several by their identity. */
export function findUsers(identity: string): Promise<Card | undefined>;
export function findUsers(identities: string[]): Promise<Cards | undefined>;
export async function findUsers(identities: string | string[]) {
  const client = storedClient();
  return loggedOnly(`Failed looking up ${identities}'s cards with public keys`, () =>
    client?.findUsers(identities),
  );
}
