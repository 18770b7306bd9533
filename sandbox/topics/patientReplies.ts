import { addControl } from '../controls.ts';
import { accountOfDoctor } from '../doctors/accounts.ts';
import { addNotice } from '../notices/notices.ts';
import { chartOf } from '../papers/drawings.ts';
import { newMedia } from './medias.ts';
import {
  addComment,
  doctorsOf,
  type NewItem,
  patientOf,
  type TopicRecord,
  topics,
} from './topics.ts';

const REPLY_AFTER = 4000;

const REPLIES = [
  'Dạ, cảm ơn bác sĩ. Tôi sẽ làm theo lời dặn ạ.',
  'Vâng ạ. Sáng mai tôi đo lại rồi báo bác sĩ.',
  'Tôi hiểu rồi. Nếu thấy mệt hơn tôi có cần đến khám ngay không ạ?',
  'Dạ, để tôi gửi thêm ảnh đơn thuốc cũ cho bác sĩ xem.',
];

const accountsOf = (topic: TopicRecord) =>
  [...doctorsOf(topic)].flatMap((doctorId) => accountOfDoctor(doctorId)?.id ?? []);

/** The patient writes, and the doctors concerned are told. */
export const writeAsPatient = (topic: TopicRecord, item: NewItem) => {
  const { id: personId, name } = patientOf(topic);
  addComment(topic, { ...item, personId });
  for (const accountId of accountsOf(topic))
    addNotice(accountId, 'PersonPostTopicCommentNotify', {
      topic_id: topic.id,
      title: `${name} đã trả lời`,
      // Without a text the app shows no notice.
      body: item.content || 'Đã gửi ảnh hoặc tài liệu',
    });
};

const waiting = new Set<TopicRecord>();

/** Answers once, however much the doctor writes meanwhile. */
export const letPatientReply = (topic: TopicRecord) => {
  if (waiting.has(topic) || !patientOf(topic).user_id) return;
  waiting.add(topic);
  setTimeout(() => {
    waiting.delete(topic);
    writeAsPatient(topic, { content: REPLIES[topic.comments.length % REPLIES.length] });
  }, REPLY_AFTER);
};

addControl({
  name: 'topic-comment',
  title: 'A patient writes in a topic, with a picture if it gets a name',
  fields: { topic_id: '8001', content: 'Bác sĩ ơi, tôi vừa đo lại.', picture: 'may-do.png' },
  run: ({ topic_id, content, picture }) => {
    const topic = topics.get(topic_id);
    const drawing = picture && newMedia(picture, chartOf('Đường huyết (mmol/L)', [9.4, 8.8, 8.1]));
    writeAsPatient(topic, { content, medias: drawing ? [drawing] : [] });
  },
});
