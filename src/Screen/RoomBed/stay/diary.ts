/*
 * Gives a diary entry its icon and title by its status, and cuts the list of entries into one
 * group per stay. The cutting relies on the order of the list, newest first, with the entries of a
 * stay next to each other.
 */
import type { ImageSourcePropType } from 'react-native';
import type { ReservationNote } from '../../../api/records/beds';
import type { Id } from '../../../api/records/values';
import { Images } from '../../../Image/Images';
import type { TextKey } from '../../../i18n/textKey';
import { Constant } from '../../../utils/Constant';

const { RECEIVED, CANCEL, DISCHARGED, NOTE, SWITCH_BED, NEXT_BED } = Constant.RESERVATION_STATUS;

type Kind = { icon: ImageSourcePropType; title?: TextKey; isBeginning?: boolean };

const kinds: Record<number, Kind> = {
  [RECEIVED]: {
    icon: Images.BED_ACTIVITY,
    title: 'RoomBedScreen.bedRegistration',
    isBeginning: true,
  },
  [CANCEL]: { icon: Images.CANCELLED_BED, title: 'RoomBedScreen.cancelRegistration' },
  [DISCHARGED]: { icon: Images.BED_ACTIVITY, title: 'RoomBedScreen.discharge' },
  [NOTE]: { icon: Images.note_regular, title: 'RoomBedScreen.note' },
  [SWITCH_BED]: { icon: Images.SWITCH_BED_ACTIVITY, title: 'RoomBedScreen.changeBed' },
  [NEXT_BED]: {
    icon: Images.BED_REGISTRATION,
    title: 'RoomBedScreen.transfer',
    isBeginning: true,
  },
};

/**
 * A status without a kind still gets an icon but no title, so new ones don't break the diary.
 */
export const kindOf = ({ status }: ReservationNote): Kind =>
  kinds[status] ?? { icon: Images.BED_ACTIVITY };

export const isNote = ({ status }: ReservationNote) => status === NOTE;
export const isTransfer = ({ status }: ReservationNote) => status === NEXT_BED;

/**
 * The entries of a stay and, each by itself, of the stays in other beds before it. The list holds
 * those of later stays too, the newest first; they are left out.
 */
export const diaryOf = (entries: ReservationNote[], stayId: Id): ReservationNote[][] => {
  // The move out of this bed is its newest entry, so what stands before it belongs to later stays.
  // Without such a move the result is -1, and `Math.max` keeps the whole list.
  const end = entries.findIndex(
    ({ status, type_able_id }) => status === SWITCH_BED && type_able_id === stayId,
  );
  // Stays 30, 30, 18, 18 become [[30, 30], [18, 18]]. An empty list gives one empty group.
  const groups: ReservationNote[][] = [[]];
  for (const entry of entries.slice(Math.max(end, 0))) {
    const group = groups.at(-1);
    const stay = group?.at(-1)?.type_able_id;
    if (stay && entry.type_able_id !== stay) groups.push([entry]);
    else group?.push(entry);
  }
  return groups;
};
