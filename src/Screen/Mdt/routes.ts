import type { AreaRoutes, OpenParams } from '../../navigation/route';

export type MdtParams = {
  MdtListScreen: OpenParams;
  CheckinListingScreen: OpenParams;
  DisciplinaryScreen: OpenParams;
  DisciplinaryDetailScreen: {
    item: { id: number };
    selectDate?: string | Date;
    is_meeting: boolean;
  };
  BeforeDisciplinaryScreen: OpenParams;
  DisciplinaryDiseaseList: OpenParams;
  DisciplinaryDiseaseDetail: OpenParams;
  DisciplinaryRoomDetail: OpenParams;
  DisciplinaryDocument: OpenParams;
  TwilioWebRTC: OpenParams;
};

export const mdtRoutes: AreaRoutes<MdtParams> = {
  MdtListScreen: {},
  CheckinListingScreen: {},
  DisciplinaryScreen: {},
  DisciplinaryDetailScreen: {},
  BeforeDisciplinaryScreen: {},
  DisciplinaryDiseaseList: {},
  DisciplinaryDiseaseDetail: {},
  DisciplinaryRoomDetail: {},
  DisciplinaryDocument: {},
  TwilioWebRTC: {},
};
