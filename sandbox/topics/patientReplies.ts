import { HOUR, MINUTE } from '../clock.ts';
import { addControl } from '../controls.ts';
import { accountOfDoctor } from '../doctors/accounts.ts';
import { Limit } from '../Limit.ts';
import { addNotice } from '../notices/notices.ts';
import { chartOf } from '../papers/drawings.ts';
import { listenersOf } from './access.ts';
import { newMedia } from './medias.ts';
import { addComment, type NewItem, patientOf, type TopicRecord, topics } from './topics.ts';

const REPLY_AFTER = 4000;

const REPLIES = [
  'Dạ, cảm ơn bác sĩ. Tôi sẽ làm theo lời dặn ạ.',
  'Vâng ạ. Sáng mai tôi đo lại rồi báo bác sĩ.',
  'Tôi hiểu rồi. Nếu thấy mệt hơn tôi có cần đến khám ngay không ạ?',
  'Dạ, để tôi gửi thêm ảnh đơn thuốc cũ cho bác sĩ xem.',
];

/** By patient and doctor, since one has answered him: more than anybody needs in an emergency */
const unanswered = new Limit(30, 8 * HOUR);
/** Of those after that: he may be getting worse. */
const PAUSE = 15 * MINUTE;
const further = new Limit(1, PAUSE);
/** The latest that nobody has been told of yet */
const untold = new Map<string, () => void>();

/** Their phones would ring all night, and nobody would find the other patients among his notices. */
const tellInTime = (pair: string, tell: () => void) => {
  if (unanswered.admit(pair) || further.admit(pair)) {
    untold.delete(pair);
    tell();
    return;
  }
  // After it he may write no more: "my chest hurts" would have reached nobody.
  const tellLatest = () => {
    const latest = untold.get(pair);
    untold.delete(pair);
    if (latest) tellInTime(pair, latest);
  };
  if (!untold.has(pair)) setTimeout(tellLatest, PAUSE).unref();
  untold.set(pair, tell);
};

const pairOf = (topic: TopicRecord, accountId: number) => `${patientOf(topic).id} ${accountId}`;

const accountsOf = (topic: TopicRecord) =>
  listenersOf(topic).flatMap((doctorId) => accountOfDoctor(doctorId)?.id ?? []);

/** The patient writes, and the doctors concerned are told. */
export const writeAsPatient = (topic: TopicRecord, item: NewItem) => {
  const { id: personId, name } = patientOf(topic);
  addComment(topic, { ...item, personId });
  for (const accountId of accountsOf(topic))
    tellInTime(pairOf(topic, accountId), () => {
      // He may have been taken out of the care team meanwhile.
      if (!accountsOf(topic).includes(accountId)) return;
      addNotice(accountId, 'PersonPostTopicCommentNotify', {
        topic_id: topic.id,
        title: `${name} đã trả lời`,
        // Without a text the app shows no notice.
        body: item.content || 'Đã gửi ảnh hoặc tài liệu',
      });
    });
};

const waiting = new Set<TopicRecord>();

/** Answers once, however much the doctor writes meanwhile. */
export const letPatientReply = (topic: TopicRecord) => {
  for (const accountId of accountsOf(topic)) unanswered.forget(pairOf(topic, accountId));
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
