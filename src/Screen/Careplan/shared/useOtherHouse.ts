/*
 * Gives names to care plans: one hook puts the present workspace and the texts into otherHouse,
 * the other joins its answer to the plan's name and drops whichever part is empty.
 */
import type { PersonDisease } from '../../../api/records/carePlans';
import { useText } from '../../../i18n/useText';
import { useWorkspaceId } from '../../../session/useWorkspaceId';
import { otherHouse, planName } from '../records';

export const useOtherHouse = () => {
  const t = useText();
  const workspace = useWorkspaceId();
  return (plan: PersonDisease) => otherHouse(plan, workspace, t);
};

/** What a plan is called where one is chosen */
export const usePlanChoiceName = () => {
  const t = useText();
  const houseOf = useOtherHouse();
  return (plan: PersonDisease) => [houseOf(plan), planName(plan, t)].filter(Boolean).join(' • ');
};
