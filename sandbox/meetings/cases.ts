/*
 * Holds the cases of the meetings, hides a row's inner fields from the app, and finds a room's
 * cases by filter, search words and order.
 */
import type { MdtAttachment, MdtCase } from '../../src/api/records/mdtRooms.ts';
import { matches } from '../router.ts';
import { Table } from '../Table.ts';
import { mdtRooms } from './mdtRooms.ts';

type CaseRow = Omit<MdtCase, 'mdt_room' | 'attachment'> & {
  roomId: number;
  /** The day of the meeting that discusses it */
  date: string;
  files: MdtAttachment[];
};

export const cases = new Table<CaseRow>(94_001);

export const viewOfCase = ({ roomId, date: _, files: __, ...row }: CaseRow): MdtCase => ({
  ...row,
  mdt_room: { id: roomId, name: mdtRooms.byId(roomId)?.name ?? '' },
});

/** The cases of a room as the query asks for them. */
export const findCases = (roomId: number, query: URLSearchParams) => {
  // An empty parameter counts as absent. An absent filter then compares the row with itself and
  // lets it pass: status=2 keeps the approved cases, status= keeps them all.
  const asked = (name: string) => query.get(name) || undefined;
  // Without sort_by=asc the latest come first.
  const direction = query.get('sort_by') === 'asc' ? 1 : -1;
  const keyOf = (row: CaseRow) => (query.get('sort') === 'mdt_date' ? row.date : row.created_at);
  return cases.rows
    .filter(
      (row) =>
        row.roomId === roomId &&
        row.date === (asked('date') ?? row.date) &&
        row.status === Number(asked('status') ?? row.status) &&
        row.type === Number(asked('type') ?? row.type) &&
        matches(
          asked('search'),
          row.patient_name,
          row.doctor?.name,
          row.patient_diagnostic,
          ...row.multilang.map(({ patient_diagnostic }) => patient_diagnostic),
        ),
    )
    .toSorted((a, b) => direction * keyOf(a).localeCompare(keyOf(b)));
};
