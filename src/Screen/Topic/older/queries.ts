import { useIsMutating, useMutation } from '@tanstack/react-query';
import { useMemo, useRef } from 'react';
import { backEnd } from '../../../api/backEnd';
import { isStoredSince } from '../../../api/lostAnswers';
import { NEWEST_FIRST, usePages } from '../../../api/pages';
import type { DoctorTopic, DoctorTopicComment } from '../../../api/records/topics';
import type { GivenId, Id } from '../../../api/records/values';
import { reload, thenReload } from '../../../api/reload';
import { useFormQuery } from '../../../api/useFormQuery';
import { READ_ONCE, useScreenQuery } from '../../../api/useScreenQuery';
import { useSendOnce } from '../../../Components/forms/useSendOnce';
import { useDoctorId } from '../../../session/useDoctorId';
import { FORM_HEADERS, formDataOf } from '../../../utils/files/formData';
import { typedText } from '../../../utils/typedText';
import { loadPlansOf } from '../../Careplan/queries';
import {
  MEDIAS,
  markTopicRead,
  OLDER_TOPIC,
  reloadTopic,
  reloadTopicLists,
  TOPIC,
} from '../queries';
import { DISCUSSION } from '../records';
import { isTopicSeen, useSeenTopic } from '../shared/seenTopics';
import {
  attachmentKey,
  joinComments,
  type Message,
  messageParts,
  type TopicCreateParams,
} from './records';

const POLL = 3000;

export const useDoctorTopic = (id: GivenId | undefined) =>
  useScreenQuery({
    queryKey: [OLDER_TOPIC, String(id)],
    queryFn: () => backEnd().getTopicDetail(id ?? ''),
    enabled: !!id,
  });

const commentsPage = (topicId: GivenId, page: number) =>
  backEnd().getTopicComments(topicId, { ...NEWEST_FIRST, limit: 100, page });

/**
 * The comments, newest first. New ones appear by themselves while the thread is in front. The topic
 * counts as read once the doctor has the newest before him.
 */
export const useDoctorTopicComments = (topicId: GivenId | undefined, isAtNewest: () => boolean) => {
  /** The newest comment that the doctor has seen, null if there was none */
  const seen = useRef<Id | null>(undefined);
  useSeenTopic(topicId, isAtNewest);
  const queryKey = [OLDER_TOPIC, String(topicId), 'comments'];
  const pages = usePages({
    ...READ_ONCE,
    queryKey,
    load: async (page) => (topicId ? commentsPage(topicId, page) : []),
  });
  const { data: newest } = useScreenQuery({
    queryKey: [...queryKey, 'newest'],
    queryFn: async () => {
      const { data: rows } = await commentsPage(topicId ?? '', 1);
      const newest = rows[0]?.id ?? null;
      if (topicId && newest !== seen.current && isTopicSeen(topicId)) {
        seen.current = newest;
        markTopicRead(topicId);
      }
      return rows;
    },
    enabled: !!topicId && !!pages.rows,
    refetchInterval: POLL,
  });
  const rows = useMemo(
    () => pages.rows && joinComments(newest ?? [], pages.rows),
    [newest, pages.rows],
  );
  return { ...pages, rows };
};

const postingKey = (topicId: GivenId | undefined) => [OLDER_TOPIC, String(topicId), 'post'];

export const useIsPosting = (topicId: GivenId | undefined) =>
  useIsMutating({ mutationKey: postingKey(topicId) }) > 0;

/** Whether the doctor has just sent this topic or comment. */
const useIsJustSent = () => {
  const doctorId = useDoctorId();
  return (item: DoctorTopicComment, { content, files }: Message, since: Date) =>
    item.doctor?.id === doctorId &&
    typedText(item.content) === typedText(content) &&
    (item.medias?.length ?? 0) === files.length &&
    isStoredSince(item.created_at, since);
};

/** Only the text of a message can be edited: the back end can add files but not replace them. */
const hasSameFiles = (one: Message, other: Message) =>
  one.files.map(attachmentKey).join() === other.files.map(attachmentKey).join();

const wordsOf = ({ content }: Message) => typedText(content) ?? '';

const textOnly = ({ content }: Message) => formDataOf(messageParts({ content, files: [] }));

