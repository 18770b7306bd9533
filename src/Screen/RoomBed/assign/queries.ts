import type { Dayjs } from 'dayjs';
import { useRef } from 'react';
import { backEnd } from '../../../api/backEnd';
import { mayHaveArrived } from '../../../api/lostAnswers';
import { rowsOf, usePages } from '../../../api/pages';
import type {
  FreeBed,
  Reservation,
  ReservationAnswer,
  ReservationBody,
  ReservationPatient,
} from '../../../api/records/beds';
import type { Id } from '../../../api/records/values';
import { thenReload } from '../../../api/reload';
import { Refused } from '../../../api/request';
import { useWorkspaceId } from '../../../session/useWorkspaceId';
import { toServerDay } from '../../../utils/dates';
import { hospitalNow, hospitalTime } from '../../../utils/hospitalClock';
import { isRunning, nextHalfHour, type Span, toMinute, wholeRows } from '../records';
import { explained, nowInSeconds } from '../stay/queries';
import { Keys, reloadWard } from '../wardKeys';
import { startOfMove } from './records';

/** The workspace's patients who can be given a bed. */
export const usePatientsForBed = (keyword: string) => {
  const ws_id = useWorkspaceId();
  return usePages({
    queryKey: [...Keys.patients, ws_id, keyword],
    load: async (page_num) => {
      const newest = { sort: 'updated_at', order: 'desc' } as const;
      const page = { page_num, page_size: 10, keyword };
      return wholeRows(await backEnd().getMedicalRecords({ ws_id, ...newest, ...page }), 'id');
    },
    enabled: !!ws_id,
  });
};

/** The beds that are free over the whole span; for a move, without the patient's own. */
export const useFreeBeds = ({ timeIn, timeOut }: Span, ownBed?: Id) => {
  const workspace_id = useWorkspaceId();
  const from = toMinute(timeIn);
  const to = toMinute(timeOut);
  const beds = usePages({
    queryKey: [...Keys.freeBeds, workspace_id, from, to],
    load: async (page_num) => {
      const page = { page_size: 100, page_num, filter: 'empty' } as const;
      return wholeRows(
        await backEnd().getListRoomBedToCreate({ workspace_id, from, to, ...page }),
        'name',
      );
    },
    enabled: !!workspace_id,
  });
  const rows = beds.rows?.filter(({ id }) => id !== ownBed);
  const left = (beds.rows?.length ?? 0) - (rows?.length ?? 0);
  return { ...beds, rows, total: beds.total && beds.total - left };
};

type Assignment = {
  patient: ReservationPatient;
  bed: FreeBed;
  /** Absent for a move, whose beginning depends on when it is sent. */
  timeIn?: Dayjs;
  timeOut: Dayjs;
  /** The stay that a move ends */
  previous?: Reservation;
};

const bodyOf = (
  { patient, bed, previous, timeIn = previous && startOfMove(previous), timeOut }: Assignment,
  clinic: Id,
): ReservationBody => ({
  workspace_id: clinic,
  room_id: bed.room_id,
  bed_id: bed.id,
  patient_id: patient.id,
  emr_id: patient.emr_id,
  date_in: toMinute(timeIn ?? nextHalfHour()),
  date_out: toMinute(timeOut),
  status: 2,
});

/** The number of a stay that the server took. */
const storedStay = (stay: ReservationAnswer['data']) => {
  if (!stay?.ID) throw new Refused({ status: 200, data: stay });
  return stay.ID;
};

const send = async (assignment: Assignment, clinic: Id) => {
  const { previous } = assignment;
  const body = bodyOf(assignment, clinic);
  if (!previous) return storedStay(await backEnd().createReservation(body));
  const move = { ...body, previous_reservation_id: previous.ID, actual_out: nowInSeconds() };
  return storedStay(await backEnd().switchBed(move));
};

/** Looks for the patient's stay in this bed, in case only the answer was lost. */
const find = async ({ patient, bed, timeIn, timeOut }: Assignment) => {
  const days = { from: toServerDay(timeIn ?? hospitalNow()), to: toServerDay(timeOut) };
  const stays = rowsOf(await backEnd().getReservationInBed({ ...days, bed_ids: bed.id }));
  return stays.find(
    (stay) =>
      isRunning(stay) &&
      stay.name === patient.name &&
      stay.ref_id === patient.medical_record_code &&
      hospitalTime(stay.date_out).isSame(timeOut, 'minute'),
  )?.ID;
};

type Given = {
  /** The number of the new stay */
  id: Id;
  /** Set if the patient already has another bed, from an earlier try whose answer was lost. */
  heldBed?: FreeBed;
};

const isSame = (one: Assignment, other: Assignment) =>
  one.bed.id === other.bed.id &&
  one.timeIn?.valueOf() === other.timeIn?.valueOf() &&
  one.timeOut.isSame(other.timeOut);

/**
 * Assigns a bed or moves the patient to another one. If no answer came, it looks for the stay,
 * since the bed may have been assigned and would then no longer be offered.
 */
export const useAssignBed = () => {
  const clinic = useWorkspaceId();
  const unanswered = useRef<Assignment>(undefined);

  const assign = async (assignment: Assignment): Promise<Given> => {
    const former = unanswered.current;
    const held = former && (await find(former));
    if (held) return { id: held, heldBed: isSame(former, assignment) ? undefined : former.bed };
    try {
      return { id: await send(assignment, Number(clinic)) };
    } catch (failure) {
      const { previous } = assignment;
      if (!mayHaveArrived(failure))
        throw previous ? await explained(failure, previous.ID) : failure;
      unanswered.current = assignment;
      const found = await find(assignment).catch(() => undefined);
      if (!found) throw failure;
      return { id: found };
    }
  };
  return (assignment: Assignment) => thenReload(assign(assignment), reloadWard);
};
