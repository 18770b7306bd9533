/*
 * Asks whether an event shall go into the phone's calendar, saves it after OK and tells how that
 * went. The question is handed to checkCalendarPermission as a callback, and nothing is written
 * before the press.
 */
import { translate } from '../../i18n/i18n';
import type { TextKey } from '../../i18n/textKey';
import { alert } from '../../utils/alert';
import { logFailure } from '../../utils/logFailure';
import { tell } from '../../utils/tell';
import { checkCalendarPermission } from '../permissions/checkCalendarPermission';
import type { CalendarEvent } from './calendarEvent';
import { saveCalendarEvent } from './saveCalendarEvent';

/** The phone reminds the doctor of it so many minutes before. */
const REMINDER = 10;

const save = async (event: CalendarEvent) => {
  // Success and failure both end as text keys, so a failed write is logged and told instead of
  // rejecting.
  const lines = await saveCalendarEvent({ ...event, alarm: REMINDER }).then(
    () => ['DisciplinaryDetailScreen.addCalendarSuccessfully'] as const,
    (failure: Error) => {
      logFailure('Calendar', failure);
      return ['DisciplinaryDetailScreen.addCalendarFail', 'common.tryAgain'] as const;
    },
  );
  // Success has a single key, which leaves `advice` undefined.
  const [text, advice] = lines.map((key) => translate(key));
  tell(text ?? '', { more: advice });
};

/** Asks first: the doctor's calendar is his own. `kind` says what the thing called `name` is. */
export const offerCalendarEvent = (event: CalendarEvent, kind: TextKey, name?: string) =>
  checkCalendarPermission(() => {
    // Joined without separators: only the name brings its own leading space.
    const question = [
      translate('DisciplinaryDetailScreen.alertReminder'),
      translate(kind),
      name ? ` "${name}"` : '',
      translate('DisciplinaryDetailScreen.toCalendarPhone'),
    ].join('');
    alert('', question, [
      { text: translate('common.cancel'), style: 'cancel' },
      { text: translate('common.ok'), onPress: () => void save(event) },
    ]);
  });
