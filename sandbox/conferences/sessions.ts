import type { ConferenceSession } from '../../src/api/records/conferences.ts';
import { accountOf, type Doctor } from '../doctors/accounts.ts';
import { doctors } from '../doctors/samples.ts';
import { type SessionRecord, sessions, viewOfSession } from '../liveSessions/sessions.ts';
import { viewOfRoom } from './conferences.ts';
import { conferenceRooms } from './samples.ts';

type Texts = { title: string; abstract?: string };

/** What a talk has beside the live session that it is. */
type Paper = {
  abstract?: string;
  en?: Texts;
  fr?: Texts;
  files?: ConferenceSession['file_schedule'];
};

const papers = new Map<number, Paper>();

const translationsOf = ({ en, fr }: Paper) => [
  ...(en ? [{ lang: 2 as const, ...en }] : []),
  ...(fr ? [{ lang: 3 as const, ...fr }] : []),
];

const roomOf = ({ circle_id }: SessionRecord) => conferenceRooms.find(({ id }) => id === circle_id);

/** The talks of a conference */
export const sessionsOf = (conferenceId: number) =>
  sessions.rows.filter((row) => roomOf(row)?.conference_id === conferenceId);

export const sessionFor = (accountId: number) => (row: SessionRecord) => {
  const room = roomOf(row);
  return { ...viewOfSession(accountId)(row), ...(room && { circle_info: viewOfRoom(room) }) };
};

export const paperOf = ({ id }: SessionRecord) => {
  const paper = papers.get(id) ?? {};
  return {
    abstract: paper.abstract,
    pape_multilanguage: translationsOf(paper),
    file_schedule: paper.files,
  };
};

/** Adds one to the programme. */
export const talk = (
  circle_id: number,
  title: string,
  { start, duration }: { start: number; duration?: number },
  speakers: Doctor[],
  paper: Paper = {},
) => {
  const { id } = sessions.add({
    circle_id,
    title,
    duration,
    schedule_date: start,
    status: 2,
    circle_schedule_language: translationsOf(paper).map(({ lang, title }) => ({ lang, title })),
    createdBy: accountOf(doctors.anh).id,
    speakerIds: speakers.map((speaker) => accountOf(speaker).id),
    remindedIds: [],
  });
  papers.set(id, paper);
};
