import { askToDiscard } from '../../utils/askToDiscard';
import type { Composer } from './Composer';

/** Whoever has corrected a message and not sent it is asked before another one takes its place. */
export const leaveCorrection = ({ store }: Composer, leave: () => void) => {
  const { editing, text } = store.getState();
  if (editing && editing.text !== text) askToDiscard(leave, 'Channel.correctionUnsent');
  else leave();
};
