import { Platform } from 'react-native';
import { normalize } from './normalize';
import { windowHeight, windowWidth } from './window';

/** The tab bar's edges, and an icon with its name below. */
const LOWEST_TAB_BAR = 24 + normalize(24 + 16);

export const LayoutConstants = {
  tabarHeight: Math.max(windowHeight * 0.1, LOWEST_TAB_BAR),
  HEADER_SCREEN_HEIGHT: windowWidth * 0.15,
  TEXT_INPUT_FONTSIZE: normalize(15),
  TEXT_INPUT_WRAPPER_PADDING_VERTICAL: Platform.OS === 'ios' ? 10 : 0,
};
