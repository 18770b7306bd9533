import type { WallTime } from './appointments';
import type { DateTime, Day, Dong, Id } from './values';

/** See `RESERVATION_STATUS`; 1 has no name. */
export type ReservationStatus = 1 | 2 | 3 | 4 | 6;

// Reservations have an `ID`, with their beds and rooms; everything else has an `id`.

/** A patient's stay in a bed. */
export type ReservationRow = {
  ID: Id;
  /** The patient, as long as he is known */
  name?: string;
  ref_id: string;
  name_bed: string;
  room_name: string;
  status: ReservationStatus;
  date_in: WallTime;
  date_out: WallTime;
  date_out_actual?: DateTime;
};

export type Reservation = {
  ID: Id;
  status: ReservationStatus;
  date_in: WallTime;
  date_out: WallTime;
  date_out_actual?: DateTime;
  bed: { ID: Id; name: string; type_bed: string };
  room: { ID: Id; name: string };
  persons: { id: Id; name: string; birthday?: Day };
  emr_data: { id: Id; ref_id: string; medical_record_name?: string };
};

export type ReservationBody = {
  workspace_id: Id;
  room_id: Id;
  bed_id: Id;
  patient_id: Id;
  /** The medical record */
  emr_id: Id;
  /** "YYYY-MM-DD HH:mm" */
  date_in: string;
  date_out: string;
  status: 2;
};

/** `actual_out` counts seconds since 1970. */
export type TransferBody = ReservationBody & { previous_reservation_id: Id; actual_out: number };

export type ReservationStatusBody =
  { status: 3; actual_out: number; discharge_reason: string } | { status: 4; actual_out: number };

/** `err` names the bed that the patient already has at that time. */
export type ReservationAnswer = {
  data?: { ID: Id };
  err?: { Reservation: { bed: { name: string }; room: { name: string } } };
};

/** An entry of a stay's diary, with the status that the stay took or 5, a note. */
export type ReservationNote = {
  ID: Id;
  /** The stay that it belongs to */
  type_able_id?: Id;
  status: 2 | 3 | 4 | 5 | 6 | 7;
  /** The note; of a transfer the bed before it */
  content?: string;
  created_user?: { name: string };
  created_at?: DateTime;
};

/** 0 in `has_empty`: no free time in the asked span */
export type GridBed = { id: Id; name: string; name_room: string; has_empty: number };

export type FreeBed = { id: Id; name: string; name_room: string; room_id: Id };

export type BedDetail = {
  id: Id;
  type_bed: string;
  price: Dong;
  insurance_price: Dong;
  description: string;
  rooms: { location: { Name: string } };
};

/** A floor. */
export type RoomLocation = { id: Id; Name: string };

/** A patient with an open medical record. */
export type ReservationPatient = {
  id: Id;
  emr_id: Id;
  name: string;
  birthday?: Day;
  medical_record_code: string;
  medical_record_name: string;
};

export type HomeBedSummary = { total_patient: number; empty_bed_count: number };
