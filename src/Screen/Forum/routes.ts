import type { GivenId, Id } from '../../api/records/values';
import type { AreaRoutes, OpenParams } from '../../navigation/route';

export type ForumParams = {
  LiveStreamViewer: OpenParams;
  /** `isConference`: the sessions of a conference room, which lead to `ConferenceScheduleDetail` */
  LiveStreamSchedule: { circle_id: GivenId; isConference?: boolean; fromDate?: number };
  ScheduleDetail: { schedule_id: Id; circle_id: GivenId };
  CreateSchedule: { circle_id: GivenId };
  CircleTopicList: { circle_id: GivenId };
  CircleTopicDetail: { id: Id };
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
