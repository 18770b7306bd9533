import { useEffect } from 'react';
import { backEnd } from '../../api/backEnd';
import { isStoredSince } from '../../api/lostAnswers';
import { allRows, LAST_CHANGED_FIRST, NEWEST_FIRST, usePages } from '../../api/pages';
import type { CoreItem, CoreTopicBody, TopicMedia } from '../../api/records/topics';
import type { GivenId, Id } from '../../api/records/values';
import { reload, sendMark, thenReload } from '../../api/reload';
import { untilThere } from '../../api/untilThere';
import { READ_ONCE, useScreenQuery } from '../../api/useScreenQuery';
import { useSendOnce } from '../../Components/forms/useSendOnce';
import { useIsInSight } from '../../navigation/useIsInSight';
import { pushClient } from '../../platform/push/pushClient';
import { useDoctorId } from '../../session/useDoctorId';
import { formDataOf } from '../../utils/files/formData';
import { CAREPLANS, readOpenPlan } from '../Careplan/queries';
import { HOME_STATISTIC } from '../Home/queries';
import { NOTICES } from '../Notification/queries';
import { patientQuery } from '../Patients/queries';
import { type CurrentItem, patientOf } from './records';
import { isTopicSeen, useSeenTopic } from './shared/seenTopics';

/** What the key of each topic begins with. */
export const TOPIC = 'topic_detail';

/** The same in the older service, which has the same topics */
export const OLDER_TOPIC = 'doctor-topic';

/** What the keys of the lists of topics begin with. */
export const topicLists = {
  all: ['list_topic'],
  ofPlan: ['list_topic_with_a_patient'],
  ofPatient: ['patient_topics'],
};

export const reloadTopicLists = () => reload(...Object.values(topicLists));

/** What the keys begin with of all that counts unread topics. */
const TOPIC_COUNTS = [...Object.values(topicLists), [HOME_STATISTIC], NOTICES];

/** What the key of each topic's list of files begins with. */
export const MEDIAS = 'topic_medias';

/** After a new comment */
export const reloadTopic = (id: GivenId | undefined) =>
  reload(...[TOPIC, OLDER_TOPIC, MEDIAS].map((name) => [name, String(id)]));

const threadKey = (id: GivenId | undefined) => [TOPIC, String(id)];

/** With its comments, the newest first */
const readTopic = async (id: GivenId) => {
  const topic = await backEnd().getInfoTopic(id);
  if (!topic.doctor_read && isTopicSeen(id))
    sendMark(backEnd().postTopicMarkread({ topicid: id }), ...TOPIC_COUNTS);
  return { ...topic, topic_comments: [...(topic.topic_comments ?? [])].reverse() };
};

/**
 * Read anew when the patient has written, too; below a meeting or call only once the doctor sees it. It
 * counts as read only when he sees the newest comment.
 */
export const useTopic = (id: GivenId | undefined, isAtNewest: () => boolean) => {
  const isInSight = useIsInSight();
  const isOpen = isInSight && !!id;
  useSeenTopic(id, isAtNewest);

  useEffect(() => {
    if (!isOpen) return;
    const subscription = pushClient.onMessage(({ data }) => {
      if (String(data?.topic_id) === String(id)) void reloadTopic(id);
    });
    return () => subscription.remove();
  }, [id, isOpen]);

  return useScreenQuery({
    queryKey: threadKey(id),
    queryFn: () => readTopic(id ?? ''),
    enabled: isInSight,
    // Soon after he has scrolled back to the newest comment
    refetchInterval: untilThere(({ doctor_read }) => !!doctor_read),
  });
};

type Sent = { title?: string; content: string };

/** Whether the doctor has just sent this topic or comment. */
const useIsJustSent = () => {
  const doctorId = useDoctorId();
  return (item: CoreItem, { title = '', content }: Sent, since: Date) =>
    item.doctor_id === doctorId &&
    (item.title ?? '') === title &&
    item.content.trim() === content.trim() &&
    isStoredSince(item.CreatedAt, since);
};

/**
 * Whom a topic is about: a husband may ask for his wife, and would be answered as if the pills were his.
 * Only where the doctor may not read the patient, `writer` stands for him.
 */
export const useTopicPatient = (personId: GivenId | undefined, writer?: string) => {
  const query = { ...patientQuery(personId ?? ''), ...READ_ONCE, enabled: !!personId };
  const { data, error } = useScreenQuery(query);
  return data?.name ?? (error || !personId ? writer : undefined);
};

