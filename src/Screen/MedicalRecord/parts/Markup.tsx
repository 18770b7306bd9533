import { HtmlView } from '../../../Components/texts/HtmlView';
import { textStyles } from '../../../Components/texts/textStyles';
import { windowWidth } from '../../../utils/window';

/** In a section on a page, the narrowest place for such a text */
const WIDTH = windowWidth - 66;

/** A text of the hospital's system. */
export const Markup = ({ html }: { html: string }) => (
  <HtmlView html={html} width={WIDTH} style={textStyles.text} />
);
