import type { TimeState } from '../../../Conference/records';
import { StateChip } from '../../../Conference/shared/StateChip';

/** A running session is called "live" here. */
export const SessionChip = ({ state }: { state: TimeState }) => (
  <StateChip state={state} tx={state === 'running' ? 'circle.live' : undefined} />
);
