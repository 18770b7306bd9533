import type { DateTime, Id } from '../../../api/records/values';
import { localTime } from '../../../utils/dates';

type Item = {
  /** None where the patient's side has written it */
  doctorId: Id | null | undefined;
  writtenAt: DateTime;
};

/**
 * Whether somebody else has answered an item before its last change: his "yes" was said of another
 * dose.
 */
export const isAnsweredBefore = (changedAt: DateTime, item: Item, others: Item[]) =>
  others.some(
    ({ doctorId, writtenAt }) =>
      (doctorId ?? 0) !== (item.doctorId ?? 0) &&
      localTime(writtenAt).isAfter(item.writtenAt) &&
      localTime(writtenAt).isBefore(changedAt),
  );
