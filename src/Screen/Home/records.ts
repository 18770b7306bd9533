import type { ConferenceCircle } from '../../api/records/conferences';
import type { HomeTopic, TwoCounts } from '../../api/records/workspaces';
import type { TextKey } from '../../i18n/textKey';
import type { useDoctor } from '../../session/useDoctor';

/** Whether a count has grown (1) or fallen (-1) since the end of last month. */
export const trendOf = (counts?: Partial<TwoCounts>) =>
  Math.sign(Number(counts?.allTime ?? 0) - Number(counts?.untilLastMonth ?? 0)) || 0;

/** Topics come from two services, which name the same fields differently. */
export type UnreadTopic = Partial<HomeTopic> & { doctor_read?: 0 | 1; updated_at?: string };

/** Rooms in which the doctor has a part go before the latest ones; three in all. */
export const shownCircles = (faculty: ConferenceCircle[], latest: ConferenceCircle[]) => {
  const circles = [...faculty, ...latest];
  return circles
    .filter(({ id }, index) => circles.findIndex((circle) => circle.id === id) === index)
    .slice(0, 3);
};

/** What others find a doctor by, as far as he hasn't entered it */
export const missingDetails = ({ phone, user }: ReturnType<typeof useDoctor>) => {
  const missing: TextKey[] = [];
  if (!user.name) missing.push('common.fullname');
  if (!phone) missing.push('common.phoneNumber');
  if (!user.avatar) missing.push('ConferenceHome.photo');
  return missing;
};
