/*
 * Turns the diary of a stay into something that can be shown and puts the length of a stay into
 * words. Each entry gets its icon and title by its status, and `diaryOf` cuts the list, which runs
 * over all beds of a patient, into one group for each stay. All of it is plain calculation without
 * requests or state.
 */
import type { ImageSourcePropType } from 'react-native';
import type { ReservationNote } from '../../../api/records/beds';
import type { Id } from '../../../api/records/values';
import { Images } from '../../../Image/Images';
import type { TextKey } from '../../../i18n/textKey';
import { Constant } from '../../../utils/Constant';
import { hospitalTime } from '../../../utils/hospitalClock';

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
 * A status outside the table still gets an icon, but no title.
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
  // The entry that moves the patient out of this stay is its newest, so whatever stands before it
  // belongs to later stays. Without such an entry the index is -1, and the cut below starts at 0
  // and keeps the whole list.
  const end = entries.findIndex(
    ({ status, type_able_id }) => status === SWITCH_BED && type_able_id === stayId,
  );
  // Begins with one empty group, so an empty diary gives `[[]]` and not `[]`.
  const groups: ReservationNote[][] = [[]];
  for (const entry of entries.slice(Math.max(end, 0))) {
    const group = groups.at(-1);
    const stay = group?.at(-1)?.type_able_id;
    // Entries of the stays 18, 18, 12 become two groups, [18, 18] and [12]. After an entry without
    // a stay the next one joins the same group.
    if (stay && entry.type_able_id !== stay) groups.push([entry]);
    else group?.push(entry);
  }
  return groups;
};

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
/**
 * The average month: 365.2425 days divided by 12.
 */
const DAYS_OF_MONTH = 30.436875;

type Part = [count: number, unit: TextKey];

/** Years to half hours; what is begun of a half hour counts as a whole one. */
export const stayLength = (from: string, to: string): Part[] => {
  const length = hospitalTime(to).diff(hospitalTime(from));
  // Written as a negation so that NaN, from a time that can't be read, ends here as well as a zero
  // or negative length.
  if (!(length > 0)) return [[0, 'calendar.hour']];
  const months = Math.floor(length / (DAYS_OF_MONTH * DAY));
  // Whole days are taken off for the months: two months count as 61 days (60.87 rounded). A length
  // of 60.9 days already holds two months, so the rest would be negative without the lower limit
  // of 0.
  const rest = Math.max(length - Math.round(months * DAYS_OF_MONTH) * DAY, 0);
  const minutes = Math.floor((rest % HOUR) / MINUTE);
  // 40 days, 5 hours and 20 minutes give 1 month, 10 days, 5 hours and 30 minutes. With 40 minutes
  // instead of 20 the hours rise to 6 and the half hour is dropped.
  const parts: Part[] = [
    [Math.floor(months / 12), 'calendar.year'],
    [months % 12, 'calendar.month'],
    [Math.floor(rest / DAY), 'calendar.day'],
    [Math.floor((rest % DAY) / HOUR) + Number(minutes > 30), 'calendar.hour'],
    [minutes > 0 && minutes <= 30 ? 30 : 0, 'calendar.minute'],
  ];
  return parts.filter(([count]) => count > 0);
};
