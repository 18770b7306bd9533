import type { Appointment, Invoice } from '../../../api/records/appointments';
import type { DoctorTopic, DoctorTopicComment, TopicMedia } from '../../../api/records/topics';
import type { DateTime, GivenId, Id } from '../../../api/records/values';
import type { TextKey } from '../../../i18n/textKey';
import { Colors } from '../../../utils/colors';
import { localTime } from '../../../utils/dates';
import type { FilePart } from '../../../utils/files/filePart';
import type { PickedAttachment } from '../../../utils/files/pickAttachments';
import { hospitalTime } from '../../../utils/hospitalClock';
import { priceText } from '../../../utils/money';
import { SHORT_DAY, TIME } from '../../../utils/timeFormats';

/** A notice names only the topic. */
export type TopicDetailParams = {
  topic_id?: GivenId;
  person_id?: GivenId;
  person_diseases_id?: GivenId;
};

/** The patient who gets the topic */
export type NewTopicParams = { name: string; person_id: GivenId };

/** What is edited: a comment, or a topic; without an `id` a topic begins. */
export type TopicCreateParams = {
  id?: Id;
  isComment?: boolean;
  note?: string | null;
  medias?: TopicMedia[];
  person_id?: GivenId;
  person_diseases_id?: GivenId;
  /** Who reads it */
  patient?: string;
};

type TopicType = DoctorTopic['type'];

export const isAppointment = (type: TopicType) => type === 6 || type === 7;
export const isService = (type: TopicType) => type === 10 || type === 11;

export const titleOf = (type: TopicType): TextKey => {
  if (isAppointment(type)) return 'TopicDetail.titleAppointment';
  return isService(type) ? 'TopicDetail.titleService' : 'TopicDetail.titleDiscuss';
};

type Written = Pick<DoctorTopicComment, 'doctor' | 'person'>;

/** What the writer is to the patient whose care plan it is. */
export const roleOf = ({ doctor, person }: Written, patientId: GivenId | undefined): TextKey => {
  if (doctor) return 'common.doctor';
  if (!person) return 'TopicDetail.isUpdatingRole';
  return String(person.id) === String(patientId) ? 'common.patient' : 'common.parent';
};

/** In seconds: the files of a new comment are stored after it. */
const STORING = 10;

/**
 * Whether a comment was changed: others may have agreed to what it said before. A topic has its earlier
 * texts for that, since each comment changes its time.
 */
export const isEdited = ({ created_at, updated_at }: DoctorTopicComment) =>
  localTime(updated_at).diff(created_at, 'second') > STORING;

/** A doctor changes only what he wrote himself, and only in discussions. */
export const mayEdit = (type: TopicType | undefined, item: Written, doctorId: Id | undefined) =>
  type !== undefined &&
  titleOf(type) === 'TopicDetail.titleDiscuss' &&
  !!item.doctor &&
  item.doctor.id === doctorId;

/** The newest comments, asked for again and again, and the pages. Either may have been read last. */
export const joinComments = (newest: DoctorTopicComment[], pages: DoctorTopicComment[]) => {
  const joined = new Map<Id, DoctorTopicComment>();
  for (const comment of [...newest, ...pages]) {
    if (!joined.has(comment.id)) joined.set(comment.id, comment);
  }
  return [...joined.values()].sort((a, b) => b.id - a.id);
};

/** Names may repeat, addresses don't. */
export const attachmentKey = (file: PickedAttachment) =>
  file.category === 'document' ? file.uri : file.path;

const pickedPart = (file: PickedAttachment): [string, FilePart] =>
  file.category === 'document'
    ? ['files[]', { uri: file.uri, name: file.name, type: file.type }]
    : ['images[]', { uri: file.uri.uri, name: file.name, type: file.type }];

export type Message = { content: string; files: PickedAttachment[] };

/** The form in which topics and comments are sent. */
export const messageParts = ({ content, files }: Message): [string, string | FilePart][] => [
  ['content', content],
  ...files.map(pickedPart),
];

const GREEN = Colors.green_700;

export const paymentOf = (
  invoice: Pick<Invoice, 'price' | 'status'> | null,
): { tx?: TextKey; text?: string; color?: string } => {
  if (typeof invoice?.price !== 'number') return {};
  if (invoice.price === 0) return { tx: 'TopicDetail.noPrice', color: GREEN };
  if (invoice.status === 3) return { tx: 'TopicDetail.paid', color: GREEN };
  return { text: priceText(invoice.price), color: Colors.red_605 };
};

/** "09:00 24/12/26" */
export const timeText = (time: DateTime) => hospitalTime(time).format(`${TIME} ${SHORT_DAY}`);

/** "09:00 - 09:30 24/12/26" */
export const visitTimeText = ({ start_time, end_time }: Appointment) => {
  if (!start_time || !end_time) return `${TIME} ${SHORT_DAY}`;
  const start = localTime(start_time);
  return `${start.format(TIME)} - ${localTime(end_time).format(TIME)} ${start.format(SHORT_DAY)}`;
};

const labelColors: Record<string, string> = {
  DOC: Colors.blue_615,
  ZIP: Colors.orange_340,
  RAR: Colors.orange_340,
  XLS: Colors.green_625,
};

/** The few letters on the sheet that stands for a file, and its colour. */
export const fileLabel = (name: string) => {
  const label = name.slice(name.indexOf('.') + 1).toUpperCase();
  return { text: label.slice(0, 4), color: labelColors[label] ?? Colors.red_570 };
};
