import { backEnd } from '../../../api/backEnd';
import { isStoredSince, mayHaveArrived } from '../../../api/lostAnswers';
import { rowsOf } from '../../../api/pages';
import type { Reservation, ReservationStatusBody } from '../../../api/records/beds';
import type { Id } from '../../../api/records/values';
import { thenReload } from '../../../api/reload';
import { Refused } from '../../../api/request';
import { READ_OFTEN, useScreenQuery } from '../../../api/useScreenQuery';
import type { Merge } from '../../../Components/forms/saveChanges';
import { useSendOnce } from '../../../Components/forms/useSendOnce';
import { useIsOwn } from '../../../session/useIsOwn';
import { useWorkspaceId } from '../../../session/useWorkspaceId';
import { Constant } from '../../../utils/Constant';
import { isSame } from '../../../utils/isSame';
import { serverClock } from '../../../utils/serverClock';
import { isRunning, type PlannedTimes, plannedTimes, stateOf, timesOf } from '../records';
import { StayEnded } from '../refusals';
import { Keys, reloadWard } from '../wardKeys';
import { isNote } from './records';

const { CANCEL, DISCHARGED, NOTE } = Constant.RESERVATION_STATUS;

/**
 * An answer without the stay counts as a failure. The bed may have been removed from the ward, but
 * its stay can still be ended.
 */
const loadStay = async (id: Id) => {
  const stay = await backEnd().getReservationDetail(id);
  if (!stay?.ID) throw new Error('No such stay');
  const { bed, room, persons, emr_data } = stay;
  const about = { bed: bed ?? {}, room: room ?? {}, persons: persons ?? {} };
  return { ...stay, ...about, emr_data: emr_data ?? {} } as Reservation;
};

export const useStay = (id: Id = 0) =>
  useScreenQuery({
    ...READ_OFTEN,
    queryKey: [...Keys.stay, id],
    queryFn: () => loadStay(id),
    enabled: !!id,
  });

const loadDiary = async (reservation_id: Id) =>
  rowsOf(await backEnd().getReservationNotes({ reservation_id }));

export const useStayDiary = (id: Id) =>
  useScreenQuery({
    ...READ_OFTEN,
    queryKey: [...Keys.diary, id],
    queryFn: () => loadDiary(id),
  });

/** Explains a refusal if a colleague has ended the stay meanwhile. */
const reasonFor = (failure: unknown, stay?: Reservation) => {
  const state = stay && !isRunning(stay) && stateOf(stay);
  return state ? new StayEnded(state.label) : failure;
};

/** The failure, replaced by `StayEnded` if that is the reason for the refusal */
export const explained = async (failure: unknown, id: Id) =>
  mayHaveArrived(failure) ? failure : reasonFor(failure, await loadStay(id).catch(() => undefined));

const explain = (id: Id) => async (failure: unknown) => {
  throw await explained(failure, id);
};

export const nowInSeconds = () => Math.floor(serverClock.now() / 1000);

/** If the answer was lost, look whether the stay has ended as wanted. */
const end = async (id: Id, body: ReservationStatusBody) => {
  try {
    await backEnd().updateReservationStatus(id, body);
  } catch (failure) {
    const stay = await loadStay(id).catch(() => undefined);
    if (stay?.status !== body.status) throw reasonFor(failure, stay);
  }
};

export const cancelStay = (id: Id, discharge_reason: string) =>
  thenReload(end(id, { status: CANCEL, discharge_reason, actual_out: nowInSeconds() }), reloadWard);

export const discharge = (id: Id) =>
  thenReload(end(id, { status: DISCHARGED, actual_out: nowInSeconds() }), reloadWard);

/** Changes the planned times. `merge` as in `useForm`. */
export const useTimeChange = (id: Id) => {
  const workspace_id = Number(useWorkspaceId());

  const change = async (merge: Merge<PlannedTimes>) => {
    const { bed, room, persons, emr_data, ...stay } = await loadStay(id);
    // The new times would make it run again.
    if (!isRunning(stay)) throw new Refused({ status: 409, data: {} });
    const present = plannedTimes(timesOf(stay));
    const wanted = await merge(present);
    // Perhaps only the answer was lost: the diary would tell of another change.
    if (isSame(wanted, present)) return;
    await backEnd().updateReservation(id, {
      workspace_id,
      room_id: room.ID,
      bed_id: bed.ID,
      patient_id: persons.id,
      emr_id: emr_data.id,
      ...wanted,
      status: 2,
    });
  };

  return (merge: Merge<PlannedTimes>) => thenReload(change(merge).catch(explain(id)), reloadWard);
};

/** Another stay than this one if the patient has been moved: the diary goes on over all his beds. */
const findRunningStay = async (id: Id) => {
  const [newest] = await loadDiary(id);
  const stay = await loadStay(newest?.type_able_id ?? id);
  return isRunning(stay) ? stay.ID : undefined;
};

/** Resolves with the stay that has the note: the patient may have been moved while it was written. */
export const useAddStayNote = (id: Id) => {
  const isOwn = useIsOwn();
  const sendOnce = useSendOnce({
    draft: `note on stay ${id}`,
    send: async (content: string) => {
      const add = async (reservation_id: Id) => {
        await backEnd().createNote({ reservation_id, content, status: NOTE });
        return reservation_id;
      };
      return add(id).catch(async (failure) => {
        if (mayHaveArrived(failure)) throw failure;
        const running = await findRunningStay(id).catch(() => undefined);
        if (!running || running === id) throw failure;
        return add(running);
      });
    },
    find: async (content, since) => {
      const entries = await loadDiary(id);
      const stored = entries.find(
        (entry) =>
          isNote(entry) &&
          isOwn(entry.created_user) &&
          entry.content === content &&
          isStoredSince(entry.created_at ?? '', since),
      );
      return stored && (stored.type_able_id ?? id);
    },
  });
  return (content: string) => thenReload(sendOnce(content).catch(explain(id)), reloadWard);
};
