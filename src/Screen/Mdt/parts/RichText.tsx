import { HtmlView } from '../../../Components/texts/HtmlView';
import { textStyles } from '../../../Components/texts/textStyles';

/** A text of the server that may hold HTML. */
export const RichText = ({ html }: { html: string }) => (
  <HtmlView isOfColleague html={html} style={textStyles.reading} />
);
