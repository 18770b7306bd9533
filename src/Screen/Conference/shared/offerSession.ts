import type { ConferenceSession } from '../../../api/records/conferences';
import { translate } from '../../../i18n/i18n';
import { offerCalendarEvent } from '../../../platform/phone/offerCalendarEvent';
import { endOf } from '../records';

/** Offers to put a session into the doctor's calendar, under the title that its organisers gave it. */
export const offerSession = (
  session: Pick<ConferenceSession, 'title' | 'schedule_date' | 'duration'>,
) => {
  const { title, schedule_date } = session;
  const event = {
    title: `${translate('VideoConference.Conference')}: ${title}`,
    start: new Date(schedule_date),
    end: new Date(endOf(session)),
  };
  return offerCalendarEvent(event, 'VideoConference.conference', title);
};
