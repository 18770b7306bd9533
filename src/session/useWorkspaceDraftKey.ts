import { useState } from 'react';
import { useWorkspaceId } from './useWorkspaceId';

/**
 * The draft key of a form that saves into the current workspace. After an expired session the app
 * begins in the doctor's first workspace, where entries meant for another one must not turn up.
 */
export const useWorkspaceDraftKey = (form: string) => {
  const workspace = useWorkspaceId();
  const [key] = useState(`${form} in ${workspace}`);
  return key;
};
