import type { RoomAccess } from '../../../../meeting/useRoom';
import { isPerson } from '../people';

/** The roles that people can have in a room */
export const rolesIn = ({ roles }: Pick<RoomAccess, 'roles'>) =>
  roles.filter((role) => isPerson({ role })).map(({ name }) => name);
