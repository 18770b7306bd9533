import type { Id } from '../../../../api/records/values';
import { useText } from '../../../../i18n/useText';
import { useWorkingTime } from '../../../WorkingTime/queries';
import { hasHoursIn } from '../../../WorkingTime/records';

/** A doctor who has no hours in the room would take "no free time" for a full diary, day after day. */
export const NoFreeTime = ({ roomId }: { roomId: Id }) => {
  const t = useText();
  const { data: week } = useWorkingTime();
  return week && !hasHoursIn(week, roomId)
    ? t('AppointmentCreate.noHours', { screen: t('SetupWorkingTimeSlot.title') })
    : t('components.noEmptyTime');
};
