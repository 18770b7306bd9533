/*
 * Extends a sending class with the requests for rooms, beds and reservations. The replies are
 * typed as plain HTTP replies without a `code` 200 envelope, so through `backEnd()` a single
 * record comes out of its `data`, while a list stays in it, with or without paging. Reading uses
 * GET, creating and transferring POST, and changing an existing reservation PUT.
 */
import type { RequestClass } from '../BaseRequest';
import type {
  BedDetail,
  FreeBed,
  GridBed,
  HomeBedSummary,
  Reservation,
  ReservationAnswer,
  ReservationBody,
  ReservationNote,
  ReservationPatient,
  ReservationRow,
  ReservationStatusBody,
  RoomLocation,
  TransferBody,
} from '../records/beds';
import type { PagedReply, PageQuery } from '../records/paging';
import type { HttpReply, Params } from '../records/reply';
import type { Day } from '../records/values';
import { path } from './path';

/** Both "YYYY-MM-DD HH:mm" */
type Span = { from: string; to: string };

/** A workspace's rooms and beds, and the patients' stays in them, called reservations. */
export const bedEndpoints = <Base extends RequestClass>(Base: Base) =>
  class extends Base {
    getRoomBedInHome(params: { workspace_id: number | null; from: Day; to: Day }) {
      return this.get<HttpReply<HomeBedSummary>>('api/go/rooms/empty_beds', params);
    }

    /**
     * The workspace is called `ws_id` here, for reservations and for patients, but `workspace_id`
     * for the summary, the grid and the free beds. The names can't be exchanged.
     */
    getRoomBedLocations(params: { ws_id: number | null }) {
      return this.get<HttpReply<{ data: RoomLocation[] }>>('api/go/roombed/locations', params);
    }

    /** `loc_ids`: floors joined by ",", empty for all */
    getListRoomBed(params: PageQuery & Span & { workspace_id: number | null; loc_ids?: string }) {
      // The grid takes times of day in its span, while the summary and the reservations take whole
      // days.
      return this.get<PagedReply<GridBed>>('api/go/beds/statistics', params);
    }

    /** Beds that are free over the whole span. */
    getListRoomBedToCreate(
      params: PageQuery & Span & { workspace_id: number | null; filter: 'empty' },
    ) {
      // `filter` is required and has one possible value, so a caller can't leave it out and get
      // occupied beds typed as free ones.
      return this.get<PagedReply<FreeBed>>('api/go/beds/slots', params);
    }

    /**
     * `data` holds one object here, so callers of `backEnd()` get the bed itself.
     */
    getBedDetail(bedId: number, params?: Params) {
      return this.get<HttpReply<{ data: BedDetail }>>(path`/api/go/beds/${bedId}`, params);
    }

    /** Stays that touch the days; `status` and `loc_ids` are codes and floors joined by ",". */
    getReservationsList(
      params: PageQuery & {
        ws_id: number | null;
        keyword?: string;
        from: Day;
        to: Day;
        /**
         * Only 1 or an empty text; a boolean doesn't compile.
         */
        near_discharge?: 1 | '';
        /**
         * A single code may be a number, several have to be one text, such as '1,2'.
         */
        status?: number | string;
        loc_ids?: string;
      },
    ) {
      return this.get<PagedReply<ReservationRow>>('api/go/reservations/mobiles', params);
    }

    /**
     * Takes one bed, in spite of the plural `bed_ids`. The rows are those of
     * `getReservationsList`, but typed without paging.
     */
    getReservationInBed(params: { from: Day; to: Day; bed_ids: number }) {
      return this.get<HttpReply<{ data: ReservationRow[] }>>('api/go/reservations', params);
    }

    getReservationDetail(reservationId: number, params?: Params) {
      return this.get<HttpReply<{ data: Reservation }>>(
        path`api/go/reservations/${reservationId}`,
        params,
      );
    }

    /**
     * A refusal may come under HTTP 200, as `{ err: { Reservation: {} } }`. Even an object with
     * nothing useful in it is truthy, so `backEnd()` rejects, and callers needn't look for `err`
     * themselves.
     */
    createReservation(body: ReservationBody) {
      return this.post<HttpReply<ReservationAnswer>>('api/go/reservations/create', body);
    }

    /** Ends the patient's stay now and begins another at `date_in`. */
    switchBed(body: TransferBody) {
      return this.post<HttpReply<ReservationAnswer>>('/api/go/reservations/transfer', body);
    }

    /**
     * Takes the same body type as `createReservation`, and the id goes only into the path.
     */
    updateReservation(reservationId: number, body: ReservationBody) {
      return this.put<HttpReply<ReservationAnswer>>(
        path`/api/go/reservations/update/${reservationId}`,
        body,
      );
    }

    updateReservationStatus(reservationId: number, body: ReservationStatusBody) {
      return this.put<HttpReply<unknown>>(
        path`api/go/reservations/change-state/${reservationId}`,
        body,
      );
    }

    /**
     * The literal type fixes `status`, so each caller has to pass exactly this value.
     */
    createNote(body: { reservation_id: number; content: string; status: 5 }) {
      return this.post<HttpReply<unknown>>('api/go/emr_notes/create', body);
    }

    /** The diary, across changes of bed. */
    getReservationNotes(params: { reservation_id: number }) {
      // Not paged, so callers get the notes in `data` in one answer.
      return this.get<HttpReply<{ data: ReservationNote[] }>>('api/go/emr_notes', params);
    }

    /** Patients to give a bed to. */
    getMedicalRecords(
      params: Omit<PageQuery, 'sort_by'> & {
        ws_id: number | null;
        keyword?: string;
        /**
         * Replaces `sort_by`, which is taken out of `PageQuery` above because this endpoint's
         * parameter has another name.
         */
        sort?: string;
      },
    ) {
      return this.get<PagedReply<ReservationPatient>>('api/go/doctor/persons/ws', params);
    }
  };
