import type { AreaRoutes } from '../../../navigation/route';

export type DeveloperParams = {
  AppTest: undefined;
  AdvancedUserSelectorScreen: undefined;
  UserSelectorScreen: undefined;
};

/** Screens for trying out the chat, which nothing leads to. What doctors install has none of them. */
export const developerRoutes = (
  __DEV__
    ? {
        AppTest: { load: () => import('./AppTest') },
        AdvancedUserSelectorScreen: {
          load: () => import('./AdvancedUserSelectorScreen'),
          options: { gestureEnabled: false },
        },
        UserSelectorScreen: {
          load: () => import('./UserSelectorScreen'),
          options: { gestureEnabled: false },
        },
      }
    : {}
) as AreaRoutes<DeveloperParams>;
