import type { Dayjs } from 'dayjs';
import type {
  MdtCase,
  MdtCheckin,
  MdtMember,
  MdtRole,
  MdtRoom,
  MeetingSchedule,
} from '../../api/records/mdtRooms';
import type { Id } from '../../api/records/values';
import type { UpcomingMeeting } from '../../api/records/workspaces';
import type { TextKey } from '../../i18n/textKey';
import { ageThisYear } from '../../utils/age';
import { Colors } from '../../utils/colors';
import { localTime, toServerDay } from '../../utils/dates';
import { hospitalNow, hospitalTime, hospitalToday } from '../../utils/hospitalClock';
import { plainTextOf } from '../../utils/text';
import { DAY } from '../../utils/timeFormats';
import { ageText } from '../Patients/records';
import type { SomeMember } from './routes';

export const DAILY = 1;
export const WEEKLY = 2;

/** The doctor's coming meetings, all or by how often they come back */
export type MeetingTab = 'all' | UpcomingMeeting['repeat_type'];

export const WAITING = 0;
export const DISCUSSED = 1;
export const CONCLUDED = 2;

type CaseState = {
  label: TextKey;
  color: string;
  /** What the filter of the lists calls it */
  filter: TextKey;
};

const caseStates: Record<MdtCase['status'], CaseState> = {
  [WAITING]: {
    label: 'BeforeDisciplinaryScreen.status2',
    color: Colors.orange_570,
    filter: 'DisciplinaryDiseaseList.status2',
  },
  [DISCUSSED]: {
    label: 'BeforeDisciplinaryScreen.status1',
    color: Colors.white,
    filter: 'DisciplinaryDiseaseList.status1',
  },
  [CONCLUDED]: {
    label: 'BeforeDisciplinaryScreen.status3',
    color: Colors.blue_715,
    filter: 'DisciplinaryDiseaseList.status4',
  },
};

export const caseStateOf = ({ status }: Pick<MdtCase, 'status'>) =>
  caseStates[status] ?? caseStates[CONCLUDED];

/** "2023-05-07 08:00:00" as "07/05/2023" */
export const dayOfCase = ({ created_at }: Partial<MdtCase>) =>
  created_at && localTime(created_at.slice(0, 10)).format(DAY);

export const SURGERY = 1;

export const DOCUMENTS = 1;
export const IMAGING = 3;

export const CHAIRMAN = 1;

// Attendance
export const AWAITED = 0;
export const ONLINE = 1;
export const ABSENT = 2;
export const ON_SITE = 3;

export const hasCome = ({ status }: Pick<MdtCheckin, 'status'>) =>
  status === ONLINE || status === ON_SITE;

export const attendances: Record<number, { label: TextKey; color: string }> = {
  [AWAITED]: { label: 'DisciplinaryScreen.notCheckin', color: Colors.orange_570 },
  [ONLINE]: { label: 'DisciplinaryScreen.checkedIn', color: Colors.green_700 },
  [ABSENT]: { label: 'DisciplinaryScreen.notIn', color: Colors.error },
  [ON_SITE]: { label: 'DisciplinaryScreen.onSite', color: Colors.green_700 },
};

export const roleNames: Record<MdtRole, TextKey> = {
  1: 'common.chairman',
  2: 'common.participant',
  3: 'common.expert',
  4: 'DisciplinaryScreen.secretary',
};

export const memberName = ({ doctor, user }: SomeMember) =>
  doctor?.name || doctor?.user?.name || user?.name || '';

/** Whoever has founded the room admits, removes and gives out the roles. */
export const isOwnerOf = ({ doctor_id }: MdtRoom, doctorId: Id | undefined) =>
  !!doctorId && doctor_id === doctorId;

/** A chairman may also change his own. */
export const mayChangeRole = (room: MdtRoom, member: MdtMember, doctorId: Id | undefined) =>
  isOwnerOf(room, doctorId) || (member.doctor_id === doctorId && member.role === CHAIRMAN);

