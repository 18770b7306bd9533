import type { AreaRoutes, OpenParams } from '../../navigation/route';

export type ForumParams = {
  LiveStreamViewer: OpenParams;
  LiveStreamSchedule: OpenParams;
  ScheduleDetail: OpenParams;
  CreateSchedule: OpenParams;
  CircleTopicList: OpenParams;
  CircleTopicDetail: OpenParams;
  CreateEditCircleTopic: OpenParams;
  CircleTopicFilter: OpenParams;
};

export const forumRoutes: AreaRoutes<ForumParams> = {
  LiveStreamViewer: {},
  LiveStreamSchedule: {},
  ScheduleDetail: {},
  CreateSchedule: {},
  CircleTopicList: {},
  CircleTopicDetail: {},
  CreateEditCircleTopic: { options: { presentation: 'modal' } },
  CircleTopicFilter: { options: { presentation: 'modal' } },
};
