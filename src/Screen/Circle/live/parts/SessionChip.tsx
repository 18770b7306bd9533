import { stateTexts, type TimeState } from '../../../Conference/records';
import { StateChip } from '../../../Conference/shared/StateChip';

/** What runs is a stream here. */
export const SessionChip = ({ state }: { state: TimeState }) => (
  <StateChip state={state} tx={state === 'running' ? 'circle.live' : stateTexts[state]} />
);
