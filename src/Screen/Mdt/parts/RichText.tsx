import { HtmlView } from '../../../Components/texts/HtmlView';
import { FontPicker } from '../../../Image/FontPicker';
import { Colors } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';

const look = {
  color: Colors.neutral_90,
  fontFamily: FontPicker.normal,
  fontSize: normalize(15),
  lineHeight: normalize(22),
};

/** A text of the server that may hold HTML. */
export const RichText = ({ html }: { html: string }) => <HtmlView html={html} style={look} />;
