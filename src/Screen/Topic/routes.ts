import type { Person } from '../../api/records/appointments';
import type { PersonDisease } from '../../api/records/carePlans';
import type { GivenId, Id, StoredPath } from '../../api/records/values';
import type { AreaRoutes } from '../../navigation/route';
import type { NewTopicParams, TopicCreateParams, TopicDetailParams } from './doctorTopic/records';
import type { CurrentItem } from './records';

export type TopicParams = {
  TopicCreate: TopicCreateParams | undefined;
  TopicDetail: TopicDetailParams;
  /** A row of any list of topics */
  TopicDetails: { topicItem: { ID?: GivenId; id?: GivenId; title?: string | null } };
  /** The care plan and the patient's account, in spite of the name; without them both are chosen. */
  CreateTopic: { person_diseases_id?: GivenId; person_id?: GivenId } | undefined;
  TopicHistory: { topicItem: CurrentItem };
  CreateTopicChoosePatient: { onSet: (patient: Person) => void };
  CreateTopicChooseCarePlan: { patientID?: Id; onSet: (plan: PersonDisease) => void };
  TopicMedia: { TopicId?: GivenId };
  PatientTopic: {
    name: string;
    person_id: GivenId;
    /** Empty without an account */
    user_id?: GivenId | null;
    avatar?: StoredPath | null;
  };
  NewTopic: NewTopicParams;
};

export const topicRoutes: AreaRoutes<TopicParams> = {
  TopicCreate: { load: () => import('./doctorTopic/TopicCreate'), recordId: 'id' },
  TopicDetail: { load: () => import('./doctorTopic/TopicDetail'), recordId: 'topic_id' },
  TopicDetails: { load: () => import('./TopicDetails') },
  CreateTopic: { load: () => import('./CreateTopic'), recordId: 'person_diseases_id' },
  TopicHistory: { load: () => import('./TopicHistory') },
  CreateTopicChoosePatient: { load: () => import('./CreateTopicChoosePatient') },
  CreateTopicChooseCarePlan: { load: () => import('./CreateTopicChooseCarePlan') },
  TopicMedia: { load: () => import('./TopicMedia') },
  PatientTopic: { load: () => import('./PatientTopic'), recordId: 'person_id' },
  NewTopic: { load: () => import('./doctorTopic/NewTopic'), recordId: 'person_id' },
};
