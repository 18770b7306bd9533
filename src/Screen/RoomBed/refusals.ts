import type { ReservationAnswer } from '../../api/records/beds';
import type { PageInfo } from '../../api/records/reply';
import { reload } from '../../api/reload';
import { Refused } from '../../api/request';
import { tellFailure } from '../../api/tellFailure';
import { translate } from '../../i18n/i18n';
import type { TextKey } from '../../i18n/textKey';
import { alert } from '../../utils/alert';
import { showAlert } from '../../utils/showAlert';

const WARD = 'ward';

export const Keys = {
  stays: [WARD, 'stays'],
  beds: [WARD, 'beds'],
  floors: [WARD, 'floors'],
  freeBeds: [WARD, 'free beds'],
  patients: [WARD, 'patients'],
  bed: [WARD, 'bed'],
  week: [WARD, 'week'],
  stay: [WARD, 'stay'],
  diary: [WARD, 'diary'],
};

export const reloadWard = () => reload([WARD]);

type Page<Row> = { data: Row[] | null; page: PageInfo };

/** A page without the rows that lack the field `mark` */
export const wholeRows = async <Row>(answer: Promise<Page<Row>>, mark: keyof Row) => {
  const { data, page } = await answer;
  return { data: data?.filter((row) => row[mark]) ?? [], page };
};

/** The number of a stay that the server took. */
export const storedStay = (stay: ReservationAnswer['data']) => {
  if (!stay?.ID) throw new Refused({ status: 200, data: stay });
  return stay.ID;
};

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
export const tellRefusal = (failure: unknown, taken?: TextKey) =>
  tellFailure(failure, () => {
    const reason = bedRefusalText(failure, taken);
    if (!reason) showAlert('common.unknownErrorMessage');
    else if (failure instanceof StayEnded) alert(translate('common.alert'), reason);
    else alert(reason);
  });
