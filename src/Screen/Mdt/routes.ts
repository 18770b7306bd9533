/*
 * Describes the screens of the meeting area twice: `MdtParams` types what each must be opened
 * with, and `mdtRoutes` tells how to load it. Each `load` is a dynamic import, so a screen's
 * module is fetched when it is asked for and not with this table. Where a screen concerns one
 * thing, `about` picks the identifying values out of its params and leaves out display data such
 * as titles and dates.
 */
import type { MdtAttachment, MdtCase, MdtMember, MdtRoom } from '../../api/records/mdtRooms';
import type { GivenId } from '../../api/records/values';
import type { AreaRoutes } from '../../navigation/route';

/** A room as the screen before knows it. A notice only knows the id. */
export type RoomItem = { id: number; title?: string };

/** Of a case meeting or a plain one */
export type SomeMember = Partial<Pick<MdtMember, 'user'>> & {
  /**
   * Every field down to the names is optional, since members of two kinds of meeting share this
   * type; readers must cope with any of them missing.
   */
  role?: number;
  doctor?: { name?: string; user?: { name?: string; avatar?: string | null } };
};

export type MdtParams = {
  MdtListScreen: undefined;
  CheckinListingScreen: undefined;
  DisciplinaryScreen: undefined;
  DisciplinaryDetailScreen: {
    item: RoomItem;
    selectDate?: string | Date;
    is_meeting: boolean;
  };
  BeforeDisciplinaryScreen: { item: RoomItem; roomDetail?: MdtRoom; selectDate?: string | Date };
  /** Without `status` all cases, which the doctor can then filter. */
  DisciplinaryDiseaseList: { mdt_room_id: GivenId; status?: 0 | 2; roomInfo?: RoomItem };
  DisciplinaryDiseaseDetail: { disease: MdtCase };
  DisciplinaryRoomDetail: {
    item: { id: number; name?: string };
    selectDate?: string | Date;
    /** The members; only for a case meeting */
    doctorList?: readonly SomeMember[];
    is_meeting?: boolean;
  };
  /**
   * `is_meeting` tells the two forms apart: with true there must be a `meeting_id`, otherwise a
   * case id and an attachment type.
   */
  DisciplinaryDocument:
    | { is_meeting: true; meeting_id: GivenId }
    | {
        is_meeting?: false;
        diseaseId: GivenId;
        type: MdtAttachment['type'];
        diseaseItem?: MdtCase;
      };
  PDFScreen: { url: string; patient?: string };
  TwilioWebRTC: undefined;
  BeforeMeetRoom: {
    item: { id: number };
    /** The name that the screen before has shown */
    roomDetails?: { name?: string };
    selectDate?: string | Date;
    is_meeting: true;
  };
};

export const mdtRoutes: AreaRoutes<MdtParams> = {
  MdtListScreen: { load: () => import('./MdtListScreen') },
  CheckinListingScreen: { load: () => import('./contractOnly/CheckinListingScreen') },
  DisciplinaryScreen: { load: () => import('./contractOnly/DisciplinaryScreen') },
  DisciplinaryDetailScreen: {
    load: () => import('./detail/DisciplinaryDetailScreen'),
    about: ({ item, is_meeting }) => [item.id, is_meeting],
  },
  BeforeDisciplinaryScreen: {
    load: () => import('./caseMeeting/BeforeDisciplinaryScreen'),
    about: ({ item }) => item.id,
  },
  DisciplinaryDiseaseList: {
    load: () => import('./cases/DisciplinaryDiseaseList'),
    about: ({ mdt_room_id, status }) => [mdt_room_id, status],
  },
  DisciplinaryDiseaseDetail: {
    load: () => import('./cases/DisciplinaryDiseaseDetail'),
    about: ({ disease }) => disease.id,
  },
  DisciplinaryRoomDetail: {
    load: () => import('./detail/JoinedMeetingDetail'),
    // The flag is optional here, and `!!` makes a missing one equal to false, so both ways of
    // opening a plain meeting give the same values.
    about: ({ item, is_meeting }) => [item.id, !!is_meeting],
  },
  DisciplinaryDocument: {
    load: () => import('./cases/DisciplinaryDocument'),
    // The word 'meeting' keeps the two forms apart: meeting 7 gives ['meeting', 7], while case 7
    // gives [7, type].
    about: (of) => (of.is_meeting ? ['meeting', of.meeting_id] : [of.diseaseId, of.type]),
  },
  PDFScreen: { load: () => import('./cases/CaseReport'), about: ({ url }) => url, isWide: true },
  TwilioWebRTC: { load: () => import('./contractOnly/PlainRoomScreen') },
  BeforeMeetRoom: {
    load: () => import('./plainMeeting/BeforeMeetRoom'),
    about: ({ item }) => item.id,
  },
};
