import type { Account } from '../doctors/accounts.ts';
import type { Actor } from '../videoRooms/cast.ts';

/** As the app's own members tell it of themselves */
export const actor = ({ id, name, avatar }: Account, more: Partial<Actor>): Actor => ({
  name,
  role: 'presenter',
  accountId: id,
  metadata: { userID: id, avatar: avatar ?? '' },
  ...more,
});
