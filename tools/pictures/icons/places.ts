import { black, blue, ink, red, slate, white } from '../colors.ts';
import type { Pictures } from '../drawing.ts';
import { bold, line, solid, withMark } from '../icon.ts';

/** Addresses, clinics and their beds. */
export const places: Pictures = {
  ADDRESS: line('map-pin', slate),
  LOCATION: line('map-pin', blue),
  location_point: line('map-pin', slate),
  PIN_LOCATION: solid('map-pin', red),
  PIN_WHITE: line('map-pin', white),
  CLINIC_DRAWER: line('hospital', blue),

  BED: line('bed', blue),
  bed_black: line('bed', black),
  BED_ACTIVITY: line('bed', slate),
  BED_REGISTRATION: withMark(line('bed', slate), bold('arrow-right', slate)),
  CANCELLED_BED: withMark(line('bed', slate), bold('x', slate)),
  SWITCH_BED: line('arrows-left-right', ink),
  SWITCH_BED_ACTIVITY: withMark(line('bed', slate), bold('arrows-left-right', slate)),
};
