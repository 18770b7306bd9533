import { HtmlView } from '../../../../Components/texts/HtmlView';
import { FontPicker } from '../../../../Image/FontPicker';
import { Colors } from '../../../../utils/colors';

const look = { color: Colors.gray_700, fontFamily: FontPicker.Inter.regular };

/** The text that the shop has written in HTML. */
export const ProductDescription = ({ html }: { html: string }) => (
  <HtmlView html={html} style={look} />
);
