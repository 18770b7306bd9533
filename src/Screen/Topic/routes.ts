import type { PersonDisease } from '../../api/records/carePlans';
import type { Person } from '../../api/records/patients';
import type { GivenId, Id, StoredPath } from '../../api/records/values';
import { type AreaRoutes, FOR_ASKER } from '../../navigation/route';
import type { NewTopicParams, TopicCreateParams, TopicDetailParams } from './older/records';
import type { CurrentItem } from './records';

/** His name, which isn't among a topic's words and files */
type OfPatient = { patient?: string };

export type TopicParams = {
  ListTopic: undefined;
  TopicCreate: TopicCreateParams | undefined;
  /** From the older service, with appointments and files. Patients' pages and notices lead here. */
  TopicDetail: TopicDetailParams;
  /** From the newer service, by a row of any list of topics. Most lists lead here. */
  TopicDetails: { topicItem: { ID?: GivenId; id?: GivenId; title?: string | null } };
  /** The care plan and the patient's account, in spite of the name; without them both are chosen. */
  CreateTopic: { person_diseases_id?: GivenId; person_id?: GivenId } | undefined;
  TopicHistory: { topicItem: CurrentItem } & OfPatient;
  CreateTopicChoosePatient: { onSet: (patient: Person) => void };
  CreateTopicChooseCarePlan: { patientID?: Id; onSet: (plan: PersonDisease) => void };
  TopicMedia: { TopicId?: GivenId } & OfPatient;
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
  ListTopic: { load: () => import('./ListTopic') },
  TopicCreate: {
    load: () => import('./older/TopicCreate'),
    about: ({ id, isComment, person_diseases_id }) => [id, isComment, person_diseases_id],
  },
  TopicDetail: {
    load: () => import('./older/TopicDetail'),
    about: ({ topic_id }) => topic_id,
  },
  TopicDetails: {
    load: () => import('./TopicDetails'),
    about: ({ topicItem }) => topicItem.ID ?? topicItem.id,
  },
  CreateTopic: {
    load: () => import('./CreateTopic'),
    about: ({ person_diseases_id }) => person_diseases_id,
  },
  TopicHistory: { load: () => import('./TopicHistory'), about: ({ topicItem }) => topicItem.ID },
  CreateTopicChoosePatient: { load: () => import('./CreateTopicChoosePatient'), about: FOR_ASKER },
  CreateTopicChooseCarePlan: {
    load: () => import('./CreateTopicChooseCarePlan'),
    about: FOR_ASKER,
  },
  TopicMedia: { load: () => import('./TopicMedia'), about: ({ TopicId }) => TopicId },
  PatientTopic: { load: () => import('./PatientTopic'), about: ({ person_id }) => person_id },
  NewTopic: { load: () => import('./older/NewTopic'), about: ({ person_id }) => person_id },
};
