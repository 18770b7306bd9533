import { Colors } from '../../utils/colors';
import { textStylesIn } from './textStyles';

/** The text styles for calls, videos and whatever else is dark */
export const whiteTexts = textStylesIn(Colors.white, Colors.white, Colors.white);
