import { textStylesIn } from '../../Components/texts/textStyles';
import { colors } from './theme';

/** The app's text styles in the chat's colours */
export const chatTexts = textStylesIn(colors.black, colors.grey, colors.accent_blue);
