import type { Time } from '../../platform/chat/records';
import { localTime } from '../../utils/dates';
import { DAY, LOCAL_TIME } from '../../utils/timeFormats';

/** The time of day, with its day if that isn't the one of the message */
export const momentText = (moment: Time, { created_at }: { created_at: Time }) => {
  const time = localTime(moment);
  return time.format(time.isSame(created_at, 'day') ? LOCAL_TIME : `${LOCAL_TIME} ${DAY}`);
};
