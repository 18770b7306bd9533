import { useKeepAwake } from 'expo-keep-awake';

/** Part of a running call: its buttons stay at hand. */
export const StayAwake = () => {
  useKeepAwake(undefined, { suppressDeactivateWarnings: true });
  return null;
};
