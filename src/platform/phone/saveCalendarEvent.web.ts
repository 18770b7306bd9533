import { saveBlob } from '../../utils/files/saveBlob';
import { type CalendarEvent, calendarFile } from './calendarEvent';

/** A browser reaches no calendar: it gets a file that the doctor's own one opens. */
export const saveCalendarEvent = async (event: CalendarEvent) =>
  saveBlob(new Blob([calendarFile(event)], { type: 'text/calendar' }), `${event.title}.ics`);
