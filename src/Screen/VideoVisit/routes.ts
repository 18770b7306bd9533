import type { RoomCall } from '../../api/records/appointments';
import type { Person } from '../../api/records/patients';
import type { AreaRoutes } from '../../navigation/route';

export type VideoVisitParams = {
  MeetingCall: {
    /** The room's code for doctors */
    room_code?: string;
    /** The name under which the doctor joins */
    username?: string;
    /** The appointment's visit, which ends with the call */
    id?: number;
  };
  MainScreen2: {
    roomDetail: Pick<RoomCall, 'room_name'>;
    patientDetail: Pick<Person, 'name' | 'phone' | 'address'>;
    isAudioEnabled: boolean;
    isVideoEnabled: boolean;
    is_meeting?: boolean;
  };
};

export const videoVisitRoutes: AreaRoutes<VideoVisitParams> = {
  MeetingCall: {
    load: () => import('./AppointmentVisit'),
    about: ({ room_code }) => room_code,
    isWide: true,
  },
  MainScreen2: {
    load: () => import('./TopicVisit'),
    about: ({ roomDetail }) => roomDetail.room_name,
    isWide: true,
  },
};
