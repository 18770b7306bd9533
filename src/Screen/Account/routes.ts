/*
 * Maps the account screens to their modules; each is imported only when its `load` is called. None
 * takes parameters.
 */
import type { AreaRoutes } from '../../navigation/route';

export type AccountParams = {
  AccountScreen: undefined;
  AccountDetail: undefined;
  ChangePassword: undefined;
};

export const accountRoutes: AreaRoutes<AccountParams> = {
  AccountScreen: { load: () => import('./AccountScreen') },
  AccountDetail: { load: () => import('./AccountDetail') },
  ChangePassword: { load: () => import('./ChangePassword') },
};
