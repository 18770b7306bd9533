import { createContext, use } from 'react';
import type { store } from '../store/store';
import { useAppSelector } from '../store/store';

type Workspace = ReturnType<typeof store.getState>['WorkspaceReducer'];

/** The workspace of a screen that stays in its own */
export const OwnWorkspace = createContext<Workspace | undefined>(undefined);

/** The screen's own workspace, or the one that is chosen at the moment */
export const useWorkspace = () => {
  const chosen = useAppSelector((state) => state.WorkspaceReducer);
  return use(OwnWorkspace) ?? chosen;
};

export const useWorkspaceId = () => useWorkspace().wsID;
