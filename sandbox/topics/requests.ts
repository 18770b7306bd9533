import type { TopicPatient } from '../../src/api/records/notices.ts';
import type { CoreTopicBody } from '../../src/api/records/topics.ts';
import { readablePlan } from '../carePlans/access.ts';
import { plans } from '../carePlans/plans.ts';
import { persons } from '../patients/persons.ts';
import { type Call, envelope, paginator, type Requests, refusal } from '../router.ts';
import { mayReadTopic, topicsOf } from './access.ts';
import { storeUploads } from './medias.ts';
import { letPatientReply } from './patientReplies.ts';
import './samples.ts';
import {
  addComment,
  addTopic,
  editItem,
  type ItemRecord,
  latestFirst,
  type NewItem,
  patientOf,
  type TopicRecord,
  topics,
} from './topics.ts';
import {
  coreDetailOfTopic,
  coreViewOfTopic,
  detailOfComment,
  viewOfComment,
  viewOfTopic,
} from './views.ts';

const readableTopic = ({ account, params }: Call, id = params.id) => {
  const topic = topics.get(id);
  if (!mayReadTopic(topic, account.doctorId))
    throw refusal(403, { message: 'Đây không phải bệnh nhân của bạn.' });
  return topic;
};

const readableComment = ({ account, params }: Call): [TopicRecord, ItemRecord] => {
  const id = Number(params.id);
  const topic = topics.rows.find(({ comments }) => comments.some((comment) => comment.id === id));
  const comment = topic?.comments.find((one) => one.id === id);
  if (!topic || !comment) throw refusal(404, { message: 'Unknown comment' });
  if (!mayReadTopic(topic, account.doctorId))
    throw refusal(403, { message: 'Đây không phải bệnh nhân của bạn.' });
  return [topic, comment];
};

const mine = ({ account }: Call, item: ItemRecord) => {
  if (item.doctorId !== account.doctorId)
    throw refusal(403, { message: 'Chỉ người viết mới có thể làm việc này.' });
  return item;
};

/** A text with files, by the doctor who sends it. */
const sentForm = async ({ account, body, uploads }: Call): Promise<NewItem> => {
  if (!body.content) throw refusal(422, { message: 'No content' });
  return {
    doctorId: account.doctorId,
    content: String(body.content),
    medias: await storeUploads(uploads),
  };
};

const begin = (planId: number, sent: NewItem) => {
  const topic = addTopic({ ...sent, planId });
  letPatientReply(topic);
  return topic;
};

const comment = (topic: TopicRecord, sent: NewItem) => {
  const added = addComment(topic, sent);
  letPatientReply(topic);
  return added;
};

const edit = async (call: Call, topic: TopicRecord, item: ItemRecord = topic) => {
  mine(call, item);
  const { content, medias = [] } = await sentForm(call);
  editItem(item, content ?? '');
  item.medias.push(...medias);
  return envelope(null);
};

/** Whoever has topics with the doctor, the last activity first. */
const patientsOf = (doctorId: number): TopicPatient[] => {
  const byPatient = Map.groupBy(topicsOf(doctorId), patientOf);
  return [...byPatient].map(([{ id, user_id = null, name, avatar = null }, own]) => {
    const comments = own.flatMap((topic) => topic.comments);
    const latest = Math.max(...comments.map(({ createdAt }) => +createdAt));
    return {
      id,
      user_id,
      name,
      avatar,
      unread_topics: own.filter(({ readBy }) => !readBy.has(doctorId)).length,
      latest_comment: comments.length ? { updated_at: new Date(latest).toISOString() } : null,
    };
  });
};

