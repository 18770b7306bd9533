import type { GivenId, Id } from '../../api/records/values';
import { type AreaRoutes, FOR_ASKER } from '../../navigation/route';
import type { TopicFilter } from './records';

export type ForumParams = {
  CircleTopicList: { circle_id: GivenId };
  CircleTopicDetail: { id: Id; isFocusInput?: boolean };
  /** Without a `topic_id`, creates a post. */
  CreateEditCircleTopic: { circle_id: GivenId; topic_id?: Id };
  CircleTopicFilter: {
    circle_id: GivenId;
    filterValue: TopicFilter;
    onSubmitFilter: (filter: TopicFilter) => void;
  };
};

/**
 * Slides in over the list. In an iPhone's own modal, nobody would see the toasts and strips, which
 * lie below it.
 */
const asModal = { animation: 'slide_from_bottom' } as const;

export const forumRoutes: AreaRoutes<ForumParams> = {
  CircleTopicList: {
    load: () => import('./list/CircleTopicList'),
    about: ({ circle_id }) => circle_id,
  },
  CircleTopicDetail: { load: () => import('./post/CircleTopicDetail'), about: ({ id }) => id },
  CreateEditCircleTopic: {
    load: () => import('./editor/CreateEditCircleTopic'),
    about: ({ circle_id, topic_id }) => [circle_id, topic_id],
    options: asModal,
  },
  CircleTopicFilter: {
    load: () => import('./filter/CircleTopicFilter'),
    about: FOR_ASKER,
    options: asModal,
  },
};
