/*
 * Extends a sending class with the requests for appointments, call rooms, visits, consulting rooms
 * and invoices. Changes go out as POST, also updates and deletions, which differ by their paths.
 * The methods return replies still wrapped; called through `backEnd()`, they resolve with the
 * content or reject with a refusal.
 */
import type { RequestClass } from '../BaseRequest';
import type {
  Appointment,
  AppointmentBody,
  AppointmentTimeSlot,
  BankAccount,
  ConsultingRoom,
  Invoice,
  PatientVisit,
  RescheduleBody,
  RoomCall,
  RoomCallBody,
  RoomCodeEntry,
  UpcomingAppointment,
} from '../records/appointments';
import type { PagedAnswer, PaginatorQuery } from '../records/paging';
import type { Person } from '../records/patients';
import type { Answer, HttpReply, Paginator, Params } from '../records/reply';
import { path } from './path';

/**
 * Generic in `Base`, so that the result keeps the methods which the given class already has.
 */
export const appointmentEndpoints = <Base extends RequestClass>(Base: Base) =>
  class extends Base {
    getAppointmentDetail(appointmentId: number | string, params?: Params) {
      return this.get<Answer<Appointment>>(
        path`api/v2/doctor/appointments/${appointmentId}`,
        params,
        false,
        false,
      );
    }

    createAppoinment(body: AppointmentBody) {
      // The third place is for headers, as `updateProfile` uses it, so `undefined` has to hold it
      // for the flag to reach the fourth.
      return this.post<Answer<Appointment>>('api/doctor/appts', body, undefined, false);
    }

    updateAppoinment(appointmentId: number, body: RescheduleBody) {
      return this.post<Answer<Appointment>>(
        `api/doctor/appointments/${appointmentId}`,
        body,
        undefined,
        false,
      );
    }

    /**
     * The path ends in `/delete`, which is all that sets this apart from `updateAppoinment` when
     * no body is given.
     */
    deleteAppoinment(appointmentId: number, body?: object) {
      return this.post<Answer<unknown>>(`api/doctor/appointments/${appointmentId}/delete`, body);
    }

    getWorkspaceAppointmentIncomming(doctorId: number, params: PaginatorQuery) {
      return this.get<PagedAnswer<UpcomingAppointment>>(
        `api/go/core/doctor/appointment/upcoming/${doctorId}`,
        params,
      );
    }

    // Call rooms and visits

    createRoomCall(body: RoomCallBody) {
      return this.post<Answer<RoomCall>>('api/doctor/room-calls', body, undefined, false);
    }

    /**
     * The list stays in its `data` here: `openAnswer` unwraps a body without `code` 200 only
     * around a single record. Callers of `backEnd()` read `.data` to get the entries.
     */
    getRoomCode(roomId: string) {
      return this.get<HttpReply<{ data: RoomCodeEntry[] }>>(
        path`api/go/livestream/room/${roomId}/room_code`,
      );
    }

    getPatientVisits(visitId: number) {
      return this.get<Answer<PatientVisit>>(`api/doctor/patient-visits/${visitId}`);
    }

    /** Takes the whole record back, with another `status`. */
    postPatientVisits(visitId: number, body: PatientVisit) {
      return this.post<Answer<unknown>>(`api/doctor/patient-visits/${visitId}`, body);
    }

    // Time slots and consulting rooms

    getTimeslots(consultingRoomId: number, params: { doctor_id: number; date: string }) {
      // Under `code` 200 and without paging beside it, the list is opened fully, so callers get
      // the bare array, unlike that of `getRoomCode`.
      return this.get<Answer<AppointmentTimeSlot[]>>(
        `api/auth/v1/timeslots/${consultingRoomId}`,
        params,
      );
    }

    getConsultingRoom(params: PaginatorQuery & { clinic_id: number | null }) {
      // The paging lies inside `data`, next to the rows. If the rows are missing there,
      // `openAnswer` fills in an empty list as long as `current_page` is present.
      return this.get<Answer<Paginator<ConsultingRoom>>>('api/doctor/consulting-rooms', params);
    }

    /** The patient profiles of one account. */
    getUserPerson(userId: number, params: PaginatorQuery) {
      return this.get<Answer<Paginator<Person>>>(`api/doctor/user/${userId}/person`, params);
    }

    // Invoices

    getInvoice(invoiceId: number | string, params: { token: string }) {
      // This token goes with the parameters and is separate from the session's, which the client
      // puts into the `Authorization` header.
      return this.get<Answer<Invoice>>(path`api/invoices/${invoiceId}`, params);
    }

    /**
     * The price is a text, so its format is settled before the call.
     */
    updateInvoice(invoiceId: number, body: { price: string }) {
      return this.post<Answer<unknown>>(`api/doctor/invoices/${invoiceId}`, body, undefined, false);
    }

    /** Reminds the patient. */
    notifyUnPaid(invoiceId: number, body?: object) {
      return this.post<Answer<unknown>>(`api/doctor/invoices/${invoiceId}/notify-unpaid`, body);
    }

    /**
     * The type admits 'accept' alone, so a call with another status doesn't compile.
     */
    acceptTransaction(invoiceId: number, body: { status: 'accept' }) {
      return this.post<Answer<unknown>>(`api/doctor/invoices/${invoiceId}/status`, body);
    }

    getBankAccount(params: { clinic_id: number | null }) {
      return this.get<Answer<Paginator<BankAccount>>>('api/doctor/bank-accounts', params);
    }
  };
