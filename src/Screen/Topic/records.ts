import type { CoreItem, CoreTopic, DoctorTopic, TopicVersion } from '../../api/records/topics';
import type { Id, StoredPath } from '../../api/records/values';
import { translate } from '../../i18n/i18n';
import { hospitalNow, hospitalTime } from '../../utils/hospitalClock';
import { DAY, DAY_OF_YEAR, PLAIN_DAY, SHORT_DAY, TIME } from '../../utils/timeFormats';
import { timeSince } from '../../utils/timeSince';
import { methodText } from '../Telemedicine/records';

// What a topic can be, beside an appointment and a paid service
export const DISCUSSION = 8;
export const DOCTOR_JOINED = 12;

type Account = { name: string; avatar: StoredPath | null };

/** The writer stands under one of four names. */
type Written = {
  personInfo?: { user: Account | null };
  person?: { user: Account | null };
  doctor?: { User: Account } | null;
  doctorInfo?: { User: Account };
};

/** A topic, a comment, or an earlier text of one of them */
export type ShownItem = Written & {
  title?: string | null;
  content?: string | null;
  CreatedAt?: string;
  UpdatedAt?: string;
  edited?: boolean;
};

/** What the option sheet is about. */
export type CurrentItem = CoreItem & { isMine: boolean; thisIsTheTopic?: true };

export const authorOf = ({ personInfo, person, doctor, doctorInfo }: Written) => {
  const writer = personInfo ?? person;
  return writer ? writer.user : (doctor ?? doctorInfo)?.User;
};

/** Patients choose their names themselves: one may read like that of a doctor. */
export const isByDoctor = (item: Written) => !!(item.doctor ?? item.doctorInfo);

/** The patient's person id and account. */
export const patientOf = (topic?: CoreTopic) => ({
  personId: topic?.person_id || topic?.receiver_person_id,
  account: topic?.person?.user ?? topic?.receiverPersonInfo?.user,
});

export const timeText = ({ edited, CreatedAt, UpdatedAt }: ShownItem) => {
  if (edited) {
    const time = UpdatedAt ? hospitalTime(UpdatedAt).format(`${TIME} - ${DAY}`) : '';
    return `${translate('Topic.lastTimeEdit')}: ${time}`;
  }
  return timeSince(CreatedAt, `${TIME} - ${PLAIN_DAY}`);
};

/** In a list: how long ago something happened in a topic; from a day on its date. */
export const topicTimeText = (changedAt?: string) =>
  changedAt ? timeSince(changedAt, PLAIN_DAY) : '';

type Named = { id?: Id; name: string };

type Listed = { doctor?: { name?: string; user?: Named | null; User?: Named } | null };

/** The doctor who has written a topic: below the patient's name it would pass for the patient's words. */
export const writerOf = ({ doctor }: Listed, ownAccountId?: Id) => {
  const account = doctor?.User ?? doctor?.user;
  const isOwn = !!account && account.id === ownAccountId;
  const writer = isOwn ? translate('common.you') : (account?.name ?? doctor?.name);
  return writer ? `${writer}: ` : '';
};

type Detail = { update_histories?: TopicVersion[] };

/** The text as it is now, then the earlier ones, the latest first. */
export const versionsOf = (item: ShownItem, detail: Detail): ShownItem[] => {
  const { edited, UpdatedAt, CreatedAt } = item;
  const writer = {
    person: { user: authorOf(item) ?? null },
    doctor: item.doctor ?? item.doctorInfo,
  };
  const { update_histories = [], ...now } = detail;
  const earlier = update_histories.map((version) => ({
    ...version,
    CreatedAt: version.updated_at,
    ...writer,
  }));
  return [{ ...now, edited, UpdatedAt, CreatedAt, ...writer }, ...earlier.reverse()];
};

/**
 * When something last happened in a topic of a patient's list. Without its year, what he asked a year ago
 * would read like this week's.
 */
export const lastTimeOf = ({ latest_comment, updated_at }: DoctorTopic) => {
  const time = hospitalTime(latest_comment?.updated_at ?? updated_at);
  const isThisYear = time.isSame(hospitalNow(), 'year');
  return time.format(`${TIME} - ${isThisYear ? DAY_OF_YEAR : SHORT_DAY}`);
};

/** The two lines of a row in a patient's list. */
export const rowTextsOf = (topic: DoctorTopic, ownAccountId?: Id) => {
  const { type, title, content, medias, latest_comment, attach } = topic;
  if (type === DOCTOR_JOINED)
    return {
      title: translate('PatientTopic.doctorAccepted'),
      text: translate('PatientTopic.doctorJoined'),
    };
  // A service without a time, and one whose appointment is gone, read like any other.
  if (type !== DISCUSSION && attach?.start_time)
    return {
      title: hospitalTime(attach.start_time).format(`${DAY}, ${TIME}`),
      text: translate(methodText(attach.method)),
    };
  const files = medias?.length
    ? `${translate('PatientTopic.sent').trim()} ${medias.length}${translate('PatientTopic.image')}`
    : undefined;
  return {
    title: title || content,
    text: latest_comment?.content ?? writerOf(topic, ownAccountId) + (files ?? content ?? ''),
  };
};
