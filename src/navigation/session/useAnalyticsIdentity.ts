/*
 * Tells the analytics who is signed in, again whenever the session or the workspace changes;
 * without a session it sends nothing, and a missing workspace goes out as empty text.
 */
import { useEffect } from 'react';
import { useAppSelector } from '../../store/store';

export const useAnalyticsIdentity = () => {
  const session = useAppSelector((state) => state.authStackReducer.auth_stack);
  const workspace = useAppSelector((state) => state.WorkspaceReducer.wsID);
  useEffect(() => {
    if (!session) return;
    $amp.setUserId(session.userID);
    $amp.setUserProperties({
      'Doctor ID': session.doctorID,
      'Doctor Name': session.name,
      'Workspace ID': workspace ?? '',
    });
  }, [session, workspace]);
};
