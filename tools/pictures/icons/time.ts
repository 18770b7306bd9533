import { black, blue, gray, ink, orange, pale, sky, slate, white } from '../colors.ts';
import type { Pictures } from '../drawing.ts';
import { line, solid } from '../icon.ts';

/** Calendars and clocks. */
export const time: Pictures = {
  APPOINMENTBAR: line('calendar-dots', gray),
  APPOINMENTBARFOCUS: line('calendar-dots', blue),
  APPT_CALENDAR: line('calendar-blank', slate),
  APPT_CALENDAR_2: line('calendar-dots', slate),
  CALENDAR_3: line('calendar-blank', slate),
  CALENDAR_4: line('calendar-dots', ink),
  CALENDAR_5: line('calendar-blank', blue),
  CALENDAR_MONTH: line('calendar-dots', blue),
  CALENDAR_SOLID_WHITE: solid('calendar-dots', white),
  CREATE_APPT: line('calendar-plus', blue),
  calendar_text: line('calendar-plus', blue),
  calendar_check: line('calendar-check', black),
  SCHEDULE_DRAWER: line('calendar-dots', blue),

  // The steps of an appointment.
  APPT_CALENDAR_NORMAL: line('calendar-dots', pale),
  APPT_CALENDAR_FOCUS: line('calendar-dots', sky),
  APPT_PENCIL_NORMAL: line('note-pencil', pale),
  APPT_PENCIL_FOCUS: line('note-pencil', sky),
  APPT_BAG_NORMAL: line('briefcase', pale),
  APPT_BAG_FOCUS: line('briefcase', sky),

  CLOCK: line('clock', slate),
  GRAY_CLOCK: line('clock', gray),
  APPT_CLOCK: line('clock', blue),
  ClockFill: solid('clock', blue),
  HISTORY: line('clock-counter-clockwise', blue),
  HISTORY_CLOCK: line('clock-counter-clockwise', slate),
  HISTORY_DARKGRAY: line('clock-counter-clockwise', ink),
  WAITING: line('hourglass-medium', orange),
};
