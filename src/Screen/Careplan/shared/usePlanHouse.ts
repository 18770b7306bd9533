import type { PersonDisease } from '../../../api/records/carePlans';
import { useWorkspaceId } from '../../../session/useWorkspaceId';
import { useWorkspaces } from '../../Workspace/queries';

/**
 * The workspace in which a plan's visits are booked and its team is chosen. None for a doctor from outside,
 * who can do neither there: he goes on in his present one.
 */
export const usePlanHouse = (plan?: Pick<PersonDisease, 'clinic_id'>) => {
  const house = plan?.clinic_id;
  const present = useWorkspaceId();
  const { rows } = useWorkspaces(!!house && house !== present);
  return rows?.every(({ id }) => id !== house) ? undefined : house;
};
