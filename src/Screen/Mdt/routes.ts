import type { MdtAttachment, MdtCase } from '../../api/records/mdtRooms';
import type { GivenId } from '../../api/records/values';
import type { AreaRoutes, OpenParams } from '../../navigation/route';

/** A room as its opener knows it; a notice knows only the number. */
export type RoomItem = { id: number; title?: string };

export type MdtParams = {
  MdtListScreen: OpenParams;
  CheckinListingScreen: OpenParams;
  DisciplinaryScreen: OpenParams;
  DisciplinaryDetailScreen: {
    item: RoomItem;
    selectDate?: string | Date;
    is_meeting: boolean;
  };
  BeforeDisciplinaryScreen: OpenParams;
  /** Without `status` all cases, which the doctor can then filter. */
  DisciplinaryDiseaseList: { mdt_room_id: GivenId; status?: 0 | 2; roomInfo?: RoomItem };
  DisciplinaryDiseaseDetail: { disease: MdtCase };
  DisciplinaryRoomDetail: OpenParams;
  DisciplinaryDocument:
    | { is_meeting: true; meeting_id: GivenId }
    | {
        is_meeting?: false;
        diseaseId: GivenId;
        type: MdtAttachment['type'];
        diseaseItem?: MdtCase;
      };
  TwilioWebRTC: OpenParams;
};

export const mdtRoutes: AreaRoutes<MdtParams> = {
  MdtListScreen: { load: () => import('./MdtListScreen') },
  CheckinListingScreen: {},
  DisciplinaryScreen: {},
  DisciplinaryDetailScreen: { load: () => import('./detail/DisciplinaryDetailScreen') },
  BeforeDisciplinaryScreen: {},
  DisciplinaryDiseaseList: { load: () => import('./cases/DisciplinaryDiseaseList') },
  DisciplinaryDiseaseDetail: { load: () => import('./cases/DisciplinaryDiseaseDetail') },
  DisciplinaryRoomDetail: {},
  DisciplinaryDocument: { load: () => import('./cases/DisciplinaryDocument') },
  TwilioWebRTC: {},
};
