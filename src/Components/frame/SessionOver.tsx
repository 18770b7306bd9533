import { useStore } from 'zustand';
import { endedInRoom } from '../../session/expiry';
import { useSession } from '../../session/useSession';
import { AlarmStrip } from './AlarmStrip';

/**
 * Stands above the screens while a doctor whose session has ended is still in a room. He may sign in
 * again in another browser tab.
 */
export const SessionOver = () => {
  const { token } = useStore(endedInRoom);
  const isOver = useSession()?.jwtToken === token;
  return isOver ? <AlarmStrip title="Meeting.sessionOver" text="Meeting.signInLater" /> : null;
};
