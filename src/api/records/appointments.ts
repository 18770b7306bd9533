import type { Person } from './patients';
import type { Id, StoredPath } from './values';

/** "YYYY-MM-DD HH:mm:ss" on the clock of Vietnam, shown as written. */
export type WallTime = string;

/** The same digits with a "Z" behind them. */
export type WallTimeZ = string;

/** 1 at a consulting room, 2 online by video */
export type AppointmentMethod = 1 | 2;

/** unpaid; transfer sent, to be checked; paid */
export type InvoiceStatus = 1 | 2 | 3;

export type Invoice = {
  id: Id;
  code: string;
  token: string;
  /** Whole dong; 0 is free. */
  price: number;
  status: InvoiceStatus;
  /** Photo of the transfer */
  verify_photo: StoredPath | null;
  appt?: Pick<Appointment, 'id' | 'request_id' | 'method' | 'person'> &
    Partial<Pick<Appointment, 'clinic_id'>>;
};

export type BankAccount = {
  id: Id;
  bank_name: string;
  bank_number: string;
  bank_branch: string;
  /** The holder's name */
  bank_account: string | null;
};

export type RoomCall = {
  id: Id;
  appt_id: Id;
  clinic_id: Id;
  doctor_id: Id;
  person_id: Id;
  name: string;
  receiver_phone: string;
  status: number;
  room100ms_id: string;
  room_name: string;
  /** The room can be used once it is set. */
  token: string | null;
};

export type RoomCallBody = Pick<
  RoomCall,
  'appt_id' | 'clinic_id' | 'doctor_id' | 'person_id' | 'name' | 'receiver_phone'
> & { status: 1 };

export type RoomCodeEntry = { role: 'doctor' | 'patient'; code: string };

export type Appointment = {
  id: Id;
  request_id: Id | null;
  request: object | null;
  method: AppointmentMethod;
  /** 1 is new: its price may still change. */
  status: number;
  start_time: WallTime;
  end_time: WallTime;
  date: WallTime;
  appt_time: WallTime;
  appt_time_end: WallTime;
  note: string | null;
  created_at: WallTime;
  person_id: Id;
  /** Absent once he is gone, like the doctor and the clinic */
  person?: Person;
  /** The care plan */
  person_diseases_id: Id | null;
  doctor_id: Id;
  doctor?: { id: Id; name: string };
  clinic_id: Id;
  clinic?: { id: Id; name: string; org_name: string };
  consulting_room?: { id: Id; name: string; address: string };
  invoice: Invoice | null;
  room_call: RoomCall | null;
  appt_patient_visit: { id: Id } | null;
  appt_consultation: { pdf_file: StoredPath; created_at: WallTime } | null;
};

export type AppointmentBody = {
  clinic_id: Id;
  cr_id: Id;
  doctor_id: Id;
  method: AppointmentMethod;
  note: string;
  person_id: Id;
  person_diseases_id: Id | null;
  price: number;
  start_time: string;
  end_time: string;
  slot_duration: number;
  slot_price: number | null;
};

export type RescheduleBody = {
  /** "HH:mm DD/MM/YYYY", unlike the same fields when read */
  appt_time: string;
  appt_time_end: string;
  clinic_id: Id;
  doctor_id: Id;
  method: AppointmentMethod;
  note: string;
  person_id: Id;
};

export type UpcomingAppointment = {
  id: Id;
  patient_name: string;
  time: WallTimeZ;
  start_time: WallTime;
  date: WallTime;
  method: AppointmentMethod;
  appt: { method: AppointmentMethod };
  appt_reason: string | null;
  location: string;
};

export type AppointmentTimeSlot = {
  id: Id;
  start_time: WallTime;
  end_time: WallTime;
  /** Absent where the room has no price. */
  price: number | null;
  start_hour_full: string;
  start_minute: string;
  end_hour_full: string;
  end_minute: string;
  end_hour: number;
};

export type ConsultingRoom = {
  id: Id;
  name: string;
  address: string;
  /** Minutes */
  slot_duration: number;
  clinic_id?: Id;
  price?: number | null;
};

export type PatientVisit = {
  id: Id;
  cr_id: Id;
  doctor_id: Id;
  person_id: Id;
  clinic_id: Id;
  appt_id: Id;
  /** 1 waiting, 2 under way, 5 finished, 6 dropped, 8 missed */
  status: number;
  start_time: WallTimeZ;
  visit_reason: string | null;
  doctor_ref_name: string | null;
  /** The patient's record at the clinic */
  health_record_id: Id;
};
