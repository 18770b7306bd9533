import type { AreaRoutes, OpenParams } from '../../navigation/route';

export type RoomBedParams = {
  RoomBedScreen: OpenParams;
  ReservationDetail: OpenParams;
  BedDetail: OpenParams;
  SearchPatient: OpenParams;
  AssignBed: OpenParams;
  RoomBedScanQR: OpenParams;
};

export const roomBedRoutes: AreaRoutes<RoomBedParams> = {
  RoomBedScreen: {},
  ReservationDetail: {},
  BedDetail: {},
  SearchPatient: {},
  AssignBed: {},
  RoomBedScanQR: {},
};
