import { useState } from 'react';
import { useWorkspaceId } from './useWorkspaceId';

/**
 * The draft key of a form that saves into the current workspace: entries meant for it must not turn
 * up in another one.
 */
export const useWorkspaceDraftKey = (form: string) => {
  const workspace = useWorkspaceId();
  const [key] = useState(`${form} in ${workspace}`);
  return key;
};
