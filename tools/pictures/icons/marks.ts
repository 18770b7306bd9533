/*
 * Draws ticks, crosses, plus signs, warnings and stars. Many entries are a single icon in one
 * colour, and others are put together: `outcome` stacks a soft ring, a solid disc and a white
 * icon, SCAN_SUCCESS lays a ticked disc over a QR code, and RED_DOT is a bare circle without an
 * icon. Boxes and radio buttons come in pairs, a gray outline and a blue filled shape, for their
 * two states.
 */
import {
  black,
  blue,
  gray,
  green,
  ink,
  orange,
  pale,
  red,
  sky,
  slate,
  white,
  yellow,
} from '../colors.ts';
import { type Drawing, draw, type Pictures, place, sized } from '../drawing.ts';
import { bold, line, onDisc, solid, withMark } from '../icon.ts';

/** The outcome of something the doctor waited for: a solid disc in a soft ring of its colour. */
const outcome = (name: string, color: string): Drawing =>
  draw(
    256,
    256,
    288,
    `<circle cx="128" cy="128" r="124" fill="${color}" opacity=".14"/>
    <circle cx="128" cy="128" r="88" fill="${color}"/>
    ${place(bold(name, white), 128, 128, 104)}`,
  );

/**
 * PLUS_CIRCLE_GRAY is a text, so it shares the file of PLUS_GRAY and must stand after it, or
 * draw.ts throws. Twins such as TICK_BLUE and CIRCLE_CHECKED are separate drawings and don't
 * follow each other's changes. In SCAN_SUCCESS the disc's radius of 124 shrinks to about 60 units
 * inside a hole of 66, which leaves a gap of about 6 between it and the code.
 */
export const marks: Pictures = {
  TICK: sized(192, solid('check-circle', green)),
  TICK_WHITE: bold('check', white),
  TICK_GRAY: bold('check', slate),
  TICK_BLUE_2: bold('check', blue),
  CHECKED: solid('check-circle', blue),
  MARKASREAD: line('checks', blue),

  UNTICK: line('circle', gray),
  TICK_BLUE: solid('check-circle', blue),
  CIRCLE_CHECK: line('circle', gray),
  CIRCLE_CHECKED: solid('check-circle', blue),
  radio_button_unchecked: line('circle', gray),
  radio_button_checked: solid('radio-button', blue),
  SQUARE_CHECK: line('square', gray),
  SQUARE_CHECKED: solid('check-square', blue),
  TICK_SQUARE2: line('square', gray),
  TICK_SQUARE: solid('check-square', blue),

  CLEAR_INPUT: solid('x-circle', gray),
  CANCEL_IMAGE: solid('x-circle', gray),
  CANCEL_MODAL: line('x', slate),
  CANCEL_NORMAL: line('x-circle', pale),
  CANCEL_FOCUS: solid('x-circle', sky),
  CLOSE_BLACK: line('x', black),
  CLOSE_CIRCLE: onDisc(slate, bold('x', white)),
  CLOSE_RED: solid('x-circle', red),
  CLOSE_SIGN_W: bold('x', white),
  CLOSE_APPT: line('calendar-x', red),
  NEW_CLOSE: bold('x', white),
  DELETE_CIRCLE: sized(192, solid('x-circle', red)),

  PLUS: bold('plus', blue),
  PLUS_GREEN: bold('plus', green),
  plus_black: line('plus', black),
  PLUS_GRAY: line('plus-circle', slate),
  PLUS_CIRCLE_GRAY: 'PLUS_GRAY',
  ADD: bold('plus', blue),
  ADD2: bold('plus', white),
  ADD_BLUE: line('plus-circle', blue),
  ADD_CIRCLE: solid('plus-circle', blue),
  minus: bold('minus', blue),

  successIcon: outcome('check', green),
  cancelIcon: outcome('x', red),
  warningIcon: outcome('exclamation-mark', orange),
  SCAN_SUCCESS: sized(
    288,
    withMark(line('qr-code', blue), onDisc(green, bold('check', white), 0.6)),
  ),

  CONFIRM: solid('check-circle', green),
  DENIED: solid('prohibit', red),
  ERROR: line('warning-circle', red),
  DANGER: solid('warning', red),
  INFO: line('info', slate),
  INFO_2: line('info', blue),
  INFO_WHITE: line('info', white),
  QUESTION: line('question', slate),
  question_circle: line('question', ink),
  RED_DOT: draw(256, 256, 48, `<circle cx="128" cy="128" r="112" fill="${red}"/>`),

  STAR: line('star', yellow),
  STARFILLED: solid('star', yellow),
  STARTCORNER: solid('star-half', yellow),
  GOLD: solid('medal', yellow),
  sparkle: solid('sparkle', sky),
};
