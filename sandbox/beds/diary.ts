import type { ReservationNote } from '../../src/api/records/beds.ts';
import { now } from '../clock.ts';
import { doctorById } from '../doctors/accounts.ts';
import { Table } from '../Table.ts';
import { linkedTo, MOVED, RUNNING, type StayRow } from './stays.ts';

type EntryRow = {
  id: number;
  stayId: number;
  status: ReservationNote['status'];
  content?: string;
  doctorId: number;
  createdAt: Date;
};

export const NOTE = 5;
const CAME_FROM = 7;

const diary = new Table<EntryRow>(19_001);

const entriesOf = (stay: StayRow) => {
  const ids = [...linkedTo(stay)].map(({ id }) => id);
  return diary.rows.filter(({ stayId }) => ids.includes(stayId));
};

export const addEntry = (
  { id }: StayRow,
  status: EntryRow['status'],
  doctorId: number,
  { content, createdAt = now() }: Partial<Pick<EntryRow, 'content' | 'createdAt'>> = {},
) => diary.add({ stayId: id, status, doctorId, createdAt, ...(content && { content }) });

/** What a doctor writes down himself */
export const addNote = (stay: StayRow, doctorId: number, content: string) => {
  addEntry(stay, NOTE, doctorId, { content });
};

/** Of a stay that began with the move, and of the one that it ended: the new one's stands first. */
export const addMove = (from: StayRow, to: StayRow, doctorId: number, createdAt = now()) => {
  addEntry(from, MOVED, doctorId, { createdAt });
  addEntry(to, CAME_FROM, doctorId, { content: from.bed.name, createdAt });
};

export const addBeginning = (stay: StayRow, doctorId: number, createdAt = now()) =>
  addEntry(stay, RUNNING, doctorId, { createdAt });

/** The newest first, over all changes of bed. */
export const diaryOf = (stay: StayRow): ReservationNote[] =>
  entriesOf(stay)
    .sort((a, b) => +b.createdAt - +a.createdAt || b.id - a.id)
    .map(({ id, stayId, status, content, doctorId, createdAt }) => ({
      ID: id,
      type_able_id: stayId,
      status,
      ...(content && { content }),
      created_user: { name: doctorById(doctorId)?.name ?? '' },
      created_at: createdAt.toISOString(),
    }));
