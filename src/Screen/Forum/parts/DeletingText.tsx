import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';

/** In place of the buttons of what is being deleted */
export const DeletingText = () => (
  <TranslatedText role="status" tx="Forum.deleting" style={textStyles.quiet} />
);

/** The look of what is being deleted */
export const faded = { opacity: 0.5 };
