import { Platform } from 'react-native';
import { normalize } from './normalize';
import { windowHeight, windowWidth } from './window';

export const LayoutConstants = {
  tabarHeight: windowHeight * 0.1,
  HEADER_SCREEN_HEIGHT: windowWidth * 0.15,
  TEXT_INPUT_FONTSIZE: normalize(15),
  TEXT_INPUT_WRAPPER_PADDING_VERTICAL: Platform.OS === 'ios' ? 10 : 0,
};
