/*
 * Declares the params of the notification screens and how each screen is loaded, with `import()`
 * deferring a screen's code until `load` is called.
 */
import type { NoticeGroup } from '../../api/records/notices';
import type { AreaRoutes } from '../../navigation/route';
import { type ReadableNotice, textOf, titleOf } from './records';

export type NotificationParams = {
  NotificationTypeScreen: undefined;
  NotificationScreen: { type: NoticeGroup; from: 'AccountScreen' };
  /**
   * The whole notice travels in the params. A tapped push message may have no `created_at`, while
   * `titleOf` and `textOf` then still give a string.
   */
  NotificationDetail: { item: ReadableNotice };
};

export const notificationRoutes: AreaRoutes<NotificationParams> = {
  NotificationTypeScreen: { load: () => import('./NoticeGroups') },
  NotificationScreen: { load: () => import('./NoticesOfGroup'), about: ({ type }) => type },
  NotificationDetail: {
    load: () => import('./NotificationDetail'),
    about: ({ item }) => [item.created_at, titleOf(item), textOf(item)],
  },
};
