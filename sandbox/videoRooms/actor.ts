import type { Account } from '../doctors/accounts.ts';
import type { Actor } from './cast.ts';

/** The same `metadata` as the app's own peers have */
export const actor = ({ id, name, avatar }: Account, more: Partial<Actor>): Actor => ({
  name,
  role: 'presenter',
  accountId: id,
  metadata: { userID: id, avatar: avatar ?? '' },
  ...more,
});
