/*
 * Ties the screens of the room and bed area to the parameters they take and to an `import()` that
 * fetches a screen's module when `load` is called. Where a route has `about`, that function picks
 * out of the parameters what the visit concerns, such as a stay's ID.
 */
import type { GridBed, Reservation, ReservationPatient } from '../../api/records/beds';
import type { Id } from '../../api/records/values';
import { type AreaRoutes, FOR_ASKER } from '../../navigation/route';

export type RoomBedParams = {
  RoomBedScreen: undefined;
  ReservationDetail: { reservationId: Id };
  BedDetail: { bedInfo: GridBed };
  SearchPatient: undefined;
  /** With the stay that the patient is moved from, where he has a bed already */
  AssignBed: {
    patient: ReservationPatient;
    reservation?: Reservation;
    isSwitchBedAction?: boolean;
  };
  /** No screen of the app opens it. */
  RoomBedScanQR: { setQRCode: (text: string) => void };
};

export const roomBedRoutes: AreaRoutes<RoomBedParams> = {
  RoomBedScreen: { load: () => import('./ward/RoomBedScreen') },
  ReservationDetail: {
    load: () => import('./stay/ReservationDetail'),
    about: ({ reservationId }) => reservationId,
    isOfWorkspace: true,
  },
  BedDetail: {
    load: () => import('./bed/BedDetail'),
    about: ({ bedInfo }) => bedInfo.id,
    isOfWorkspace: true,
  },
  SearchPatient: { load: () => import('./assign/SearchPatient'), isOfWorkspace: true },
  AssignBed: {
    load: () => import('./assign/AssignBed'),
    // The patient and the stay both count: a patient with `emr_id` 70 gives [70, 18] when he is
    // moved from stay 18, and [70, undefined] when he has no bed yet.
    about: ({ patient, reservation }) => [patient.emr_id, reservation?.ID],
    isOfWorkspace: true,
  },
  RoomBedScanQR: { load: () => import('./contractOnly/RoomBedScanQR'), about: FOR_ASKER },
};
