import { black, blue, green, ink, slate, white } from '../colors.ts';
import type { Pictures } from '../drawing.ts';
import { bold, line, solid } from '../icon.ts';

export const arrows: Pictures = {
  BACK: line('arrow-left', ink),
  BACK_BLACK: line('arrow-left', black),
  BACKICON: line('arrow-left', white),
  BACK_ICON: line('arrow-left', white),
  // Both the play mark over a video and the pointer beside a meeting's name.
  NEXT: solid('play', white),

  ARROW_RIGHT: bold('caret-right', slate),
  ARROW_RIGHT_BLACK: bold('caret-right', black),
  ARROW_RIGHT_BLUE: bold('caret-right', blue),
  ARROW_RIGHT_TWO: line('arrow-right', blue),
  RIGHT: bold('caret-right', blue),
  RIGHT_B: bold('caret-right', ink),
  RIGHT_WHITE: bold('caret-right', white),
  RIGHT_WHITE_2: line('arrow-right', white),
  WHITE_RIGHT: bold('caret-right', white),
  LEFT: bold('caret-left', blue),

  ARROW_DOWN: line('caret-down', ink),
  DOWN: bold('caret-down', slate),
  DOWN_ICON: 'DOWN',
  triangle_black: solid('caret-down', black),
  u_angle_down: bold('caret-down', ink),
  // Screens turn it by three quarters for a closed section, so it points down.
  arrow_forward_ios: bold('caret-down', black),

  UP_RIGHT_GREEN: bold('arrow-up-right', green),
  UP_ARROW_PURPLE: bold('arrow-up', '#7A5AF8'),
  SORT_ORDER: line('arrows-down-up', slate),
  switch: line('arrows-left-right', blue),
};
