import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { type ComponentProps, type ReactNode, use, useEffect, useState } from 'react';
import type { Id } from '../api/records/values';
import { OwnWorkspace } from '../session/useWorkspaceId';
import { useAppSelector } from '../store/store';
import { screenLayout } from './screenLayout';

type Workspace = ComponentProps<typeof OwnWorkspace>['value'];

/** Those of the open screens, by their keys */
const workspaces = new Map<string, Workspace>();

/**
 * Keeps a screen in the workspace that its parameters name, as for a care plan, or in which it was opened, or
 * in that of the screen it was opened from: a push can lead to another workspace in the middle of a form,
 * which would then save into that one.
 */
const InOwnWorkspace = ({ children }: { children: ReactNode }) => {
  const chosen = useAppSelector((state) => state.WorkspaceReducer);
  const navigation = use(NavigationContext);
  const { key = '', params } = use(NavigationRouteContext) ?? {};
  const [own, keep] = useState(() => {
    const { clinic_id }: { clinic_id?: Id } = params ?? {};
    if (clinic_id) return { ...chosen, wsID: clinic_id };
    const { routes = [] } = navigation?.getState() ?? {};
    const below = routes[routes.findIndex((route) => route.key === key) - 1];
    return workspaces.get(below?.key ?? '') ?? chosen;
  });
  const isSame = !own.wsID || own.wsID === chosen.wsID;
  if (isSame && own !== chosen) keep(chosen);

  useEffect(() => {
    workspaces.set(key, own);
    return () => {
      workspaces.delete(key);
    };
  }, [key, own]);
  return <OwnWorkspace value={own}>{children}</OwnWorkspace>;
};

/** Around each screen that belongs to a workspace */
export const workspaceLayout: typeof screenLayout = (props) => (
  <InOwnWorkspace>{screenLayout(props)}</InOwnWorkspace>
);