/** Resolves when the thread has been reloaded with the new comment. */
export const usePostDoctorTopicComment = (topicId: GivenId | undefined) => {
  const isJustSent = useIsJustSent();
  const postOnce = useSendOnce<Message, DoctorTopicComment | undefined>({
    draft: `older comment ${topicId}`,
    send: async (message) => {
      const form = await formDataOf(messageParts(message));
      await backEnd().addComment(topicId ?? '', FORM_HEADERS, form);
      return undefined;
    },
    find: async (message, since) => {
      const { data } = await commentsPage(topicId ?? '', 1);
      return data.find((comment) => isJustSent(comment, message, since));
    },
    edit: async ({ id }, message) => backEnd().updateComment(id, await textOnly(message)),
    canEdit: hasSameFiles,
    describe: wordsOf,
    isForMany: true,
  });
  return useMutation({
    mutationKey: postingKey(topicId),
    mutationFn: (message: Message) =>
      thenReload(postOnce(message), () => {
        // They lie below the thread: nobody waits for them.
        void reloadTopicLists();
        return reloadTopic(topicId);
      }),
  });
};

export const usePatientPlans = (person_id: GivenId) =>
  useScreenQuery({
    ...READ_ONCE,
    queryKey: [OLDER_TOPIC, 'plans', String(person_id)],
    queryFn: () => loadPlansOf(person_id),
    // The first one is preselected: it must be the latest now, not when a form was open before.
    gcTime: 0,
  });

const useCreateOnce = (draft: string) => {
  const isJustSent = useIsJustSent();
  return useSendOnce<Message & { planId: GivenId }, DoctorTopic>({
    draft,
    send: async ({ planId, ...message }) =>
      backEnd().createTopic(planId, await formDataOf(messageParts(message)), FORM_HEADERS),
    find: async ({ planId, ...message }, since) => {
      const { data } = await backEnd().getCareplanTopics(planId, {
        limit: 20,
        page: 1,
        types: [DISCUSSION],
        ...NEWEST_FIRST,
      });
      return data.find((topic) => isJustSent(topic, message, since));
    },
    edit: async ({ id }, message) => backEnd().updateTopic(id, await textOnly(message)),
    canEdit: (former, message) => former.planId === message.planId && hasSameFiles(former, message),
    describe: wordsOf,
  });
};

export const useCreateDoctorTopic = (draft: string) => {
  const createOnce = useCreateOnce(draft);
  // The topic itself comes next: nobody waits for the lists.
  return (message: Parameters<typeof createOnce>[0]) =>
    thenReload(createOnce(message), () => void reloadTopicLists());
};

const readItem = (id: Id, isComment?: boolean) =>
  isComment ? backEnd().getHistoryCommentTopic(id) : backEnd().getTopicDetail(id);

export const readText = async (id: Id, isComment?: boolean) =>
  typedText((await readItem(id, isComment)).content) ?? '';

/** The files that an item has already. The newer thread doesn't know them. */
export const useStoredFiles = ({ id = 0, isComment, medias }: TopicCreateParams) =>
  useFormQuery({
    queryKey: ['topic_files', !!isComment, id],
    queryFn: async () => (await readItem(id, isComment)).medias ?? [],
    initialData: id ? medias : [],
  });

/** Sent only once, because adding the same file again would store it twice. */
const useEditOnce = ({ id = 0, isComment }: TopicCreateParams, draft: string) => {
  const save = (form: FormData) =>
    isComment ? backEnd().updateComment(id, form) : backEnd().updateTopic(id, form);
  return useSendOnce<Message, unknown>({
    draft: `${draft}/change`,
    send: async (message) => save(await formDataOf(messageParts(message))),
    find: async ({ content, files }, since) => {
      const item = await readItem(id, isComment);
      const added = item.medias?.filter(({ updated_at }) => isStoredSince(updated_at, since)) ?? [];
      const isThere =
        typedText(item.content) === typedText(content) && added.length === files.length;
      return isThere ? item : undefined;
    },
    edit: async (_, message) => save(await textOnly(message)),
    canEdit: hasSameFiles,
    describe: wordsOf,
  });
};

export const useSaveItem = (params: TopicCreateParams, draft: string) => {
  const createOnce = useCreateOnce(draft);
  const editOnce = useEditOnce(params, draft);
  const { id, person_diseases_id: planId = '' } = params;
  return (message: Message) =>
    thenReload<unknown>(id ? editOnce(message) : createOnce({ ...message, planId }), () => {
      // They lie below the thread: nobody waits for them.
      void reloadTopicLists();
      return reload([OLDER_TOPIC], [TOPIC], [MEDIAS]);
    });
};
