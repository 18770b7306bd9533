import { textStylesIn } from '../../../Components/texts/textStyles';
import { roomColors } from './roomColors';

/** The app's text styles on the dark ground of a room */
export const roomTexts = textStylesIn(roomColors.text, roomColors.paleText, roomColors.link);
