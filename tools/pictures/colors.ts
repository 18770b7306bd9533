/*
 * Gives the picture tools one place to take colours from, so a change in `Colors` or `getColor`
 * reaches the drawings that use these names the next time they are drawn.
 */
import { Colors, getColor } from '../../src/utils/colors.ts';

// The app's own colours, under the short names that the drawings use.
export const blue = Colors.blue_5;
export const royal = Colors.blue_6;
export const sky = Colors.blue_1;
export const mist = Colors.primary_50;
export const white = Colors.white;
export const black = Colors.neutral_90;
export const ink = Colors.gray_2;
export const slate = Colors.black_3;
export const gray = getColor('blur-gray');
export const pale = getColor('text-muted');
export const red = getColor('red');
export const green = getColor('green');
export const yellow = getColor('yellow');
export const orange = Colors.warning_50;
