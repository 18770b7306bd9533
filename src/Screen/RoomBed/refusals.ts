import type { ReservationAnswer } from '../../api/records/beds';
import { Refused } from '../../api/request';
import { tellFailure } from '../../api/tellFailure';
import { translate } from '../../i18n/i18n';
import type { TextKey } from '../../i18n/textKey';
import { alert } from '../../utils/alert';

/** A colleague has ended the stay meanwhile, so trying again is useless. */
export class StayEnded extends Refused {
  constructor(state: TextKey) {
    const message = translate('RoomBedScreen.endedElsewhere', { state: translate(state) });
    super({ status: 409, data: { message } });
  }
}

type BedRefusal = { response?: { status: number; data?: ReservationAnswer } };

/** Nobody has two beds at a time. */
const heldBedText = (bed: string, room: string) =>
  `Bệnh nhân đã đăng ký lịch giường ${bed} - ${room}`;

export const tellHeldBed = (bed: string, room: string) => alert(heldBedText(bed, room));

/**
 * Why the server has refused a change, if that is known; `taken` is the text for a refusal without a
 * reason.
 */
export const bedRefusalText = (failure: unknown, taken?: TextKey) => {
  if (failure instanceof StayEnded) return failure.message;
  const { status, data } = (failure as BedRefusal).response ?? {};
  const { bed, room } = data?.err?.Reservation ?? {};
  if (bed?.name && room?.name) return heldBedText(bed.name, room.name);
  return taken && status === 400 ? translate(taken) : undefined;
};

/** Says why a change failed. */
export const tellRefusal = (failure: unknown, taken?: TextKey) => {
  const reason = bedRefusalText(failure, taken);
  if (!reason) tellFailure(failure);
  else if (failure instanceof StayEnded) alert(translate('common.alert'), reason);
  else alert(reason);
};
