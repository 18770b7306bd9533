import type { AreaRoutes, OpenParams } from '../../navigation/route';

export type TopicParams = {
  TopicCreate: OpenParams;
  TopicDetail: { topic_id?: number | string };
  TopicDetails: OpenParams;
  CreateTopic: OpenParams;
  TopicHistory: OpenParams;
  CreateTopicChoosePatient: OpenParams;
  CreateTopicChooseCarePlan: OpenParams;
  TopicMedia: OpenParams;
  PatientTopic: { name: string; person_id: number; user_id: number; avatar: string | null };
  NewTopic: OpenParams;
};

export const topicRoutes: AreaRoutes<TopicParams> = {
  TopicCreate: {},
  TopicDetail: {},
  TopicDetails: {},
  CreateTopic: {},
  TopicHistory: {},
  CreateTopicChoosePatient: {},
  CreateTopicChooseCarePlan: {},
  TopicMedia: {},
  PatientTopic: {},
  NewTopic: {},
};
