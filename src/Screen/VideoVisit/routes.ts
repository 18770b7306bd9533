import type { Person, RoomCall } from '../../api/records/appointments';
import type { RouteEntry } from '../../navigation/route';

export type MeetingCallParams = {
  /** The room's code for doctors */
  room_code?: string;
  /** The name under which the doctor joins */
  username?: string;
  /** The appointment's visit, which ends with the call */
  id?: number;
};

export type MainScreen2Params = {
  roomDetail: Pick<RoomCall, 'room_name'>;
  patientDetail: Pick<Person, 'name' | 'phone' | 'address'>;
  isAudioEnabled: boolean;
  isVideoEnabled: boolean;
  is_meeting?: boolean;
};

// Registered with the appointments, whose visits they are.
export const meetingCallRoute: RouteEntry<MeetingCallParams> = {
  load: () => import('./MeetingCall'),
  about: ({ room_code }) => room_code,
};
export const mainScreen2Route: RouteEntry<MainScreen2Params> = {
  load: () => import('./ConsultationScreen'),
  about: ({ roomDetail }) => roomDetail.room_name,
};
