import type { RoomAccess } from '../../../../meeting/useRoom';
import { isPerson } from '../people';

/** What somebody can be in a room */
export const rolesIn = ({ roles }: Pick<RoomAccess, 'roles'>) =>
  roles.filter((role) => isPerson({ role })).map(({ name }) => name);
