/*
 * Names three notification screens with their params and registers each with an empty entry,
 * without a `load`.
 */
import type { AreaRoutes, OpenParams } from '../../navigation/route';

export type NotificationParams = {
  NotificationTypeScreen: undefined;
  NotificationScreen: OpenParams;
  NotificationDetail: { item: unknown };
};

export const notificationRoutes: AreaRoutes<NotificationParams> = {
  NotificationTypeScreen: {},
  NotificationScreen: {},
  NotificationDetail: {},
};
