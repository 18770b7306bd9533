import { onlineManager, useQuery } from '@tanstack/react-query';
import { REFRESH_SOON } from '../utils/queryClient';
import { findWorkspace } from './services/workspace';
import { useSession } from './useSession';
import { useWorkspaceId } from './useWorkspaceId';

/**
 * Looks for the doctor's first workspace until one has let him in, and goes on with it. Unlike a screen's
 * data, also while another screen is in front: there, too, he would find no patients and colleagues.
 */
export const useFirstWorkspace = (options?: { notifyOnChangeProps: [] }) => {
  const session = useSession();
  const hasWorkspace = !!useWorkspaceId();
  return useQuery({
    ...options,
    queryKey: ['first workspace', session?.doctorID],
    queryFn: async () => session && findWorkspace(session).then(() => true),
    enabled: !!session && !hasWorkspace,
    refetchInterval: () => onlineManager.isOnline() && REFRESH_SOON,
  });
};
