import type { PersonDisease } from '../../../api/records/carePlans';
import { useText } from '../../../i18n/useText';
import { useWorkspaceId } from '../../../session/useWorkspaceId';
import { otherHouse } from '../records';

export const useOtherHouse = () => {
  const t = useText();
  const workspace = useWorkspaceId();
  return (plan: PersonDisease) => otherHouse(plan, workspace, t);
};