/** Done when the comment stands in the thread. */
export const usePostComment = (topicId: GivenId | undefined) => {
  const isJustSent = useIsJustSent();
  const postOnce = useSendOnce<string, CoreItem | undefined>({
    draft: `comment ${topicId}`,
    send: async (content) => {
      await backEnd().postCreateTopicComment({ topicID: topicId ?? '', title: '', content });
      return undefined;
    },
    find: async (content, since) => {
      const { topic_comments } = await backEnd().getInfoTopic(topicId ?? '');
      return topic_comments?.findLast((comment) => isJustSent(comment, { content }, since));
    },
    edit: async ({ ID }, content) =>
      backEnd().updateComment(ID, await formDataOf([['content', content]])),
    isForMany: true,
  });
  return (content: string) =>
    thenReload(postOnce(content), () => {
      // The latest answer comes first there. They lie below the thread: nobody waits for them.
      void reloadTopicLists();
      return reloadTopic(topicId);
    });
};

export const useItemHistory = ({ ID, thisIsTheTopic, UpdatedAt }: CurrentItem) =>
  useScreenQuery({
    ...READ_ONCE,
    queryKey: ['topic_history', !!thisIsTheTopic, ID, UpdatedAt],
    queryFn: () =>
      thisIsTheTopic ? backEnd().getHistoryTopic(ID) : backEnd().getHistoryCommentTopic(ID),
  });

export const useTopicMedias = (topicId: GivenId | undefined) =>
  usePages<TopicMedia>({
    queryKey: [MEDIAS, String(topicId)],
    load: async () => (topicId ? backEnd().getTopicMedias(topicId) : []),
  });

/** Who has sent each file, by its number: a colleague's photo of a meter would pass for the patient's own. */
export const useMediaSenders = (topicId: GivenId | undefined) =>
  useScreenQuery({
    queryKey: [MEDIAS, String(topicId), 'senders'],
    queryFn: async () => {
      const id = topicId ?? '';
      const [topic, comments] = await Promise.all([
        backEnd().getTopicDetail(id),
        allRows((page) => backEnd().getTopicComments(id, { ...NEWEST_FIRST, limit: 100, page })),
      ]);
      return new Map(
        [topic, ...comments].flatMap(({ medias, doctor, person }) =>
          (medias ?? []).map(({ id }) => [id, { doctor, person }] as const),
        ),
      );
    },
    enabled: !!topicId,
  }).data;

export const useCreateTopic = (draft: string) => {
  const isJustSent = useIsJustSent();
  const createOnce = useSendOnce({
    draft,
    send: (body: CoreTopicBody) => backEnd().postCreateTopic(body),
    find: async (body, since) => {
      const [{ data }, plan] = await Promise.all([
        backEnd().getListTopicUsers({ limit: 20 }),
        readOpenPlan(body.person_disease_id),
      ]);
      // Not by the account: a mother may have been sent the same about another child.
      return data.find(
        (topic) => patientOf(topic).personId === plan?.person_id && isJustSent(topic, body, since),
      );
    },
    edit: async ({ ID }, { content }) =>
      backEnd().updateTopic(ID, await formDataOf([['content', content]])),
    // The older service changes nothing but the text.
    canEdit: (former, { title, receiverUserId, person_disease_id }) =>
      former.title === title &&
      former.receiverUserId === receiverUserId &&
      former.person_disease_id === person_disease_id,
    describe: ({ title, content }) => title || content,
  });
  // The topic itself comes next: nobody waits for the lists.
  return (body: CoreTopicBody) => thenReload(createOnce(body), () => void reloadTopicLists());
};

export const usePlansOf = (person_id: Id | undefined) =>
  usePages({
    queryKey: [...CAREPLANS, 'create_topic', person_id],
    load: async (page) =>
      person_id ? backEnd().getCarePlanList({ page, limit: 15, ...NEWEST_FIRST, person_id }) : [],
  });

/** The topics of all the doctor's patients. */
export const useTopics = () =>
  usePages({
    queryKey: topicLists.all,
    load: (page) => backEnd().getListTopicUsers({ limit: 10, page }),
  });

/** In the spelling of the older service */
export const usePatientTopics = (person_id: GivenId) =>
  usePages({
    queryKey: [...topicLists.ofPatient, String(person_id)],
    load: (page) => backEnd().getTopic({ person_id, page, ...LAST_CHANGED_FIRST }),
  });

export const markTopicRead = (id: GivenId) => sendMark(backEnd().readTopic(id), ...TOPIC_COUNTS);