/** No chairman is removed, and nobody removes himself. */
export const mayRemove = ({ doctor_id, role }: MdtMember, doctorId: Id | undefined) =>
  role !== CHAIRMAN && doctor_id !== doctorId;

type Schedule = Partial<Pick<MeetingSchedule, 'date' | 'repeat_type'>>;

/** "08:00", without the seconds that the server adds */
export const startText = (time?: string) => time?.slice(0, 5);

/**
 * The day of the next meeting, which may be today. A single meeting keeps its day, even in the
 * past.
 */
export const nextMeetingDay = (
  { date, repeat_type }: Schedule,
  today = localTime(hospitalToday()),
) => {
  if (!date) return today.startOf('day');
  const first = localTime(date);
  // A series may begin only next month.
  const isRepeating = repeat_type === DAILY || repeat_type === WEEKLY;
  if (!isRepeating || first.isAfter(today, 'day')) return first;
  const days = repeat_type === WEEKLY ? (first.day() - today.day() + 7) % 7 : 0;
  return today.startOf('day').add(days, 'day');
};

type Times = Schedule & Partial<Pick<MeetingSchedule, 'start_time'>>;

const startOn = (day: Dayjs, { start_time }: Times) =>
  hospitalTime(`${toServerDay(day)} ${start_time ?? '00:00'}`);

/** In hours: by then a meeting is over, also one that began late. */
const LONGEST = 4;

/**
 * The day of the meeting to which a doctor can still come, or say that he can't. Most do so in the evening
 * before: the one of that day is over then.
 */
export const comingMeetingDay = (room: Times) => {
  const day = nextMeetingDay(room);
  if (!room.date || !room.start_time) return day;
  const isOver = startOn(day, room).add(LONGEST, 'hour').isBefore(hospitalNow());
  return isOver ? nextMeetingDay(room, day.add(1, 'day')) : day;
};

/** In the hospital's time */
export const nextStart = (room: Times) => startOn(comingMeetingDay(room), room);

/** Whether the meeting has begun, and may still go on. */
export const isRunning = (room: Times) => {
  const hours = hospitalNow().diff(nextStart(room), 'hour', true);
  return hours >= 0 && hours < LONGEST;
};

export const languageNumbers = { vi: 1, en: 2, fr: 3 };

/** A record's texts in this language, else the first there are. */
export const textsIn = <Texts extends { lang: number }>(
  language: keyof typeof languageNumbers,
  texts: Texts[] = [],
) => texts.find(({ lang }) => lang === languageNumbers[language]) ?? texts[0];

/** May hold HTML. */
export const diagnosisOf = ({ patient_diagnostic, multilang }: MdtCase) =>
  patient_diagnostic || textsIn('vi', multilang)?.patient_diagnostic;

export const plainDiagnosisOf = (disease: MdtCase) => plainTextOf(diagnosisOf(disease));

export const MALE = 1;

type Translate = (key: TextKey) => string;

/** Leaves out missing details. */
export const withDetails = (name = '', ...details: (string | 0 | undefined)[]) => {
  const known = details.filter(Boolean).join(' - ');
  return known ? `${name} (${known})`.trim() : name;
};

/** "Nguyễn Thị Hoa (Nữ - 60 tuổi)", or the age before the gender */
export const patientText = (
  { patient_name, patient_gender, patient_birthday }: MdtCase,
  t: Translate,
  isAgeFirst = false,
) => {
  const age = patient_birthday ? ageThisYear(patient_birthday) : undefined;
  const details = [
    patient_gender && t(patient_gender === MALE ? 'common.male' : 'common.female'),
    ageText({ age, birthday: patient_birthday }),
  ];
  return withDetails(patient_name, ...(isAgeFirst ? details.reverse() : details));
};

/** The case under discussion first. */
export const discussedFirst = (cases: MdtCase[]) =>
  [...cases].sort((a, b) => Number(b.status === DISCUSSED) - Number(a.status === DISCUSSED));
