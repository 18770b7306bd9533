import type { MeetingSchedule } from '../../../api/records/mdtRooms';
import { translate } from '../../../i18n/i18n';
import type { TextKey } from '../../../i18n/textKey';
import { checkCalendarPermission } from '../../../platform/permissions/checkCalendarPermission';
import { saveCalendarEvent } from '../../../platform/phone/saveCalendarEvent';
import { attempt } from '../../../session/attempt';
import { alert } from '../../../utils/alert';
import { moment, toServerDay } from '../../../utils/dates';
import { showToast } from '../../../utils/showToast';
import { DAILY, nextMeetingDay, WEEKLY } from '../records';

const DAYS_AHEAD = 100;
const MINUTES_BEFORE = 10;

const repetitions = { [DAILY]: 'day', [WEEKLY]: 'week' } as const;

const eventOf = (room: MeetingSchedule) => {
  const start = moment(`${toServerDay(nextMeetingDay(room))} ${room.start_time ?? '00:00'}`);
  const every = repetitions[room.repeat_type as keyof typeof repetitions];
  return {
    title: room.name,
    location: room.location,
    start: start.toDate(),
    end: start.add(1, 'hour').toDate(),
    alarm: MINUTES_BEFORE,
    ...(every && { repeats: { every, until: moment().add(DAYS_AHEAD, 'day').toDate() } }),
  };
};

const save = async (room: MeetingSchedule) => {
  const isSaved = await attempt('Calendar', async () => {
    await saveCalendarEvent(eventOf(room));
    return true;
  });
  if (isSaved)
    showToast(true, 'success', translate('DisciplinaryDetailScreen.addCalendarSuccessfully'));
  else
    showToast(
      true,
      'success',
      translate('DisciplinaryDetailScreen.addCalendarFail'),
      translate('common.tryAgain'),
    );
};

/** Asks first: the doctor's calendar is his own. `kind` says what sort of meeting it is. */
export const addToCalendar = (room: MeetingSchedule, kind: TextKey) =>
  checkCalendarPermission(() => {
    const question = [
      translate('DisciplinaryDetailScreen.alertReminder'),
      translate(kind),
      room.name ? ` "${room.name}"` : '',
      translate('DisciplinaryDetailScreen.toCalendarPhone'),
    ].join('');
    alert('', question, [
      { text: translate('common.cancel'), style: 'cancel' },
      { text: translate('common.ok'), onPress: () => void save(room) },
    ]);
  });