const older: Requests = {
  'GET api/doctor/patient-chats': ({ account, query }) =>
    envelope(paginator(patientsOf(account.doctorId), query, 10)),
  'GET api/doctor/topics': ({ account: { doctorId }, query }) => {
    const personId = Number(query.get('person_id'));
    const rows = topics.rows
      .filter(({ planId }) => plans.byId(planId)?.personId === personId)
      .filter((topic) => mayReadTopic(topic, doctorId))
      .sort(latestFirst)
      .map((topic) => viewOfTopic(topic, doctorId));
    return envelope(paginator(rows, query, 10));
  },
  'GET api/doctor/person-diseases/:id/topics': (call) => {
    const { account, params, query } = call;
    const plan = readablePlan(call, params.id);
    const types = query.getAll('types[]').map(Number);
    const rows = topics.rows
      .filter(({ planId }) => planId === plan.id)
      .filter(({ type }) => types.length === 0 || types.includes(type))
      .sort(latestFirst)
      .map((topic) => viewOfTopic(topic, account.doctorId));
    return envelope(paginator(rows, query, 10));
  },
  'GET api/doctor/topics/:id/show': (call) => {
    const topic = readableTopic(call);
    const update_histories = topic.history;
    return envelope({ ...viewOfTopic(topic, call.account.doctorId), update_histories });
  },
  'GET api/doctor/topic/:id/comments': (call) => {
    const rows = readableTopic(call).comments.toReversed().map(viewOfComment);
    return envelope(paginator(rows, call.query, 10));
  },
  'GET api/auth/comment/:id/show': (call) => envelope(detailOfComment(readableComment(call)[1])),
  'GET api/auth/v3/topics/:id/medias': (call) => {
    const topic = readableTopic(call);
    return envelope([topic, ...topic.comments].flatMap(({ medias }) => medias));
  },
  'POST api/doctor/person-diseases/:id/topics/create': async (call) => {
    const { id: planId } = readablePlan(call, call.params.id);
    const topic = begin(planId, await sentForm(call));
    return envelope(viewOfTopic(topic, call.account.doctorId));
  },
  'POST api/doctor/topic/:id/comments/create': async (call) => {
    const topic = readableTopic(call);
    return envelope(viewOfComment(comment(topic, await sentForm(call))));
  },
  'POST api/doctor/topic/:id/update': (call) => edit(call, readableTopic(call)),
  'POST api/doctor/comment/:id/update': (call) => edit(call, ...readableComment(call)),
  'POST api/doctor/topic/:id/read': (call) => {
    readableTopic(call).readBy.add(call.account.doctorId);
    return envelope(null);
  },
};

const newer: Requests = {
  'GET api/go/core/topic/list': ({ account: { doctorId }, query }) => {
    const rows = topicsOf(doctorId).map((topic) => coreViewOfTopic(topic, doctorId));
    const { data, current_page, last_page } = paginator(rows, query, 10);
    return { data: { data, meta: { page: current_page, last_page } } };
  },
  'GET api/go/core/topic/:id': (call) => ({
    data: coreDetailOfTopic(readableTopic(call), call.account.doctorId),
  }),
  'POST api/go/core/topic': (call) => {
    const { doctorId } = call.account;
    const { title, content, receiverUserId, person_disease_id } = call.body as CoreTopicBody;
    const plan = readablePlan(call, person_disease_id);
    if (persons.byId(plan.personId)?.user_id !== Number(receiverUserId))
      throw refusal(422, { message: 'The care plan is of another patient' });
    if (!title || !content) throw refusal(422, { message: 'Title or content is missing' });
    const topic = begin(plan.id, { doctorId, title, content });
    return { data: coreViewOfTopic(topic, doctorId) };
  },
  'POST api/go/core/topicComment': (call) => {
    const { topicID, content } = call.body;
    const topic = readableTopic(call, topicID);
    if (!content) throw refusal(422, { message: 'No content' });
    const sent = { doctorId: call.account.doctorId, content: String(content) };
    return { data: { ID: comment(topic, sent).id } };
  },
  'POST api/go/core/topic/markread': (call) => {
    readableTopic(call, call.body.topicid).readBy.add(call.account.doctorId);
    return { data: null };
  },
};

export const topicRequests: Requests = { ...older, ...newer };
