/*
 * Renders a translated text with the heading role and the shared title style.
 */
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import type { TextKey } from '../../../../i18n/textKey';

export const SectionTitle = ({ tx }: { tx: TextKey }) => (
  <TranslatedText role="heading" tx={tx} style={textStyles.title} />
);
