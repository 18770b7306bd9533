import { useAppSelector } from '../store/store';

/** The workspace that the doctor works in, null where he has none. */
export const useWorkspaceId = () => useAppSelector((state) => state.WorkspaceReducer.wsID);
