import type { NoticeGroup } from '../../api/records/notices';
import type { AreaRoutes } from '../../navigation/route';
import type { ReadableNotice } from './records';

export type NotificationParams = {
  NotificationTypeScreen: undefined;
  NotificationScreen: { type: NoticeGroup; from: 'AccountScreen' };
  NotificationDetail: { item: ReadableNotice };
};

export const notificationRoutes: AreaRoutes<NotificationParams> = {
  NotificationTypeScreen: { load: () => import('./NotificationTypeScreen') },
  NotificationScreen: { load: () => import('./NotificationScreen') },
  NotificationDetail: { load: () => import('./NotificationDetail') },
};
