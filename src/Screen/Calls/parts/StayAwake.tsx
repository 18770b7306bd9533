import { useStayAwake } from '../../../utils/useStayAwake';

/** Part of a running call: its buttons stay at hand. */
export const StayAwake = () => {
  useStayAwake();
  return null;
};
