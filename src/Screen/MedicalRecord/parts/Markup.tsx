import { HtmlView } from '../../../Components/texts/HtmlView';
import { textStyles } from '../../../Components/texts/textStyles';

/** A text of the hospital's system. */
export const Markup = ({ html }: { html: string }) => (
  <HtmlView html={html} style={textStyles.text} />
);
